import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import ButtonHasBorder from '@/theme/ButtonHasBorder';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';
import ButtonFullBgr from '../buttons/ButtonFullBgr';
import Calendar from './Calendar';
import SwipeModal from './SwipeModal';

interface Props {
  isVisible: boolean;
  /** Gets the confirmed day as "DD/MM/YYYY". */
  onSelected: (date: string) => void;
  onCloseModal: () => void;
}

/** Lets the user choose a day of any year. Each opening starts with this month and no day. */
export default function CalendarPickerModal({ isVisible, onSelected, onCloseModal }: Props) {
  const [day, setDay] = useState<Dayjs | null>(null);
  const [opening, setOpening] = useState(0);
  const { colors } = useAppTheme();

  const leave = () => {
    setDay(null);
    setOpening(opening + 1);
    onCloseModal();
  };
  const confirm = () => {
    if (!day) return;
    onSelected(day.format('DD/MM/YYYY'));
    leave();
  };

  return (
    <SwipeModal visible={isVisible} label="Chọn ngày" style={styles.card} onSwipe={leave} onBack={leave}>
      <View style={styles.calendar}>
        <Calendar key={opening} day={day} onDay={setDay} />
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
  buttons: { height: 50, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
});
