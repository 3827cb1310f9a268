import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { Dayjs } from 'dayjs';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import Calendar from '@/shared/components/dialog/Calendar';
import WheelPicker from '@/shared/components/fields/WheelPicker';
import { SIGN_ROOM, useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { canEndOn, momentOf, wholeDays, withClock, withDay, type EventTimes } from '../eventTimes';
import { SHEET } from './colors';

interface Props {
  visible: boolean;
  times: EventTimes;
  /** Every change counts at once. Two wheels may come to rest together, so each changes what stands by then. */
  onChange: (change: (times: EventTimes) => EventTimes) => void;
  onClose: () => void;
}

type End = keyof EventTimes;
type Panel = `${End} ${'clock' | 'day'}`;

const ROWS: [which: End, title: string][] = [
  ['startTime', 'Bắt đầu'],
  ['endTime', 'Kết thúc'],
];
const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const MINUTES = Array.from({ length: 60 }, (_, minute) => minute);

/** When an event begins and ends. */
export default function EventTimeSheet({ visible, times, onChange, onClose }: Props) {
  const { colors } = useAppTheme();
  const [allDay, setAllDay] = useState(false);
  const [panel, setPanel] = useState<Panel | null>(null);
  /** The day tapped last stands out; the calendar itself opens without one. */
  const [tapped, setTapped] = useState<Dayjs | null>(null);
  const { page, sign } = useGoesOn({}, { end: END, onBlue: true });

  const close = () => {
    setPanel(null);
    onClose();
  };
  const chip = (name: Panel, label: string, text: string) => {
    const open = panel === name;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${label} ${text}`}
        aria-expanded={open}
        style={[styles.chip, open && styles.open]}
        onPress={() => {
          setTapped(null);
          setPanel(open ? null : name);
        }}
      >
        <AppText kind="title16Regular" color={open ? '#FFFFFF' : DIM}>
          {text}
        </AppText>
      </TouchableOpacity>
    );
  };
  const wheel = (which: End, unit: 'hour' | 'minute', label: string) => (
    <WheelPicker
      night
      label={label}
      values={unit === 'hour' ? HOURS : MINUTES}
      index={momentOf(times[which])[unit]()}
      onValueChange={(value) => onChange((now) => withClock(now, which, unit, value))}
    />
  );

  return (
    <BottomSheet
      visible={visible}
      title="Giờ tụ tập"
      night={SHEET}
      style={styles.sheet}
      onClose={close}
      onBack={onClose}
    >
      <ScrollView {...page} showsVerticalScrollIndicator={false}>
        <TouchableOpacity
          accessibilityRole="switch"
          accessibilityLabel="Cả ngày"
          aria-checked={allDay}
          activeOpacity={1}
          style={styles.row}
          onPress={() => {
            if (!allDay) onChange(wholeDays);
            setAllDay(!allDay);
          }}
        >
          <AppText kind="titleS14" color="#FFFFFF">
            Cả ngày
          </AppText>
          <View style={[styles.track, allDay && { backgroundColor: colors.primary }]}>
            <View style={[styles.knob, allDay && styles.on]} />
          </View>
        </TouchableOpacity>
        {ROWS.map(([which, title]) => {
          const moment = momentOf(times[which]);
          return (
            <View key={which}>
              <View style={styles.row}>
                <AppText kind="titleS14" color="#FFFFFF" style={styles.title}>
                  {title}
                </AppText>
                {!allDay && chip(`${which} clock`, `${title}, giờ`, moment.format('HH:mm'))}
                {chip(`${which} day`, `${title}, ngày`, moment.format('DD/MM/YYYY'))}
              </View>
              {panel === `${which} clock` && !allDay && (
                <View style={styles.wheels}>
                  <View style={styles.band}>
                    <AppText kind="titleS18" color="#FFFFFF">
                      :
                    </AppText>
                  </View>
                  {wheel(which, 'hour', `${title}, giờ`)}
                  {wheel(which, 'minute', `${title}, phút`)}
                </View>
              )}
              {panel === `${which} day` && (
                <View style={styles.calendar}>
                  <Calendar
                    night
                    start={moment}
                    day={tapped}
                    isDisabled={which === 'endTime' ? (day) => !canEndOn(times, day) : undefined}
                    onDay={(day) => {
                      setTapped(day);
                      if (!day.isSame(moment, 'day')) onChange((now) => withDay(now, which, day));
                    }}
                  />
                </View>
              )}
            </View>
          );
        })}
      </ScrollView>
      {sign}
      <DovePrimaryButton title="Xác nhận" delta={4} style={styles.done} onPress={close} />
    </BottomSheet>
  );
}

const DIM = '#C9C2F0';
/** Below the last row. */
const END = 12;

const styles = StyleSheet.create({
  sheet: { paddingTop: 16 },
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: END },
  title: { flex: 1 },
  track: {
    width: 48,
    height: 28,
    marginLeft: 'auto',
    padding: 3,
    borderRadius: 14,
    backgroundColor: '#C9DCF2',
  },
  knob: { width: 22, height: 22, borderRadius: 11, backgroundColor: '#FFFFFF' },
  on: { alignSelf: 'flex-end' },
  chip: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: 'rgba(16,10,90,0.4)',
  },
  open: { borderColor: 'rgba(255,255,255,0.6)', backgroundColor: 'rgba(255,255,255,0.25)' },
  wheels: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginBottom: 12 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 72,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  calendar: { marginBottom: 16, padding: 12, borderRadius: 16, backgroundColor: '#0E0A44' },
  done: { marginTop: SIGN_ROOM },
});
