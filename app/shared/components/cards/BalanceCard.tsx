import { useState } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrency } from '@/utils/formatCurrency';
import { isValidNumber } from '@/utils/isValidNumber';

interface Props {
  title?: string;
  amount?: number | string;
  /** Whether the amounts are hidden. The caller turns it over. */
  hidden?: boolean;
  onToggleHidePress?: () => void;
  showHiddenIcon?: boolean;
  /** A second balance, with its amount. */
  subtitle?: string;
  subAmount?: number | string;
  /** A further card looks out from under this one. */
  shadow?: boolean;
  onPress?: () => void;
  /** For themes without eyes of their own. */
  visibleIcon?: ImageSourcePropType;
  hiddenIcon?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  amountStyle?: StyleProp<TextStyle>;
  subAmountStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** The soft shadow that lifts the classic white cards. */
export const CARD_SHADOW: ViewStyle = {
  shadowColor: 'rgba(0,0,0,0.06)',
  shadowOffset: { width: 12, height: 12 },
  shadowOpacity: 1,
  shadowRadius: 30,
  elevation: 20,
};

/** A balance with the mascot beside it. */
export default function BalanceCard(props: Props) {
  const {
    title,
    amount,
    hidden = false,
    onToggleHidePress,
    showHiddenIcon = true,
    subtitle,
    subAmount,
  } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const [heights, setHeights] = useState({ card: 0, column: 0 });
  const inert = typeof props.onPress !== 'function';
  const eye = hidden ? (icons.icEye ?? props.hiddenIcon) : (icons.icEyeInactive ?? props.visibleIcon);
  const say = (value: typeof amount) => (hidden ? '******' : formatCurrency(value));
  const titleStyle = [Styles.Text.secondary(themeName), styles.title, props.titleStyle];
  const amountStyle = [Styles.Text.title(themeName), styles.amount];
  return (
    <TouchableOpacity
      accessibilityRole={inert ? undefined : 'button'}
      activeOpacity={1}
      disabled={inert}
      style={[styles.card, CARD_SHADOW, props.style]}
      onLayout={({ nativeEvent: { layout } }) => setHeights((known) => ({ ...known, card: layout.height }))}
      onPress={() => props.onPress?.()}
    >
      {props.shadow && <View style={[styles.next, { backgroundColor: colors.backgroundPrimary }]} />}
      <View style={styles.left}>
        <Text style={titleStyle}>{title}</Text>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[amountStyle, props.amountStyle]}>
            {say(amount)}
          </Text>
          {showHiddenIcon && (
            <PictureButton
              label={hidden ? 'Hiện số dư' : 'Ẩn số dư'}
              icon={eye}
              iconStyle={[styles.icon, props.iconStyle]}
              resizeMode="contain"
              disabled={typeof onToggleHidePress !== 'function'}
              hitSlop={20}
              onPress={() => onToggleHidePress?.()}
            />
          )}
        </View>
        {subtitle && isValidNumber(subAmount) ? (
          <>
            <Text style={[titleStyle, styles.second]}>{subtitle}</Text>
            <Text numberOfLines={1} style={[amountStyle, styles.secondAmount, props.subAmountStyle]}>
              {say(subAmount)}
            </Text>
          </>
        ) : null}
      </View>
      <View
        style={styles.right}
        onLayout={({ nativeEvent: { layout } }) =>
          setHeights((known) => ({ ...known, column: layout.height }))
        }
      >
        <Image source={icons.icArrowRight} resizeMode="contain" style={styles.icon} />
        <View style={[styles.mascotPlace, { bottom: (heights.column - heights.card) / 2 }]}>
          <Image source={icons.icHomeMascot} resizeMode="contain" style={styles.mascot} />
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    height: 154,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 16,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  next: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: -15,
    height: 15,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  left: { flex: 1 },
  title: { fontSize: 14, lineHeight: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 8 },
  amount: { flexShrink: 1, fontSize: 20, lineHeight: 24, textAlign: 'center' },
  icon: { width: 20, height: 20 },
  second: { marginTop: 12 },
  secondAmount: { marginTop: 5, textAlign: 'left' },
  right: { width: 110, height: '100%', alignItems: 'flex-end' },
  mascotPlace: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  mascot: { width: 110, height: 110, maxHeight: 130 },
});
