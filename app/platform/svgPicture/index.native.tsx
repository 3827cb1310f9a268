import { View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import type { SvgPictureProps } from './types';

export default function SvgPicture({ markup, label, onError }: SvgPictureProps) {
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={label} style={{ flex: 1 }}>
      <SvgXml xml={markup} width="100%" height="100%" onError={() => onError?.()} />
    </View>
  );
}
