import { memo, type Ref } from 'react';
import { Image, ImageBackground, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePassport from '@/shared/components/mascot/DovePassport';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import AppText from '@/shared/components/text/AppText';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useMyMoney } from '@/store/dove/balances';
import type { useMyPassport } from '@/store/dove/selectors';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { figureSize } from '@/utils/figureSize';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { CARD, ROOM, SIDE } from '../parts/layout';
import { Pane } from '../parts/Plates';
import { shownBalance, EyeButton, Until } from './Balance';

const TILE = (Const.fullScreenWidth - 54) / 2;
const PASSPORT = (CARD * 123) / 343;
const INK = '#14187E';

interface Props {
  passport: NonNullable<ReturnType<typeof useMyPassport>>;
  /** Until when the main account can be used. */
  until?: string;
  zorbit?: number;
  hidden: boolean;
  onToggle: () => void;
  blockRef: Ref<View>;
}

const openBenefits = () => NavigatorUtil.navigate('PassportBenefitsScreen');
const openVouchers = () => NavigatorUtil.navigate('DoveVoucherScreen');

/** The subscriber's passport over what they can spend. */
function PassportBlock({ passport, until, zorbit, hidden, onToggle, blockRef }: Props) {
  const { images, icons } = useAppTheme();
  const phone = useMyPhoneNumber();
  const balance = shownBalance(useMyMoney(), hidden);
  return (
    <View ref={blockRef} collapsable={false} style={styles.block}>
      <DovePassport
        passportTitle={passport.name}
        subTitle={formatPhoneNumber(padStartPhoneNumber(phone))}
        isPremium={passport.type === 'PREMIUM'}
        width={CARD}
        onPress={openBenefits}
      />
      <View style={styles.row}>
        <ImageBackground source={images.imgDoveMainBalanceBg} style={styles.tile}>
          <View style={styles.head}>
            <AppText kind="primaryS12" color={INK}>
              Tài khoản chính
            </AppText>
            <EyeButton hidden={hidden} color={INK} onPress={onToggle} />
          </View>
          <AppText
            kind="titleS20"
            color={INK}
            numberOfLines={1}
            adjustsFontSizeToFit
            aria-label={hidden ? 'Số dư đang ẩn' : undefined}
            style={{ fontSize: figureSize(balance, TILE - 24, 20) }}
          >
            {balance}
          </AppText>
          <View style={styles.foot}>
            <Until small={TILE < 140} date={until} color={INK} />
          </View>
        </ImageBackground>
        <ImageBackground source={images.imgDoveMainZorbitBg} style={styles.tile}>
          <Image source={images.imgDoveVoucherZorbitBadge} resizeMode="contain" style={styles.badge} />
          <AppText kind="primaryS12" color={INK} style={styles.zorbitTitle}>
            Zorbit
          </AppText>
          <View style={styles.amount}>
            <Image source={icons.icZorbit} style={styles.zorbit} />
            <AppText kind="titleS20" color={INK}>
              {zorbit === undefined ? UNKNOWN : formatCurrencyK(zorbit)}
            </AppText>
          </View>
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={8}
            style={styles.exchange}
            onPress={openVouchers}
          >
            <AppText kind="titleS14" color="primaryShadow" style={styles.exchangeText}>
              Đổi voucher
            </AppText>
            <Image source={icons.icArrowRight} style={styles.arrow} />
          </TouchableOpacity>
        </ImageBackground>
      </View>
    </View>
  );
}

export default memo(PassportBlock);

/** Holds the block's place until the server has said whether there is a passport. */
export function PassportAwaited({ again }: { again?: () => void }) {
  return (
    <View style={[styles.block, styles.awaited]}>
      {again ? (
        <NotLoaded what="hộ chiếu của bạn" again={again} />
      ) : (
        <View accessibilityRole="progressbar" accessibilityLabel="Đang tải" style={styles.panes}>
          <Pane width={CARD} height={PASSPORT} />
          <View style={styles.row}>
            <Pane width={TILE} height={TILE / 1.4} />
            <Pane width={TILE} height={TILE / 1.4} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: SIDE, gap: ROOM },
  awaited: { height: PASSPORT + ROOM + TILE / 1.4, justifyContent: 'center' },
  panes: { gap: ROOM },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: { width: TILE, height: TILE / 1.4, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 4 },
  foot: { marginTop: 'auto', marginBottom: 4 },
  badge: { position: 'absolute', top: 2, right: 8, width: TILE * 0.32, height: TILE * 0.24 },
  zorbitTitle: { lineHeight: 20 },
  // On narrow phones the tile is just high enough for its three lines.
  amount: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 26 },
  zorbit: { width: 22, height: 22 },
  exchange: {
    height: 28,
    marginTop: 'auto',
    marginBottom: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: '#F59CD9',
    backgroundColor: '#FFFFFF',
    ...hardEdge('#F59CD9', 2),
  },
  exchangeText: { fontSize: 13 },
  arrow: { width: 14, height: 14, tintColor: '#B61A78' },
});
