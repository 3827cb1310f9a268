import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  icon: ImageSourcePropType;
  backgroundColor?: string;
  /** Diameter. */
  size: number;
  onCallback?: () => void;
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** An icon on a coloured disc, with its name below. */
export default function CircleButton(props: Props) {
  const { icon, size, text, onCallback } = props;
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      style={styles.column}
      onPress={() => onCallback?.()}
    >
      <View
        style={[
          styles.disc,
          { width: size, height: size, borderRadius: size / 2, backgroundColor: props.backgroundColor },
          props.style,
        ]}
      >
        <Image source={icon} resizeMode="contain" style={{ width: size / 2, height: size / 2 }} />
      </View>
      {text ? <Text style={[Styles.Text.title(themeName), styles.text, props.textStyle]}>{text}</Text> : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 4, textAlign: 'center' },
});
