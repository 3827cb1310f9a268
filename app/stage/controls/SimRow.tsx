/*
 * Lays out a phone number, an optional price and an optional button in one row that can itself be
 * tapped. Row and button have separate handlers, so a caller can tell choosing a number from
 * opening it. The number is formatted here, while the price arrives ready to show.
 */
import {
  StyleSheet,
  Text,
  TouchableOpacity,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import ButtonHasBorder from '@/theme/ButtonHasBorder';
import { colorOr } from '@/theme/AppTheme';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatSimNumber } from '@/utils/formatSimNumber';

interface Props {
  phone?: string;
  /** As it is to be read. */
  price?: string;
  btnTitle?: string;
  isShowButton?: boolean;
  /**
   * May be left out even when the button is shown; its tap then calls nothing.
   */
  onClickButton?: () => void;
  onClickRow: () => void;
  styleTitle?: StyleProp<TextStyle>;
  styleRow?: StyleProp<ViewStyle>;
}

/** A phone number on offer. */
export default function SimRow(props: Props) {
  const { phone, price, btnTitle = 'Chọn', isShowButton = false } = props;
  const { colors } = useAppTheme();
  // Number and price share this colour. `styleTitle` comes after it in the number's styles, so a
  // caller can recolour the number alone.
  const color = colorOr(colors, 'titleHeader', colors.primary);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={[
        styles.row,
        { backgroundColor: colorOr(colors, 'bgrEmpty', colors.background) },
        props.styleRow,
      ]}
      onPress={() => props.onClickRow()}
    >
      <Text style={[styles.number, { color }, props.styleTitle]}>{formatSimNumber(phone)}</Text>
      {price ? <Text style={[styles.price, { color }]}>{price}</Text> : null}
      {isShowButton && (
        <ButtonHasBorder title={btnTitle} width={70} height={35} onPress={() => props.onClickButton?.()} />
      )}
    </TouchableOpacity>
  );
}

/**
 * The price takes all the room between number and button and centres itself there. Without a
 * price, the row's spacing sends the other two to the edges.
 */
const styles = StyleSheet.create({
  row: {
    height: 35,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    marginVertical: 5,
  },
  number: { fontSize: 13, fontFamily: Font.semiBold },
  price: { flex: 1, fontSize: 14, fontFamily: Font.regular, textAlign: 'center' },
});
