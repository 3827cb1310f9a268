import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { hardEdge } from '@/theme/hardEdge';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { today } from '@/utils/vietnamTime';

interface Props {
  /** The month that it opens on: this one unless given. */
  start?: Dayjs | null;
  /** The day that stands out. */
  day: Dayjs | null;
  onDay: (day: Dayjs) => void;
  isDisabled?: (day: Dayjs) => boolean;
  /** White on a dark sheet. */
  night?: boolean;
}

type View_ = 'days' | 'months' | 'years';

const FORM = 'DD/MM/YYYY';
const WEEK = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];
const MONTHS = Array.from({ length: 12 }, (_, month) => month);
const YEARS = 20;
const SUNDAY = '#FF9AA8';

/** Whole weeks from Monday on, with the neighbouring months' days at both ends. */
function daysOf(month: Dayjs): Dayjs[] {
  const before = (month.day() + 6) % 7;
  const cells = Math.ceil((before + month.daysInMonth()) / 7) * 7;
  return Array.from({ length: cells }, (_, i) => month.add(i - before, 'day'));
}

/** A month to choose a day from, and the ways to any other month. */
export default function Calendar({ start, day, onDay, isDisabled, night = false }: Props) {
  const [month, setMonth] = useState(() => (start ?? dayjs(today())).startOf('month'));
  const [view, setView] = useState<View_>('days');
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const words = night ? Colors.white : colors.primaryText;

  const step = (by: 1 | -1) =>
    setMonth(
      view === 'days' ? month.add(by, 'month') : month.add(view === 'years' ? by * YEARS : by, 'year'),
    );
  const turn = (by: 1 | -1, label: string) => (
    <PictureButton
      label={label}
      icon={by === 1 ? icons.icArrowRight : icons.icArrowLeft}
      iconStyle={[styles.arrowIcon, { tintColor: night ? Colors.white : colors.secondary1 }]}
      resizeMode="contain"
      hitSlop={6}
      style={styles.arrow}
      onPress={() => step(by)}
    />
  );
  const heading = (title: string | number, next: View_) => (
    <TouchableOpacity accessibilityRole="button" hitSlop={8} onPress={() => setView(next)}>
      <Text style={[Styles.Text.titleS16(themeName), { color: words }]}>{title}</Text>
    </TouchableOpacity>
  );
  const choice = (label: string, chosen: boolean, onPress: () => void) => (
    <TouchableOpacity
      key={label}
      accessibilityRole="button"
      aria-selected={chosen}
      style={[styles.choice, chosen && { backgroundColor: colors.primary }]}
      onPress={onPress}
    >
      <Text style={[styles.number, { color: chosen ? Colors.white : words }]}>{label}</Text>
    </TouchableOpacity>
  );
  const pick = (next: Dayjs) => {
    setMonth(next);
    setView('days');
  };
  const now = dayjs(today());
  const firstYear = month.year() - (month.year() % YEARS);

  const inkOf = (one: Dayjs, chosen: boolean) => {
    const isToday = one.isSame(now, 'day');
    if (night) {
      if (chosen) return colors.primaryDarkBg;
      return isToday ? colors.primary : one.day() === 0 ? SUNDAY : Colors.white;
    }
    if (chosen) return Colors.white;
    return isToday || one.day() === 0 ? colors.primary : colors.secondaryText;
  };
  const groundOf = (one: Dayjs, chosen: boolean) => {
    if (night) return chosen && styles.tile;
    return [
      one.isSame(now, 'day') && [plate(colors), styles.today],
      chosen && { backgroundColor: colors.primary, borderColor: colors.primary },
    ];
  };

  return (
    <View>
      <View style={styles.head}>
        {turn(-1, 'Trước')}
        {view === 'days' ? (
          <View style={styles.titles}>
            {heading(`Tháng ${month.month() + 1}`, 'months')}
            {heading(month.year(), 'years')}
          </View>
        ) : (
          <Text style={[styles.number, { color: words }]}>
            {view === 'months' ? `Chọn tháng ${month.year()}` : 'Chọn năm'}
          </Text>
        )}
        {turn(1, 'Sau')}
      </View>
      {view === 'days' && (
        <View style={styles.grid}>
          {WEEK.map((name, i) => (
            <View key={name} style={styles.name}>
              <Text
                style={[
                  Styles.Text.dayName(themeName),
                  night && styles.dim,
                  i === 6 && { color: night ? SUNDAY : colors.primary },
                ]}
              >
                {name}
              </Text>
            </View>
          ))}
          {daysOf(month).map((one) => {
            const chosen = Boolean(day?.isSame(one, 'day'));
            const disabled = isDisabled?.(one) ?? false;
            return (
              <TouchableOpacity
                key={one.format(FORM)}
                accessibilityRole="button"
                accessibilityLabel={one.format(FORM)}
                aria-selected={chosen}
                disabled={disabled}
                style={styles.cell}
                onPress={() => onDay(one)}
              >
                <View style={[styles.disc, groundOf(one, chosen)]}>
                  <Text
                    style={[
                      styles.number,
                      { color: inkOf(one, chosen) },
                      (disabled || one.month() !== month.month()) && !chosen && styles.other,
                    ]}
                  >
                    {one.date()}
                  </Text>
                </View>
              </TouchableOpacity>
            );
          })}
        </View>
      )}
      {view === 'months' && (
        <View style={styles.choices}>
          {MONTHS.map((n) => choice(`Tháng ${n + 1}`, n === month.month(), () => pick(month.month(n))))}
        </View>
      )}
      {view === 'years' && (
        <View style={styles.choices}>
          {Array.from({ length: YEARS }, (_, i) => firstYear + i).map((year) =>
            choice(String(year), year === month.year(), () => pick(month.year(year))),
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titles: { flexDirection: 'row', gap: 12 },
  arrow: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  arrowIcon: { width: 20, height: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  name: { width: '14.28%', height: 26, alignItems: 'center', justifyContent: 'center' },
  cell: { width: '14.28%', height: 34, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  today: { borderRadius: 15, backgroundColor: 'white', ...hardEdge('#99C9F1', 1.5) },
  tile: { borderRadius: 8, backgroundColor: 'white' },
  number: { fontSize: 14, fontFamily: Font.regular, fontWeight: '400' },
  dim: { color: 'rgba(255,255,255,0.6)' },
  other: { opacity: 0.4 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 8 },
  choice: {
    width: '25%',
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
