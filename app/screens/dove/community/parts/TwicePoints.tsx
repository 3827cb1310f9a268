import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import AppText from '@/shared/components/text/AppText';

/** Says that points count twice today. The server counts them. */
export default function TwicePoints() {
  return (
    <LinearGradient colors={['#FFF280', '#D79A0D']} locations={[0.07, 1]} style={styles.plate}>
      <AppText kind="titleS14" color="#AE6800">
        Thứ 6 may mắn được x2 điểm
      </AppText>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  plate: {
    alignSelf: 'center',
    marginBottom: 8,
    borderRadius: 8,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
});
