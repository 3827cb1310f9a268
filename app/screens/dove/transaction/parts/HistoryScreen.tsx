import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useAppTheme } from '@/theme/useAppTheme';

import { FoldingProvider, useFolding } from './folding';

interface Props {
  title: string;
  /** Puts the filter's icon into the header. */
  onFilter?: () => void;
  /** Lies over the sheet's upper edge. */
  card?: ReactNode;
  children: ReactNode;
}

/** The card gives its room to the list while that is read. */
function Below({ card, children }: Required<Pick<Props, 'card' | 'children'>>) {
  const { folded, height, setHeight, folding } = useFolding();
  const along = (from: number, to: number) =>
    folded.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <View style={styles.below}>
      <Animated.View style={[styles.sheet, { top: along(EDGE, 0) }]}>
        <DaySheet />
      </Animated.View>
      <Animated.View
        style={[styles.window, height > 0 && { height: along(height, GAP) }, { opacity: along(1, 0) }]}
      >
        <View style={styles.card} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height + 32)}>
          {card}
        </View>
      </Animated.View>
      <FoldingProvider value={folding}>{children}</FoldingProvider>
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
  window: { overflow: 'hidden' },
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  card: { marginTop: 12, marginHorizontal: 20, marginBottom: 20 },
});
