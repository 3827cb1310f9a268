import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { succeed } from '@/shared/components/dialog/succeed';
import AppText from '@/shared/components/text/AppText';
import { goHome } from '@/shared/goHome';
import { withDefaults } from '@/store/app/readConfig';
import { store } from '@/store/store';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { withNumber } from '@/utils/withNumber';

const config = () => withDefaults(store.getState().app.config);
/** The SIM's papers are with the operator. */
export const tellRegistered = (phone: string) =>
  succeed(
    `Gửi thông tin hoà mạng thành công cho thuê bao ${formatPhoneNumber(padStartPhoneNumber(phone))}`,
    [
      `Kết quả sẽ được thông báo đến bạn trong vòng 24 giờ tới. Mọi thắc mắc vui lòng liên hệ ${withNumber('hotline CSKH', config().ospHotline)} để được hỗ trợ.`,
      <View key="note" style={styles.note}>
        <AppText kind="primaryH20">
          🔥 Lưu ý: Theo quy định của cơ quan quản lý nhà nước, bạn sẽ nhận được cuộc gọi xác minh thông tin
          trong vòng 07 ngày kể từ thời điểm kích hoạt thuê bao thành công. Nếu bỏ lỡ cuộc gọi này, thuê bao
          có thể bị chặn chiều gọi đi! Bạn đừng bỏ lỡ nha! 🤙
        </AppText>
      </View>,
    ],
    [{ title: t('Home'), type: 'default', onPress: goHome }],
  );

const styles = StyleSheet.create({
  note: { padding: 12, borderRadius: 12, backgroundColor: '#FFE4E6' },
});
