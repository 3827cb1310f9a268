/*
 * Shows a voucher as a bordered, pressable card with the picture on top and the texts and a footer
 * below. The footer pairs the due date with a clock and the price with the points icon. Dates and
 * prices are drawn as they come in, so any formatting is up to the caller.
 */
import { Image, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { ImageAddress } from '@/platform/cachedImage/types';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import ItemTouch from './ItemTouch';

interface Props {
  image?: ImageAddress;
  /**
   * Shown as the heading and also handed to `ItemTouch` as its label.
   */
  title?: string;
  subTitle?: string;
  dueDate?: string;
  /** The price in points. */
  zorbit?: string | number;
  styleTitle?: StyleProp<TextStyle>;
  styleSubTitle?: StyleProp<TextStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A voucher: its picture, until when it holds, and its price. */
export default function DoveCardMyVoucher(props: Props) {
  const { image, title } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  // The clock and the points icon are drawn whether or not `dueDate` and `zorbit` are given.
  // `props.style` comes after the border colour and can replace it.
  return (
    <ItemTouch
      label={title}
      style={[styles.card, { borderColor: colors.border }, props.style]}
      onPress={props.onPress}
    >
      <CachedImage source={image} contentFit="cover" style={styles.picture} />
      <View style={styles.body}>
        <View style={styles.texts}>
          <Text style={[Styles.Text.title(themeName), styles.title, props.styleTitle]}>{title}</Text>
          <Text style={[Styles.Text.secondaryService(themeName), props.styleSubTitle]}>{props.subTitle}</Text>
        </View>
        <View style={styles.foot}>
          <View style={styles.line}>
            <Image source={icons.icClock} resizeMode="contain" style={styles.icon} />
            <Text style={Styles.Text.secondary(themeName)}>{props.dueDate}</Text>
          </View>
          <View style={styles.line}>
            <Image source={icons.icPoint} resizeMode="contain" style={styles.icon} />
            <Text style={Styles.Text.titleS14(themeName)}>{props.zorbit}</Text>
          </View>
        </View>
      </View>
    </ItemTouch>
  );
}

/**
 * The picture's height follows from its width: 320 wide gives 180 high. `body` and `texts` both
 * grow, so in a card taller than its content the spare height goes above the footer and keeps it
 * at the bottom. The footer wraps when date and price don't fit on one line. The title is black in
 * every theme unless `styleTitle` changes it.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 2 },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  body: { flexGrow: 1, padding: 8, gap: 8 },
  texts: { flexGrow: 1 },
  title: { color: Colors.black },
  foot: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 15, height: 15 },
});
