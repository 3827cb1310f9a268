import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { BiometricsUtil } from '@/services/BiometricsUtil';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  onPress?: () => void;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

/** Logs in by face or finger. A phone without a sensor shows nothing. */
export default function DoveBiometricsButton({ onPress, width, height, style }: Props) {
  const type = useAppSelector(({ app }) => app.biometryType);
  const { icons } = useAppTheme();
  if (!type) return null;
  const byFace = BiometricsUtil.isFace(type);
  return (
    <PictureButton
      label={byFace ? 'Đăng nhập bằng khuôn mặt' : 'Đăng nhập bằng vân tay'}
      icon={byFace ? icons.icDoveFaceID : icons.icFingerprint}
      iconStyle={{ width, height: width }}
      resizeMode="contain"
      disabled={typeof onPress !== 'function'}
      style={[styles.touch, { width, height }, style]}
      onPress={() => onPress?.()}
    />
  );
}

const styles = StyleSheet.create({ touch: { alignItems: 'center', justifyContent: 'center' } });
