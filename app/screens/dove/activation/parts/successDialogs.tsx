import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import type { DialogOption } from '@/shared/components/dialog/types';
import AppText from '@/shared/components/text/AppText';
import { withDefaults } from '@/store/app/readConfig';
import { store } from '@/store/store';
import { BaseIcons } from '@/theme/BaseIcons';
import { Colors } from '@/theme/Colors';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { goHome } from './goHome';

const config = () => withDefaults(store.getState().app.config);
const home: DialogOption = { title: t('Home'), type: 'default', onPress: goHome };

function succeed(news: string, more: (string | React.ReactElement)[], options: DialogOption[]) {
  showDoveConfirmDialog({
    title: 'Yay! Thành công',
    titleStyle: { color: Colors.primary() },
    dismissable: false,
    message: (
      <View style={styles.column}>
        <Image source={BaseIcons.icMascotSuccess} />
        <AppText kind="titleS16" center style={styles.news}>
          {news}
        </AppText>
        {more.map((part, i) =>
          typeof part === 'string' ? (
            <AppText key={i} kind="secondaryS14" center style={styles.text}>
              {part}
            </AppText>
          ) : (
            part
          ),
        )}
      </View>
    ),
    options,
  });
}

/** The SIM's papers are with the operator. */
export const tellRegistered = (phone: string) =>
  succeed(
    `Gửi thông tin hoà mạng thành công cho thuê bao ${formatPhoneNumber(padStartPhoneNumber(phone))}`,
    [
      `Kết quả sẽ được thông báo đến bạn trong vòng 24 giờ tới. Mọi thắc mắc vui lòng liên hệ hotline CSKH ${String(config().ospHotline)} để được hỗ trợ.`,
      <View key="note" style={styles.note}>
        <AppText kind="primaryH20">
          🔥 Lưu ý: Theo quy định của cơ quan quản lý nhà nước, bạn sẽ nhận được cuộc gọi xác minh thông tin
          trong vòng 07 ngày kể từ thời điểm kích hoạt thuê bao thành công. Nếu bỏ lỡ cuộc gọi này, thuê bao
          có thể bị chặn chiều gọi đi! Bạn đừng bỏ lỡ nha! 🤙
        </AppText>
      </View>,
    ],
    [home],
  );

const CARE = 'Mọi thắc mắc vui lòng liên hệ hotline CSKH và Fanpage Velkor để được hỗ trợ.';
const myGifts = (screen: 'DoveMyGiftsScreen' | 'CommunityMyGiftsScreen'): DialogOption => ({
  title: 'Voucher của tui',
  type: 'cancel',
  onPress: () => NavigatorUtil.navigate(screen),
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

/** The gift comes by post. */
export function tellGiftOnItsWay() {
  const { urboxPhyHotline1, urboxPhyHotline2 } = config();
  const hotline = (number: unknown) => (
    <AppText selectable kind="titleS14" color="primaryShadow">
      {String(number)}
    </AppText>
  );
  succeed(
    'VELKOR sẽ liên hệ chuyển quà cho bạn sớm thui!',
    [
      <AppText key="hotlines" kind="secondaryS14" center style={styles.text}>
        Velkor sẽ liên hệ thông qua hotline {hotline(urboxPhyHotline1)} hoặc {hotline(urboxPhyHotline2)} để
        giao quà tới bạn qua Bưu điện trong tối đa 45 ngày kể từ ngày kết thúc chương trình. Vui lòng để ý
        điện thoại để không bỏ lỡ phần quà nhé!
      </AppText>,
      CARE,
    ],
    [home, myGifts('DoveMyGiftsScreen')],
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 10 },
  news: { lineHeight: 24 },
  text: { lineHeight: 20 },
  note: { padding: 12, borderRadius: 12, backgroundColor: '#FFE4E6' },
});
