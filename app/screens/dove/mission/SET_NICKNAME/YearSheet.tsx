import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  open: boolean;
  years: number[];
  year: number | undefined;
  onYear: (year: number) => void;
  onConfirm: () => void;
}

const ENTRY = 48;
const WINDOW = 104;
const EDGE = (WINDOW - ENTRY) / 2;
const REST = 120;
const HEIGHT = 330;

/** Years that turn past a window; the one in its middle counts as soon as the wheel rests. */
function Wheel({ years, year, onYear }: Pick<Props, 'years' | 'year' | 'onYear'>) {
  const { colors } = useAppTheme();
  const scroll = useRef<ScrollView>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isPlaced = useRef(false);
  const chosen = Math.max(0, years.indexOf(year ?? NaN));
  const [middle, setMiddle] = useState(chosen);

  const turnTo = (index: number, animated = true) => scroll.current?.scrollTo({ y: index * ENTRY, animated });
  useEffect(() => {
    turnTo(chosen, false);
    setMiddle(chosen);
  }, [chosen]);
  useEffect(() => () => clearTimeout(resting.current), []);

  const turned = (offset: number) => {
    const index = Math.min(years.length - 1, Math.max(0, Math.round(offset / ENTRY)));
    isPlaced.current ||= index === chosen;
    if (isPlaced.current) setMiddle(index);
    clearTimeout(resting.current);
    resting.current = setTimeout(() => {
      // A phone may report the first row before it has turned to the right one.
      if (!isPlaced.current) return turnTo(chosen, false);
      turnTo(index);
      if (years[index] !== year) onYear(years[index]);
      return undefined;
    }, REST);
  };

  return (
    <View style={styles.wheel}>
      <View style={[styles.window, { borderColor: colors.neutral }]} />
      <ScrollView
        ref={scroll}
        accessibilityLabel="Năm sinh"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingVertical: EDGE }}
        onLayout={() => turnTo(chosen, false)}
        onScroll={({ nativeEvent }) => turned(nativeEvent.contentOffset.y)}
      >
        {years.map((one, index) => (
          <Pressable
            key={one}
            role="button"
            aria-selected={one === year}
            style={styles.entry}
            onPress={() => turnTo(index)}
          >
            <AppText
              kind={index === middle ? 'titleS24' : 'primary'}
              color={index === middle ? 'primaryText' : 'secondaryText'}
            >
              {one}
            </AppText>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/** The sheet in which the user turns to the year of birth. Only its button closes it. */
export default function YearSheet({ open, years, year, onYear, onConfirm }: Props) {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const [place] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = Animated.timing(place, {
      toValue: open ? 1 : 0,
      duration: device.os === 'ios' ? 1 : 100,
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [open, place]);

  if (!open) return null;
  return (
    <View aria-modal style={styles.screen}>
      <Animated.View
        style={[
          styles.sheet,
          Styles.Layout.shadowReverse,
          {
            backgroundColor: colors.background,
            paddingBottom: bottom + 20,
            transform: [{ translateY: place.interpolate({ inputRange: [0, 1], outputRange: [HEIGHT, 0] }) }],
          },
        ]}
      >
        <AppText kind="titleS16" center>
          Chọn năm sinh của bạn!
        </AppText>
        <Wheel years={years} year={year} onYear={onYear} />
        <DovePrimaryButton
          title={t('Confirm')}
          delta={4}
          disabled={!years.includes(year ?? NaN)}
          onPress={onConfirm}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    justifyContent: 'flex-end',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  sheet: {
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    paddingTop: 16,
    paddingHorizontal: 20,
    gap: 20,
  },
  wheel: { height: WINDOW, width: 200, alignSelf: 'center' },
  window: {
    position: 'absolute',
    top: EDGE,
    left: 0,
    right: 0,
    height: ENTRY,
    borderWidth: 1,
    borderRadius: 12,
  },
  entry: { height: ENTRY, alignItems: 'center', justifyContent: 'center' },
});
