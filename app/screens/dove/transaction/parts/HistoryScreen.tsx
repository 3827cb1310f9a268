import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { FoldingProvider, useFold } from '@/shared/components/layout/folding';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title: string;
  /** Puts the filter's icon into the header. */
  onFilter?: () => void;
  /** Lies over the sheet's upper edge. */
  card?: ReactNode;
  children: ReactNode;
}

/** On short phones the card gives its room to the list while that is read. */
function Below({ card, children }: Pick<Props, 'card' | 'children'>) {
  const [height, setHeight] = useState(0);
  const { folded, fold } = useFold(height);
  const along = (from: number, to: number) =>
    folded.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <View style={styles.below}>
      <Animated.View style={[styles.sheet, { top: along(EDGE, 0) }]}>
        <DaySheet />
      </Animated.View>
      <Animated.View style={[styles.window, height > 0 && { height: along(height, GAP) }]}>
        <View style={styles.card} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {card}
        </View>
      </Animated.View>
      <FoldingProvider value={fold}>{children}</FoldingProvider>
    </View>
  );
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
      {card ? <Below card={card}>{children}</Below> : <DaySheet>{children}</DaySheet>}
    </DoveBackground>
  );
}

/** Where the sheet begins, behind the card. */
const EDGE = 52;
const GAP = 20;

const styles = StyleSheet.create({
  below: { flex: 1 },
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  window: { overflow: 'hidden' },
  card: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: GAP },
});
