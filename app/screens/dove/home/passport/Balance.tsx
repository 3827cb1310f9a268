import { Image, StyleSheet, View, type ColorValue } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import AppText, { type AppTextProps } from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';

/** What several places show of an account, hidden from people nearby until the user asks to see it. */

export const shownBalance = (balance: unknown, hidden: boolean) =>
  hidden ? '*******' : balanceText(balance);

export function EyeButton({
  hidden,
  color,
  onPress,
}: {
  hidden: boolean;
  color: ColorValue;
  onPress: () => void;
}) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label={hidden ? 'Hiện số dư' : 'Ẩn số dư'}
      icon={hidden ? icons.icEyeOff : icons.icEye}
      iconStyle={[styles.eye, { tintColor: color }]}
      hitSlop={12}
      onPress={onPress}
    />
  );
}

interface UntilProps {
  date?: string;
  color: NonNullable<AppTextProps['color']>;
  /** Little room is left beside it. */
  small?: boolean;
}

/** Until when something holds. */
export function Until({ date, color, small = false }: UntilProps) {
  const { icons, colors } = useAppTheme();
  if (!date) return null;
  const tint = color.startsWith('#') ? color : (colors[color] as string);
  return (
    <View style={styles.until}>
      <Image source={icons.icClock} style={[styles.clock, small && styles.smallClock, { tintColor: tint }]} />
      <AppText kind="primaryS12" color={color} numberOfLines={1} style={small && styles.small}>
        {date}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  eye: { width: 22, height: 22 },
  until: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 14, height: 14 },
  smallClock: { width: 12, height: 12 },
  small: { fontSize: 11 },
});
