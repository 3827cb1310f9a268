import { Image, StyleSheet } from 'react-native';
import type { AddressSelection } from '@/services/places';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';

/** One line for each part that is known, from the province down to the street. */
export const addressLines = ({ province, district, ward, specificAddress }: Partial<AddressSelection>) =>
  [province?.name, district?.name, ward?.name, specificAddress].filter((line): line is string =>
    Boolean(line),
  );

interface Props {
  lines: string[];
  /** Shown while there is no address. */
  hint: string;
  /** Something is missing, and the user has been here. */
  isWrong?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Where something is sent, in a form; a tap opens the picker. */
export default function AddressBox({ lines, hint, isWrong = false, disabled, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  const look = isWrong ? { rim: colors.error01, edge: colors.error01 } : {};
  return (
    <PlateButton
      accessibilityLabel={lines.length ? `Địa chỉ: ${lines.join(', ')}` : hint}
      disabled={disabled}
      style={[plate(colors, look), styles.box]}
      onPress={onPress}
    >
      <AppText kind="primaryH20" color={lines.length ? undefined : 'secondaryText'} style={styles.fill}>
        {lines.join('\n') || hint}
      </AppText>
      <Image
        source={icons.icArrowRight}
        resizeMode="contain"
        style={[styles.arrow, { tintColor: colors.secondary1 }]}
      />
    </PlateButton>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  fill: { flex: 1 },
  arrow: { width: 22, height: 22 },
});
