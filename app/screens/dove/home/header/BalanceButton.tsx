import type { Ref } from 'react';
import { Animated, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import DoveCoinStatButton from '@/shared/components/buttons/DoveCoinStatButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { balanceText } from '@/utils/balanceText';
import { formatCurrency } from '@/utils/formatCurrency';
import type { Counter } from './useCounter';

interface Props {
  counter: Counter;
  width: number;
  height: number;
  icon: ImageSourcePropType;
  name: string;
  shadowColor: string;
  titleColor: string;
  diffColor: string;
  holderRef: Ref<View>;
  onPress: () => void;
}

/** One balance of the header, with the label that tells its last change. */
export default function BalanceButton(props: Props) {
  const { counter, width, height, icon } = props;
  const { images } = useAppTheme();
  const themeName = useThemeName();
  const amount = balanceText(counter.shown, true);
  const side = height + 2;
  return (
    <View ref={props.holderRef} collapsable={false}>
      <DovePrimaryButton
        accessibilityLabel={`${props.name}: ${amount}`}
        width={width}
        height={height}
        borderRadius={0}
        bgColor="transparent"
        gradient={null}
        showInsetShadow={false}
        shadowColor={props.shadowColor}
        banner={images.img_coin_holder_bg}
        layer1Style={styles.visible}
        onPress={props.onPress}
      >
        <DoveCoinStatButton
          title={amount}
          styleTextTitle={{ color: props.titleColor }}
          iconLeft={icon}
          imageLeftStyle={{ width: side, height: side, left: 8 - height / 2 }}
          style={styles.fill}
        />
      </DovePrimaryButton>
      <Animated.View
        aria-hidden
        pointerEvents="none"
        style={[
          styles.diff,
          {
            opacity: counter.label,
            transform: [
              { translateY: counter.label.interpolate({ inputRange: [0, 1], outputRange: [0, height] }) },
            ],
          },
        ]}
      >
        <Animated.Text style={[Styles.Text.titleS14(themeName), { color: props.diffColor }]}>
          {counter.diff > 0 ? '+' : '-'}
          {formatCurrency(counter.diff, true)}
        </Animated.Text>
        <Image source={icon} style={styles.icon} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The currency's icon stands out at the left.
  visible: { overflow: 'visible' },
  fill: { width: '100%', height: '100%' },
  diff: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  icon: { width: 20, height: 20 },
});
