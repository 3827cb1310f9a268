/*
 * Lays out one account as a row, with title and date on the left and the balance on the right. The
 * component keeps no state of its own: `hiddenBalance` comes in from the caller, and a press on
 * the eye goes back out through `onToggleHidden`. The text, the eye's icon and its label all
 * follow that one flag, so they can't disagree.
 */
import { Image, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrency } from '@/utils/formatCurrency';
import { Row } from '@/shared/components/rows/Row';

interface Props {
  title?: string;
  textDate?: string;
  /** In đồng. */
  balance?: number | string;
  /** The caller turns it over. */
  hiddenBalance?: boolean;
  /**
   * Without it there is no eye, though `hiddenBalance` still masks the amount.
   */
  showHideBalanceToggle?: boolean;
  onToggleHidden?: () => void;
  /** Of the amount and the eye. */
  tintColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * The style props for texts come last in their arrays, so a colour in `styleBalance` wins over
   * `tintColor`.
   */
  styleTitle?: StyleProp<TextStyle>;
  styleTextDate?: StyleProp<TextStyle>;
  styleBalance?: StyleProp<TextStyle>;
}

/** An account and its balance, which may be hidden from people nearby. */
export default function DoveCardAccount(props: Props) {
  const { hiddenBalance = false, tintColor } = props;
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  // The mask is six asterisks whatever the balance, so its length gives nothing away. The label
  // names what a press will do: while hidden it reads "Hiện số dư" (show balance) and the icon is
  // the open eye.
  return (
    <Row onPress={props.onPress} style={props.style}>
      <View style={styles.left}>
        <Text style={[Styles.Text.primary(themeName), props.styleTitle]}>{props.title}</Text>
        <View style={styles.date}>
          <Image source={icons.icClock} resizeMode="contain" style={styles.clock} />
          <Text style={[Styles.Text.secondaryS14(themeName), props.styleTextDate]}>{props.textDate}</Text>
        </View>
      </View>
      <View style={styles.right}>
        <Text
          style={[
            Styles.Text.titleS18(themeName),
            tintColor ? { color: tintColor } : null,
            props.styleBalance,
          ]}
        >
          {hiddenBalance ? '******' : formatCurrency(props.balance)}
        </Text>
        {props.showHideBalanceToggle && (
          <PictureButton
            label={hiddenBalance ? 'Hiện số dư' : 'Ẩn số dư'}
            icon={hiddenBalance ? icons.icEye : icons.icEyeOff}
            iconStyle={[styles.eye, { tintColor }]}
            resizeMode="contain"
            hitSlop={7}
            onPress={() => props.onToggleHidden?.()}
          />
        )}
      </View>
    </Row>
  );
}

/**
 * The right part takes the remaining width and pushes its content to the end, while the left part
 * may shrink for a long title. The eye is 30 points, and with a `hitSlop` of 7 on each side that
 * comes to 44.
 */
const styles = StyleSheet.create({
  left: { flexShrink: 1 },
  date: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
  clock: { width: 16, height: 16 },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  eye: { width: 30, height: 30 },
});
