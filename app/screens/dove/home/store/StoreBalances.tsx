import { ImageBackground, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveCoinStatButton from '@/shared/components/buttons/DoveCoinStatButton';
import { useVelkorUser } from '@/store/account/selectors';
import { useMyMoney, useMyZorbit } from '@/store/dove/balances';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';

const GAP = 24;
const WIDTH = (Const.fullScreenWidth - 3 * GAP) / 2;
const HEIGHT = (WIDTH * 30) / 140;
const ICON = HEIGHT + 2;

interface Props {
  name: string;
  amount: string;
  icon: ImageSourcePropType;
  onPress: () => void;
}

function Balance({ name, amount, icon, onPress }: Props) {
  const { images, colors } = useAppTheme();
  return (
    <ImageBackground source={images.img_coin_holder_bg} resizeMode="contain" style={styles.holder}>
      <DoveCoinStatButton
        accessibilityLabel={`${name}: ${amount}`}
        title={amount}
        styleTextTitle={{ color: colors.coinStatMoneyTitle }}
        iconLeft={icon}
        imageLeftStyle={styles.icon}
        style={styles.fill}
        onPress={onPress}
      />
    </ImageBackground>
  );
}

/** What the user can pay with. Each balance leads to where it grows. */
export default function StoreBalances() {
  const { icons } = useAppTheme();
  const isSubscriber = useVelkorUser();
  const money = useMyMoney();
  const zorbit = useMyZorbit();
  return (
    <View style={styles.row}>
      {isSubscriber && (
        <Balance
          name="Tài khoản chính"
          amount={balanceText(money)}
          icon={icons.icCash}
          onPress={() => NavigatorUtil.topUpOwn()}
        />
      )}
      <Balance
        name="Zorbit"
        amount={balanceText(zorbit, true)}
        icon={icons.icZorbit}
        onPress={() => NavigatorUtil.navigate('DoveCoinHistoryScreen', { tab: 'Zorbit' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, marginHorizontal: GAP },
  holder: { width: WIDTH, height: HEIGHT },
  fill: { width: '100%', height: '100%' },
  // It stands out at the left.
  icon: { width: ICON, height: ICON, left: 8 - HEIGHT / 2 },
});
