import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import CashPicker from '@/shared/components/buttons/CashPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import CloseButton from '@/shared/components/dialog/CloseButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import DaySheet from '@/shared/components/layout/DaySheet';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatTime } from '@/utils/formatTime';
import { readDayFirst } from '@/utils/readDayFirst';
import { serverNow } from '@/utils/serverTime';
import { vietnamDay } from '@/utils/vietnamTime';
import type { DateRangeChoice } from './useDateRange';

const MOVE = 300;
const AT_ONCE = 1;
const ends = [
  ['from', 'From date'],
  ['to', 'To date'],
] as const;

interface Props {
  range: DateRangeChoice;
  /** On Android the sheet also leaves without a movement. */
  swift?: boolean;
}

/** Chooses the days that a history shows: a week, a month, or any two days. */
export default function DateRangeSheet({ range, swift = false }: Props) {
  const { isOpen, options, pending, chosen } = range;
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const [position] = useState(() => new Animated.Value(0));
  const [isShown, setShown] = useState(isOpen);
  if (isOpen && !isShown) setShown(true);

  useEffect(() => {
    const atOnce = device.os === 'android' && (isOpen || swift);
    const move = Animated.timing(position, {
      toValue: isOpen ? 1 : 0,
      duration: atOnce ? AT_ONCE : MOVE,
      useNativeDriver: nativeDriver,
    });
    move.start(({ finished }) => finished && !isOpen && setShown(false));
    return () => move.stop();
  }, [isOpen, position, swift]);

  if (!isShown) return null;
  const translateY = position.interpolate({
    inputRange: [0, 1],
    outputRange: [Const.fullScreenHeight, 0],
  });
  return (
    <View role="dialog" aria-modal aria-label={t('Choose time')} style={styles.screen}>
      <Animated.View style={{ transform: [{ translateY }] }}>
        <DaySheet fits style={[styles.sheet, { paddingBottom: bottom + 12 }]}>
          <AppText accessibilityRole="header" kind="titleS18" center>
            {t('Choose time')}
          </AppText>
          <View style={styles.chips}>
            {options.map((option) => {
              const isChosen = option.key === chosen;
              return (
                <CashPicker
                  key={option.key}
                  title={option.title}
                  checked={isChosen}
                  titleStyle={[styles.chipText, { color: isChosen ? colors.primary : colors.secondaryText }]}
                  style={[
                    styles.chip,
                    {
                      borderColor: isChosen ? colors.primary : colors.doveSecondaryButtonShadow,
                      backgroundColor: isChosen ? colors.backgroundPrimary : colors.background,
                    },
                  ]}
                  onPress={() => range.choose(option)}
                />
              );
            })}
          </View>
          <View style={styles.or}>
            <View style={[styles.rule, { backgroundColor: colors.neutral }]} />
            <AppText color="secondaryText">{t('Or')}</AppText>
            <View style={[styles.rule, { backgroundColor: colors.neutral }]} />
          </View>
          <View style={styles.days}>
            {ends.map(([end, label]) => (
              <View key={end} style={styles.day}>
                <DoveCustomTextInput
                  useCalendar
                  editable={false}
                  placeholder={t(label)}
                  value={formatTime(pending[end], 'DD/MM/YYYY')}
                  suffixIcon={icons.icCalendar}
                  styles={plate(colors)}
                  textStyle={{ color: colors.primaryText }}
                  onSuffixIconPress={() => {}}
                  onSelectedDate={(day) =>
                    range.pick({ [end]: vietnamDay(readDayFirst(day) ?? serverNow()) })
                  }
                />
              </View>
            ))}
          </View>
          <DovePrimaryButton delta={4} title={t('Apply')} onPress={range.apply} />
          <CloseButton onPress={range.close} />
        </DaySheet>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the header, which lies over everything else.
  screen: {
    position: 'absolute',
    inset: 0,
    zIndex: 10_000,
    elevation: 10_000,
    justifyContent: 'flex-end',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  sheet: { padding: 20, gap: 20 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { height: 36, borderRadius: 30, borderWidth: 1.5, paddingHorizontal: 14 },
  chipText: { fontSize: 14 },
  or: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rule: { flex: 1, height: 1 },
  days: { flexDirection: 'row', gap: 16 },
  day: { flex: 1 },
});
