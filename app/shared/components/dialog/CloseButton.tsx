import { StyleSheet } from 'react-native';
import { keepsFocus } from '@/shared/components/buttons/keepsFocus';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  color?: string;
  onPress: () => void;
}

/** The cross in a dialog's corner. */
export default function CloseButton({ color, onPress }: Props) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label="Đóng hộp thoại"
      icon={icons.icClose}
      iconStyle={[styles.icon, color ? { tintColor: color } : null]}
      hitSlop={10}
      style={styles.corner}
      {...keepsFocus}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 20, right: 24 },
  icon: { width: 22, height: 22 },
});
