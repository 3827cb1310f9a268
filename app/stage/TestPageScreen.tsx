import { Button, ScrollView } from 'react-native';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { untyped } from '@/navigation/moves';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Header from '@/shared/components/layout/Header';
import { Space } from '@/shared/components/layout/Space';

const media = (name: string) => `${EndpointConfig.baseUrlChat}/public/media/${name}.png`;
const blindBox = () => ({
  rewards: [2, 20, 20, 20, 20].map((amount) => ({ amount, iconUrl: media('reward') })),
  backgroundImg: media('background'),
});

const to = (route: string, params?: () => object) => () => untyped.navigate(route, params?.());

/** Most of these belong to the classic presentation, whose routes are registered nowhere: they open nothing. */
const pages: [title: string, open: () => void][] = [
  ['Nạp tiền - TopUpScreen', () => NavigatorUtil.gotoTopUp()],
  ['Cài đặt - SettingScreen', () => NavigatorUtil.gotoSetting()],
  ['thông tin tài khoản - AccountScreen', to('AccountScreen')],
  ['thông tin khách hàng - CustomerInfoScreen', to('CustomerInfoScreen')],
  ['thông tin thuê bao - SubscriberInfoScreen', to('SubscriberInfoScreen')],
  ['đặt mật khẩu - SetPasswordScreen', to('SetPasswordScreen')],
  ['chào mừng - WelcomeScreen', to('WelcomeScreen')],
  ['chọn cung - SelectThemeScreen', to('SelectThemeScreen')],
  ['xác nhận SIM - ActivationVerifySimScreen', to('ActivationVerifySimScreen')],
  ['eKYC - ActicationEkycScreen', to('ActivationEkycScreen')],
  ['Chụp CCCD - ActivationCaptureNationalIdScreen', to('ActivationCaptureNationalIdScreen')],
  ['Kết quả chụp CCCD - ActivationEkycResultScreen', to('ActivationEkycResultScreen')],
  ['chụp chân dung - ActivationCaptureSelfieScreen', to('ActivationCaptureSelfieScreen')],
  ['ký hợp đồng - SignContractScreen', to('SignContractScreen')],
  ['xác nhận thông tin - ActivationInformationScreen', to('ActivationInformationScreen')],
  ['Lịch sử nạp tiền - TopUpHistoryScreen', () => NavigatorUtil.gotoTopUpHistory()],
  ['Mở ứng dụng - OnBoardingScreen', to('OnBoardingScreen')],
  ['Danh sách thông báo - NotificationListScreen', to('NotificationListScreen')],
  ['xác minh video call - ActivationVideoCallScreen', to('ActivationVideoCallScreen')],
  ['cuộc gọi video - VideoCallScreen', to('VideoCallScreen')],
  ['Tìm kiếm gói cước - SearchPackageScreen', to('SearchPackageScreen')],
  ['Tìm kiếm dịch vụ - SearchServiceScreen', to('SearchServiceScreen')],
  ['Đăng nhập - HomeLoginScreen', to('HomeLoginScreen')],
  ['Đăng nhập bằng mật khẩu - PassLoginScreen', to('PassLoginScreen')],
  ['Quên mật khẩu - ForgotPasswordScreen', to('ForgotPasswordScreen')],
  ['Đặt mật khẩu - SetPasswordScreen', to('SetPasswordScreen')],
  ['Tạo nhóm mới', to('CreateNewGroup')],
  ['Nhạc của tui', to('MyMusicScreen')],
  ['Nạp tiền', to('DoveTopUpScreen')],
  ['BlindBox', to('BlindBoxScreen', blindBox)],
  ['Qoz Throwback', to('DoveQozThrowbackScreen')],
];

/** Opens screens the way the rest of the app does: with their event and their guards. */
export default function TestPageScreen() {
  return (
    <ScrollView style={{ backgroundColor: 'white' }}>
      <Header headerText="Test các màn hình" />
      <Space size={50} />
      {pages.map(([title, open]) => (
        <Button key={title} title={title} onPress={open} />
      ))}
      <Space size={20} />
    </ScrollView>
  );
}
