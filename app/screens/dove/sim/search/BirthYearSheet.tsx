import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import WheelPicker from '@/shared/components/fields/WheelPicker';
import { thisYear } from '@/utils/vietnamTime';

interface Props {
  visible: boolean;
  /** The one that is searched for, if any. */
  year: number | null;
  onClose: () => void;
  onConfirm: (year: number) => void;
}

const FIRST = 1900;
/** Most buyers are about 21. */
const USUAL = 21;

const yearsUntil = (last: number) => Array.from({ length: last - FIRST + 1 }, (_, i) => last - i);

export function isBirthYear(value: unknown) {
  const year = Number(value ?? NaN);
  return Number.isInteger(year) && year >= FIRST && year <= thisYear();
}

/** Asks for the year of birth that a number should end with. */
export default function BirthYearSheet({ visible, year, onClose, onConfirm }: Props) {
  const [years] = useState(() => yearsUntil(thisYear()));
  const [picked, setPicked] = useState(years[USUAL]);
  const [wasVisible, setWasVisible] = useState(visible);
  // Each opening starts with the year in force.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setPicked(year ?? years[USUAL]);
  }
  return (
    <BottomSheet visible={visible} title={t('Your birthyear')} style={styles.content} onClose={onClose}>
      {visible && (
        <WheelPicker values={years} index={Math.max(0, years.indexOf(picked))} onValueChange={setPicked} />
      )}
      <DovePrimaryButton
        delta={4}
        title={t('Confirm')}
        disabled={!isBirthYear(picked)}
        onPress={() => onConfirm(picked)}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 20 } });
