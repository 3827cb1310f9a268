import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title: string;
  /** Puts the filter's icon into the header. */
  onFilter?: () => void;
  /** Lies over the sheet's upper edge. */
  card?: ReactNode;
  children: ReactNode;
}

/** The frame of every history: its title on the sky, its list on the sheet. */
export default function HistoryScreen({ title, onFilter, card, children }: Props) {
  const { icons } = useAppTheme();
  return (
    <DoveBackground>
      <DoveHeader
        headerText={title}
        backgroundColor="transparent"
        rightIcon={onFilter && icons.icFilter}
        rightLabel={onFilter && 'Chọn thời gian'}
        onPressRightIcon={onFilter}
      />
      {card ? (
        <View style={styles.below}>
          <View style={styles.sheet}>
            <DaySheet />
          </View>
          <View style={styles.card}>{card}</View>
          {children}
        </View>
      ) : (
        <DaySheet>{children}</DaySheet>
      )}
    </DoveBackground>
  );
}

/** Where the sheet begins, behind the card. */
const EDGE = 52;

const styles = StyleSheet.create({
  below: { flex: 1 },
  sheet: { position: 'absolute', top: EDGE, left: 0, right: 0, bottom: 0 },
  card: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 12 },
});
