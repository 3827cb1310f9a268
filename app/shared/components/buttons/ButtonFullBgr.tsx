import {
  StyleSheet,
  Text,
  TouchableOpacity,
  type DimensionValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  title: string;
  /** The whole width when absent; 200 for 0, null and the empty text. */
  width?: DimensionValue | '';
  height?: number;
  bgrColor?: string;
  txtColor?: string;
  txtStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress?: () => void;
}

/** The classic filled button. */
export default function ButtonFullBgr(props: Props) {
  const { title, width = '100%', height = Const.heightButton, disabled = false, onPress } = props;
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      style={[
        styles.button,
        {
          width: width || Const.widthButton,
          height,
          borderRadius: height / 2,
          backgroundColor: disabled ? Colors.disable() : (props.bgrColor ?? Colors.bgrbutton()),
        },
        props.style,
      ]}
      onPress={() => onPress?.()}
    >
      <Text
        style={[
          Styles.Text.title(themeName),
          styles.title,
          { color: props.txtColor ?? Colors.white },
          props.txtStyle,
        ]}
      >
        {title}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14 },
});
