/*
 * Shows an exchange as a centred tile read from top to bottom: the points with their icon, a
 * transfer icon, then what they buy.
 */
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import ItemTouch from './ItemTouch';

interface Props {
  /**
   * Drawn as given, without a sign or number format: 500 shows as "500".
   */
  zorbit?: string | number;
  /** What the points buy, such as "100MB". */
  subTitle?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Points, and what they are exchanged for. */
export default function DoveCellZorbitExchangeItem({ zorbit, subTitle, onPress, style }: Props) {
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  // `style` comes after the tile's own style, so the caller can set the size and replace the grey
  // background.
  return (
    <ItemTouch style={[styles.tile, style]} onPress={onPress}>
      <View style={styles.row}>
        <Text style={[Styles.Text.secondaryS14(themeName), styles.points]}>{zorbit}</Text>
        <Image source={icons.icPoint} resizeMode="contain" style={styles.point} />
      </View>
      <Image source={icons.icTransfer} resizeMode="contain" style={styles.arrow} />
      <Text style={[Styles.Text.titleS24(themeName), styles.black]}>{subTitle}</Text>
    </ItemTouch>
  );
}

/**
 * The background and both text colours are fixed and don't follow the theme, which keeps black
 * text on light grey in each of them. The tile sets no width or height.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#ccc' },
  row: { flexDirection: 'row', alignItems: 'center' },
  points: { fontSize: 20, color: Colors.black },
  point: { width: 25, height: 25 },
  arrow: { width: 30, height: 30 },
  black: { color: Colors.black },
});
