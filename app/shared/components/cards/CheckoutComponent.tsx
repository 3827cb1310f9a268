import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { wholeAmount } from '@/utils/wholeAmount';
import CheckBoxText from '../fields/CheckBoxText';
import AppText from '../text/AppText';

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

/** A rare number costs more than fits beside it at full size: both would break on narrow phones. */
const LONG = '1.440.000 đ'.length;

const numberOf = (fee: unknown) => wholeAmount(fee) || 0;

/** One SIM of an order, with its package. */
export default function CheckoutComponent({ sim, packages, showESim, onESimCheck, style }: Props) {
  const { colors, icons } = useAppTheme();
  const [first] = packages ?? [];
  const row = (
    icon: ImageSourcePropType,
    label: string,
    name: ReactNode,
    price: unknown,
    control?: ReactNode,
  ) => {
    const sum = priceText(price);
    const kind = String(sum).length > LONG ? 'titleS14' : 'titleS16';
    return (
      <View style={styles.row}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
        <View style={styles.column}>
          <View style={styles.line}>
            <AppText kind="secondary18">{label}</AppText>
            {control}
          </View>
          <View style={styles.line}>
            <AppText kind={kind} style={styles.name}>
              {name}
            </AppText>
            <AppText kind={kind}>{sum}</AppText>
          </View>
        </View>
      </View>
    );
  };
  return (
    <View style={[plate(colors), styles.card, style]}>
      {row(
        sim?.is_eSim ? icons.icESim : icons.icSimCard,
        'SIM số',
        formatPhoneNumber(sim?.msisdn),
        numberOf(sim?.msisdnFee) + numberOf(sim?.roamingFee),
        showESim && (
          <CheckBoxText
            text="eSIM"
            checked={Boolean(sim?.is_eSim)}
            disabled={typeof onESimCheck !== 'function'}
            onValueChange={onESimCheck}
            textStyle={!onESimCheck && styles.told}
          />
        ),
      )}
      <LinearGradient
        colors={[colors.backgroundGradient[0], colors.backgroundGradient[1]]}
        start={Const.startGradient}
        end={Const.endGradient}
        style={styles.divider}
      />
      {row(icons.icDovePack, 'Gói cước', first?.code, first?.price)}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 38, height: 38 },
  column: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  name: { flexShrink: 1 },
  // Nothing is switched off here: it tells what was ordered.
  told: { opacity: 1 },
  divider: { height: 1, marginVertical: 12 },
});
