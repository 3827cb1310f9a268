import { StyleSheet, View } from 'react-native';
import CommunityTimer from '@/shared/components/contest/CommunityTimer';
import TextGradient from '@/shared/components/contest/TextGradient';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

const DAY_AND_MORE = 93906;
const DOWN = { x: 0, y: 1 };

/** What the contest shows of points and of time, on its night. */
export default function ContestStates() {
  const points = [Styles.Text.title(useThemeName()), styles.points];
  return (
    <View style={styles.night}>
      <TextGradient text="1.280 điểm" colors={['#FFF5D3', '#DEAA26']} end={DOWN} style={points} />
      <TextGradient
        text="52.310 điểm"
        colors={['#DEAA26', '#FFF5D3', '#E4AC34']}
        locations={[0, 0.5, 1]}
        style={points}
      />
      <CommunityTimer startTimerAt={DAY_AND_MORE} style={styles.full} />
      <CommunityTimer startTimerAt={DAY_AND_MORE} isDateTimeVisible={false} style={styles.compact} />
    </View>
  );
}

const styles = StyleSheet.create({
  night: { gap: 12, padding: 16, borderRadius: 20, alignItems: 'center', backgroundColor: '#16125D' },
  points: { fontSize: 32, textAlign: 'center' },
  full: { width: 300 },
  compact: { width: '60%' },
});
