import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { Font } from '@/theme/Font';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { isValidNumber } from '@/utils/isValidNumber';
import CheckBoxText from '../fields/CheckBoxText';

type Amount = number | string | null;

interface Props {
  sim?: { msisdn?: string; msisdnFee?: Amount; roamingFee?: Amount; is_eSim?: boolean } | null;
  /** The first one is shown. */
  packages?: { code?: string; price?: Amount }[] | null;
  showESim?: boolean;
  /** Without it the eSIM box only tells. */
  onESimCheck?: (checked: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

const numberOf = (fee: unknown) => (isValidNumber(fee) ? Number(fee) : 0);

/** One SIM of an order, with its package. */
export default function CheckoutComponent({ sim, packages, showESim, onESimCheck, style }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const heading = { color: colors.pointPackage, fontFamily: Font.semiBold };
  const name = [Styles.Text.titleS14(themeName), styles.name];
  const amount = [Styles.Text.title(themeName), { color: colors.primary }];
  const [first] = packages ?? [];
  return (
    <View style={[plate(colors), styles.card, style]}>
      <View style={styles.row}>
        <Text style={[Styles.Text.secondaryS14(themeName), heading]}>SIM số</Text>
        {showESim && (
          <CheckBoxText
            text="eSIM"
            textStyle={Styles.Text.primary(themeName)}
            checked={Boolean(sim?.is_eSim)}
            disabled={typeof onESimCheck !== 'function'}
            onValueChange={onESimCheck}
          />
        )}
      </View>
      <View style={[styles.row, styles.next]}>
        <Text style={name}>{formatPhoneNumber(sim?.msisdn)}</Text>
        <Text style={amount}>{formatCurrencyK(numberOf(sim?.msisdnFee) + numberOf(sim?.roamingFee))}</Text>
      </View>
      <LinearGradient
        colors={[colors.backgroundGradient[0], colors.backgroundGradient[1]]}
        start={Const.startGradient}
        end={Const.endGradient}
        style={styles.divider}
      />
      <Text style={[Styles.Text.primary(themeName), heading]}>Gói cước</Text>
      <View style={[styles.row, styles.next]}>
        <Text style={name}>{first?.code}</Text>
        <Text style={amount}>{formatCurrencyK(first?.price)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  next: { marginTop: 12 },
  name: { flexShrink: 1 },
  divider: { height: 1, marginVertical: 12 },
});
