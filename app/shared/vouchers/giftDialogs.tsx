import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { appBridge } from '@/services/appBridge';
import { succeed } from '@/shared/components/dialog/succeed';
import type { DialogOption } from '@/shared/components/dialog/types';
import AppText from '@/shared/components/text/AppText';
import { goHome } from '@/shared/goHome';
import { withDefaults } from '@/store/app/readConfig';
import { store } from '@/store/store';
import ByPost, { CarrierNumber } from './ByPost';

const config = () => withDefaults(store.getState().app.config);
const home: DialogOption = { title: t('Home'), type: 'default', onPress: goHome };

const CARE = 'Mọi thắc mắc vui lòng liên hệ hotline CSKH và Fanpage Velkor để được hỗ trợ.';
const myGifts = (screen: 'DoveMyGiftsScreen' | 'CommunityMyGiftsScreen'): DialogOption => ({
  title: 'Voucher của tui',
  type: 'cancel',
  onPress: () => appBridge.NavigatorUtil?.navigate(screen),
});

/** The gift's code comes later, and the gift waits in a shop. */
export const tellGiftConfirmed = () =>
  succeed(
    `Hãy đợi ${String(config().timeVerifyGiftBox)} để VELKOR chuyển mã nhận quà tặng về Voucher của bạn nhé!`,
    [
      'Sau khi nhận mã, bạn có thể ra cửa hàng FPT Shop bất kì trên toàn quốc để đổi quà. Bạn nhớ lưu ý mang theo CCCD, SIM & Tài khoản Velkor trúng thưởng để xác minh nha.',
      CARE,
    ],
    [home, myGifts('CommunityMyGiftsScreen')],
  );

/** Something else has been typed since, but an earlier try had been taken. */
const sentEarlier = (lines: string[] | undefined) =>
  lines
    ? [
        `Lần xác nhận trước đã thành công, nên quà sẽ được gửi theo thông tin ${lines.length ? 'này:' : 'của lần đó.'}`,
        <AppText key="earlier" kind="titleS14" center style={styles.text}>
          {lines.join('\n')}
        </AppText>,
        'Thông tin bạn vừa đổi chưa được ghi nhận. Nếu cần đổi, bạn gọi hotline bên dưới nhé!',
      ]
    : [];

/** The gift comes by post. `earlier`: where to, if that isn't what the form says now. */
export const tellGiftOnItsWay = (earlier?: string[]) =>
  succeed(
    'VELKOR sẽ liên hệ chuyển quà cho bạn sớm thui!',
    [...sentEarlier(earlier), <ByPost key="post" kind="secondaryS14" style={styles.text} />, CARE],
    [home, myGifts('DoveMyGiftsScreen')],
  );

/** A set comes by post to whoever its winner has named. */
export const tellSetOnItsWay = (earlier?: string[]) =>
  succeed(
    'VELKOR sẽ liên hệ chuyển quà cho bạn sớm thui!',
    [
      ...sentEarlier(earlier),
      ...[config().urboxPhyHotline2].filter(Boolean).map((number) => (
        <AppText key="hotline" kind="secondaryS14" center style={styles.text}>
          Hotline hỗ trợ E-Voucher quà tặng Velkor Special Gift Set <CarrierNumber number={number} />
        </AppText>
      )),
    ],
    [home, myGifts('CommunityMyGiftsScreen')],
  );

const styles = StyleSheet.create({ text: { lineHeight: 20 } });
