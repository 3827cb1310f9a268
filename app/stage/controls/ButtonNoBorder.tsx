import {
  StyleSheet,
  Text,
  TouchableOpacity,
  type DimensionValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { colorOr } from '@/theme/AppTheme';
import { FIXED_GROUND } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  title: string;
  /** 200 for 0. */
  width?: DimensionValue;
  /** 44 for 0. */
  height?: number;
  txtColor?: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress: () => void;
}

/** A button that is only its words. */
export default function ButtonNoBorder(props: Props) {
  const { title, width = '100%', height, txtColor, disabled = false } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      style={[
        styles.button,
        { width: width || Const.widthButton, height: height || Const.heightButton },
        disabled && { backgroundColor: colorOr(colors, 'gray6', FIXED_GROUND) },
        props.style,
      ]}
      onPress={() => props.onPress()}
    >
      <Text style={[Styles.Text.title(themeName), styles.title, { color: txtColor ?? colors.titleButton }]}>
        {title}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  title: { fontSize: 14 },
});
