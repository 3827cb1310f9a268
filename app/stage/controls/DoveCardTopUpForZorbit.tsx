/*
 * Draws a banner with the Zorbit earned and the top-up amount in a tile on the left and a button
 * on the right. One gradient element serves as the background of both the card and the tile. The
 * card itself is a plain view, so a press reaches the caller through the button alone.
 */
import { LinearGradient } from 'expo-linear-gradient';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  /**
   * Shown after "+ ", as is `topUpAmount`. When missing, the plus sign stands alone.
   */
  zorbitEarn?: string;
  topUpAmount?: string;
  /** From top to bottom. */
  gradient?: readonly string[];
  btnBg?: string;
  /** Of the three texts. */
  styleContent?: StyleProp<TextStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What a top-up brings in Zorbit. Only its button takes a tap. */
export default function DoveCardTopUpForZorbit(props: Props) {
  const { gradient, onPress } = props;
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  const text = [Styles.Text.title(themeName), props.styleContent];
  // Takes the first two colours, and a single colour is used twice to give an even fill. Without
  // an array this is false and renders nothing. The element has to be the first child wherever it
  // is used, because later siblings are drawn over it.
  const ground = Array.isArray(gradient) && (
    <LinearGradient colors={[gradient[0], gradient[1] ?? gradient[0]]} style={StyleSheet.absoluteFill} />
  );
  // The press handler waits for the next animation frame, which lets the button's own feedback
  // start before the caller's work does.
  return (
    <View style={[styles.card, props.style]}>
      {ground}
      <View style={styles.row}>
        <View style={styles.tile}>
          {ground}
          <View style={styles.earn}>
            <Text style={text}>{`+ ${props.zorbitEarn ?? ''}`}</Text>
            <Image source={icons.icZorbit} style={styles.zorbit} />
          </View>
          <Text style={text}>{`+ ${props.topUpAmount ?? ''}`}</Text>
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          style={[styles.button, { backgroundColor: props.btnBg }]}
          onPress={() => requestAnimationFrame(() => onPress?.())}
        >
          <Text style={text}>Nạp ngay</Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the gradients to the rounded corners. The tile is 72 high in a card
 * of 88, which leaves 8 above and below.
 */
const styles = StyleSheet.create({
  card: { height: 88, borderRadius: 8, overflow: 'hidden', justifyContent: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
  },
  tile: {
    minWidth: 70,
    height: 72,
    borderRadius: 8,
    overflow: 'hidden',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
  earn: { flexDirection: 'row', alignItems: 'center' },
  zorbit: { width: 20, height: 20, borderRadius: 12 },
  button: { height: 30, borderRadius: 15, paddingHorizontal: 14, justifyContent: 'center' },
});
