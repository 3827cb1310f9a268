/*
 * Draws a package as a coloured card: a band with its name, efficiency and promotion, and below it
 * a panel with the data allowance, the free services, the price and an optional button. It keeps
 * no state; the parent gives the values and a single handler that card and button share. The
 * caller's two colours set the card apart from its neighbours, while the theme supplies the text
 * styles and the panel's background.
 */
import { StyleSheet, Text, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { colorOr } from '@/theme/AppTheme';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';

interface Props {
  title?: string;
  efficiency?: string;
  promotion?: string;
  /** An amount, "/" and a unit. */
  data?: string;
  titleFree?: string;
  /** Addresses of the free services' signs. */
  listImages?: string[];
  price?: number;
  btnTitle?: string;
  /**
   * When it is not set, an empty box takes the button's place, so the line with the price keeps a
   * height of at least 30.
   */
  isShowButton?: boolean;
  /** Of the card and of its button. */
  onClickButton: () => void;
  /**
   * Fills the card and also the pill of free services inside the panel, so the two match.
   */
  bgrColor?: string;
  /**
   * Tints the title, the promotion, the allowance and the thin rule in it. The efficiency and the
   * price take theme colours instead.
   */
  conColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A package on offer, in the classic presentation. */
export default function PackageRow(props: Props) {
  // The defaults stand in for undefined only. The empty text for `data` lets the split below run
  // when no allowance is given.
  const { data = '', bgrColor = 'rgba(255, 236, 249, 1)', btnTitle = 'Đăng ký', promotion } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const color = { color: props.conColor };
  // The first slash parts amount from unit: "5GB/Ngày" gives "5GB" and, in lower case, "ngày".
  // Further slashes belong to the unit, so "5GB/30/Ngày" shows "30/ngày". Without a slash the rest
  // is empty, and both the rule and the unit are left out.
  const [amount, ...unit] = data.split('/');
  // Shared by amount and unit. The amount puts its own style after this one, so its font size of
  // 24 wins.
  const allowance = [Styles.Text.titleS20(themeName), color];
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      style={[styles.card, { backgroundColor: bgrColor }, props.style]}
      onPress={() => props.onClickButton()}
    >
      <View style={styles.band}>
        <Text style={[Styles.Text.titleS18(themeName), styles.name, color]}>{props.title}</Text>
        <View style={styles.facts}>
          <Text style={[Styles.Text.title(themeName), { color: colors.secondaryText }]}>
            {props.efficiency}
          </Text>
          {promotion ? <Text style={[Styles.Text.primaryS12(themeName), color]}>{promotion}</Text> : null}
        </View>
      </View>
      <View style={[styles.panel, { backgroundColor: colors.background }]}>
        <View style={styles.line}>
          <View style={styles.data}>
            <Text style={[allowance, styles.amount]}>{amount}</Text>
            {unit.length > 0 && (
              <>
                <View style={[styles.rule, { backgroundColor: props.conColor }]} />
                <Text style={allowance}>{unit.join('/').toLowerCase()}</Text>
              </>
            )}
          </View>
          <View style={[styles.free, { backgroundColor: bgrColor }]}>
            <Text style={Styles.Text.primaryS12(themeName)}>{props.titleFree}</Text>
            {props.listImages?.map((uri) => (
              <CachedImage key={uri} source={{ uri }} contentFit="contain" style={styles.sign} />
            ))}
          </View>
        </View>
        <View style={styles.line}>
          <Text
            style={[
              Styles.Text.title(themeName),
              styles.price,
              { color: colorOr(colors, 'titleHeader', colors.primary) },
            ]}
          >
            {formatCurrencyK(props.price)}
          </Text>
          {props.isShowButton ? (
            <ButtonFullBgr title={btnTitle} width={130} height={25} onPress={props.onClickButton} />
          ) : (
            <View style={styles.noButton} />
          )}
        </View>
      </View>
    </TouchableOpacity>
  );
}

/**
 * The name may shrink, so a long title wraps rather than pushing the efficiency and promotion out
 * of the band. The pill of free services shrinks and wraps for the same reason beside the
 * allowance.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, marginVertical: 10 },
  band: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  name: { flexShrink: 1 },
  facts: { alignItems: 'flex-end' },
  panel: { marginHorizontal: 12, marginBottom: 12, padding: 12, gap: 10, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  data: { flexDirection: 'row', alignItems: 'center' },
  amount: { fontSize: 24 },
  rule: { width: 1, height: 25, marginHorizontal: 8 },
  free: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 20,
  },
  sign: { width: 16, height: 16 },
  price: { fontSize: 20 },
  noButton: { width: 90, height: 30 },
});
