import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title: string;
  onPress?: () => void;
  onPressOut?: () => void;
  disabled?: boolean;
  rightIcon?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** A choice that is made on a screen of its own. It may take several lines. */
export default function SelectRow(props: Props) {
  const { title, disabled = false } = props;
  const { colors, icons } = useAppTheme();
  return (
    <View style={[plate(colors), styles.box, props.style]}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={disabled}
        style={[styles.row, disabled && styles.off]}
        onPress={props.onPress}
        onPressOut={props.onPressOut}
      >
        <AppText style={[styles.title, props.titleStyle]}>{title}</AppText>
        <Image
          source={props.rightIcon ?? icons.icArrowRight}
          style={[styles.icon, { tintColor: colors.secondary1 }, props.iconStyle]}
        />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 48, marginTop: 20, justifyContent: 'center' },
  row: { flexDirection: 'row', paddingHorizontal: 14, paddingVertical: 12, gap: 10 },
  off: { opacity: 0.5 },
  title: { flex: 1, fontSize: 15, lineHeight: 22 },
  icon: { width: 22, height: 22 },
});
