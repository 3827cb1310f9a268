import { ImageBackground, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import DoveCoinStatButton from '@/shared/components/buttons/DoveCoinStatButton';
import AppText from '@/shared/components/text/AppText';
import { useMyZorbit } from '@/store/dove/balances';
import { useListingVoucherZorbitBg, usePakoZorbitVoucher } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';

const WIDTH = (Const.fullScreenWidth - 72) / 2;
const HEIGHT = (WIDTH * 30) / 140;

/** What the user can spend here, and the way to where it came from. */
export default function ZorbitCard() {
  const { colors, icons, images } = useAppTheme();
  const ground = useListingVoucherZorbitBg();
  const pako = usePakoZorbitVoucher();
  const amount = balanceText(useMyZorbit(), true);
  return (
    <View style={styles.place}>
      <View style={[styles.card, { backgroundColor: colors.tabIconActiveBg }]}>
        <CachedImage source={ground} contentFit="cover" style={styles.ground} />
        <AppText kind="titleS20" color="#FFFFFF">
          Zorbit
        </AppText>
        <ImageBackground source={images.img_coin_holder_bg} resizeMode="contain" style={styles.holder}>
          <DoveCoinStatButton
            accessibilityLabel={`Zorbit: ${amount}`}
            title={amount}
            styleTextTitle={{ color: colors.coinStatMoneyTitle }}
            iconLeft={icons.icZorbit}
            imageLeftStyle={styles.icon}
            style={styles.fill}
            onPress={() => NavigatorUtil.navigate('DoveCoinHistoryScreen', { tab: 'Zorbit' })}
          />
        </ImageBackground>
      </View>
      <CachedImage source={pako} contentFit="contain" style={styles.pako} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { aspectRatio: 350 / 128 },
  card: { flex: 1, justifyContent: 'center', gap: 12, paddingLeft: 20, borderRadius: 20, overflow: 'hidden' },
  ground: { position: 'absolute', inset: 0, width: '100%', height: '100%' },
  holder: { width: WIDTH, height: HEIGHT, marginLeft: 8 },
  fill: { width: '100%', height: '100%' },
  icon: { width: HEIGHT + 4, height: HEIGHT + 4, left: -HEIGHT / 2 + 4 },
  pako: { position: 'absolute', right: 0, bottom: -10, width: 108, height: 152, pointerEvents: 'none' },
});
