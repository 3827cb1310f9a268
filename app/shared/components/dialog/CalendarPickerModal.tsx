import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import ButtonHasBorder from '@/theme/ButtonHasBorder';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import ButtonFullBgr from '../buttons/ButtonFullBgr';
import SwipeModal from './SwipeModal';

interface Props {
  isVisible: boolean;
  /** Gets the confirmed day as "DD/MM/YYYY". */
  onSelected: (date: string) => void;
  onCloseModal: () => void;
}

type View_ = 'days' | 'months' | 'years';

const FORM = 'DD/MM/YYYY';
const WEEK = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];
const MONTHS = Array.from({ length: 12 }, (_, month) => month);
const YEARS = 20;

/** Whole weeks from Monday on, with the neighbouring months' days at both ends. */
function daysOf(month: Dayjs): Dayjs[] {
  const before = (month.day() + 6) % 7;
  const cells = Math.ceil((before + month.daysInMonth()) / 7) * 7;
  return Array.from({ length: cells }, (_, i) => month.add(i - before, 'day'));
}

/** Lets the user choose a day of any year. Each opening starts with this month and no day. */
export default function CalendarPickerModal({ isVisible, onSelected, onCloseModal }: Props) {
  const [day, setDay] = useState<Dayjs | null>(null);
  const [month, setMonth] = useState(() => dayjs().startOf('month'));
  const [view, setView] = useState<View_>('days');
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();

  const leave = () => {
    setDay(null);
    setMonth(dayjs().startOf('month'));
    setView('days');
    onCloseModal();
  };
  const confirm = () => {
    if (!day) return;
    onSelected(day.format(FORM));
    leave();
  };
  const step = (by: 1 | -1) =>
    setMonth(
      view === 'days' ? month.add(by, 'month') : month.add(view === 'years' ? by * YEARS : by, 'year'),
    );
  const turn = (by: 1 | -1, label: string) => (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={6}
      style={styles.arrow}
      onPress={() => step(by)}
    >
      <Image
        source={by === 1 ? icons.icArrowRight : icons.icArrowLeft}
        resizeMode="contain"
        style={[styles.arrowIcon, { tintColor: colors.secondary1 }]}
      />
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
      <Text style={[styles.number, { color: chosen ? Colors.white : colors.primaryText }]}>{label}</Text>
    </TouchableOpacity>
  );
  const pick = (next: Dayjs) => {
    setMonth(next);
    setView('days');
  };
  const today = dayjs();
  const firstYear = month.year() - (month.year() % YEARS);

  return (
    <SwipeModal visible={isVisible} label="Chọn ngày" style={styles.card} onSwipe={leave} onBack={leave}>
      <View style={styles.calendar}>
        <View style={styles.head}>
          {turn(-1, 'Trước')}
          {view === 'days' ? (
            <View style={styles.titles}>
              <TouchableOpacity accessibilityRole="button" hitSlop={8} onPress={() => setView('months')}>
                <Text style={Styles.Text.titleS16(themeName)}>{`Tháng ${month.month() + 1}`}</Text>
              </TouchableOpacity>
              <TouchableOpacity accessibilityRole="button" hitSlop={8} onPress={() => setView('years')}>
                <Text style={Styles.Text.titleS16(themeName)}>{month.year()}</Text>
              </TouchableOpacity>
            </View>
          ) : (
            <Text style={styles.number}>{view === 'months' ? `Chọn tháng ${month.year()}` : 'Chọn năm'}</Text>
          )}
          {turn(1, 'Sau')}
        </View>
        {view === 'days' && (
          <View style={styles.grid}>
            {WEEK.map((name, i) => (
              <View key={name} style={styles.name}>
                <Text style={[Styles.Text.dayName(themeName), i === 6 && { color: colors.primary }]}>
                  {name}
                </Text>
              </View>
            ))}
            {daysOf(month).map((one) => {
              const chosen = Boolean(day?.isSame(one, 'day'));
              const isToday = one.isSame(today, 'day');
              const pink = isToday || one.day() === 0;
              return (
                <TouchableOpacity
                  key={one.format(FORM)}
                  accessibilityRole="button"
                  accessibilityLabel={one.format(FORM)}
                  aria-selected={chosen}
                  style={styles.cell}
                  onPress={() => setDay(one)}
                >
                  <View
                    style={[
                      styles.disc,
                      isToday && [plate(colors), styles.today],
                      chosen && { backgroundColor: colors.primary, borderColor: colors.primary },
                    ]}
                  >
                    <Text
                      style={[
                        styles.number,
                        { color: chosen ? Colors.white : pink ? colors.primary : colors.secondaryText },
                        one.month() !== month.month() && !chosen && styles.other,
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
      <View style={styles.buttons}>
        <ButtonHasBorder title="Huỷ" width="45%" onPress={leave} />
        <ButtonFullBgr
          title="Chọn"
          width="45%"
          bgrColor={day ? colors.primary : colors.disable}
          txtColor={day ? Colors.white : colors.secondaryText}
          onPress={confirm}
        />
      </View>
    </SwipeModal>
  );
}

const styles = StyleSheet.create({
  card: { width: 300, height: 370, paddingHorizontal: 20, paddingBottom: 20 },
  calendar: { flex: 1, marginTop: 10, marginHorizontal: -10 },
  head: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titles: { flexDirection: 'row', gap: 12 },
  arrow: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  arrowIcon: { width: 20, height: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  name: { width: '14.28%', height: 26, alignItems: 'center', justifyContent: 'center' },
  cell: { width: '14.28%', height: 34, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  today: { borderRadius: 15, backgroundColor: 'white', boxShadow: '0 1.5px 0 #99C9F1' },
  number: { fontSize: 14, fontFamily: Font.regular, fontWeight: '400' },
  other: { opacity: 0.45 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 8 },
  choice: {
    width: '25%',
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttons: { height: 50, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
});
