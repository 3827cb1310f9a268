import { useEffect, useState, type ReactElement, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import FeeRow from './FeeRow';

interface Props {
  title: string | ReactElement;
  /** Open or closed; while it was never said, the row stays closed. */
  show?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const GAP = 12;

/** A row that opens: what it holds slides out from under its plate, and the arrow turns. */
export default function FoldingRow({ title, show, onPress, style, children }: Props) {
  const { colors, icons } = useAppTheme();
  const [progress] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  const [isDrawn, setDrawn] = useState(false);
  if (show && !isDrawn) setDrawn(true);

  useEffect(() => {
    if (show === undefined) return;
    const move = Animated.timing(progress, { toValue: show ? 1 : 0, duration: 250, useNativeDriver: false });
    move.start(({ finished }) => finished && !show && setDrawn(false));
    return () => move.stop();
  }, [show, progress]);

  return (
    <View style={style}>
      <View style={styles.head}>
        <FeeRow
          hideRightIcon
          title={title}
          titleStyle={styles.title}
          expanded={show ?? false}
          onPress={onPress}
        />
        <Animated.Image
          source={icons.icArrowRight}
          resizeMode="contain"
          style={[
            styles.arrow,
            { tintColor: colors.secondary1 },
            {
              transform: [
                { rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] }) },
              ],
            },
          ]}
        />
      </View>
      {isDrawn && (
        <Animated.View style={[styles.body, { height: Animated.multiply(progress, height + GAP) }]}>
          <View style={styles.content} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
            {children}
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { zIndex: 1 },
  // Two lines are about equally long: no last word stands alone.
  title: { fontFamily: Font.semiBold, lineHeight: 20, ...({ textWrap: 'balance' } as object) },
  arrow: { position: 'absolute', right: 12, top: 19, width: 22, height: 22, pointerEvents: 'none' },
  // It begins under the plate's round corners.
  body: {
    marginTop: -GAP,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: '#F1FAFF',
  },
  content: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    paddingTop: 2 * GAP,
    paddingBottom: 4,
    paddingHorizontal: 20,
  },
});
