import { StyleSheet } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppTheme } from '@/theme/useAppTheme';

/** Ends the call: the one red thing on the screen. */
export default function HangUp({ onPress }: { onPress: () => void }) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label="Kết thúc cuộc gọi"
      icon={icons.icShutdown}
      iconStyle={styles.icon}
      resizeMode="contain"
      disc={65}
      style={styles.button}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { boxShadow: '0 0 34px 8px rgba(255,90,106,0.45)' },
  icon: { width: 74, height: 74 },
});
