import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/Colors';

export default function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[{ height: 1, backgroundColor: Colors.divider() }, style]} />;
}
