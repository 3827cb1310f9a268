import { Button, ScrollView, StyleSheet, Text } from 'react-native';
import { t } from '@/i18n/i18n';
import { Api } from '@/services/api/Api';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post } from '@/services/api/send';
import { showResponseDialog } from '@/shared/components/dialog/classicDialogs';
import Header from '@/shared/components/layout/Header';
import { Space30 } from '@/shared/components/layout/Space';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

/** Whom these buttons ask the server about. Such a login stands in a developer's own build alone, or in the page. */
type Account = Partial<Record<'phone' | 'code' | 'password' | 'userId' | 'refreshKey', string>>;
const served = (globalThis as { VELKOR_SETTINGS?: { testAccount?: Account } }).VELKOR_SETTINGS?.testAccount;
const account =
  served ?? ((__DEV__ ? JSON.parse(process.env.EXPO_PUBLIC_TEST_ACCOUNT || '{}') : {}) as Account);
const { phone = '', code = '', password = '', userId = '', refreshKey = '' } = account;
const SERVICE = 'VK_MCA';
const PACKAGE = 'VK90';

/** Without a session's headers: nobody else changes a social account this way. */
const updateInfoGAF = (username: string, nickname: string, fullname: number, number: string) =>
  post(`${EndpointConfig.baseUrlChat}/api/v1/user/update`, { username, nickname, fullname, phone: number });

type Calls = [title: string, call: () => unknown][];

const sections: [title: string, calls: Calls][] = [
  [
    'Auth',
    [
      ['Lấy otp đăng nhập', () => Api.auth.getLoginOtp(phone)],
      ['Lấy otp', () => Api.auth.getOtp(phone)],
      ['Đăng nhập với otp', () => Api.auth.loginWithOtp(phone, code)],
      ['Đăng xuất', () => Api.auth.logout()],
      ['lấy lại token', () => Api.auth.refreshToken(userId, refreshKey)],
      ['Đặt mậu khẩu', () => Api.auth.loginPassword(phone, password)],
      ['Đổi mật khẩu', () => Api.auth.changePassword(password, code)],
    ],
  ],
  [
    'Service',
    [
      ['Lấy d/s service', () => Api.service.getServiceList()],
      ['Chi tiết service', () => Api.service.getServiceDetail(981)],
      ['Đăng ký service', () => Api.service.registerService(101)],
      ['Hủy service', () => Api.service.cancelService(SERVICE)],
    ],
  ],
  [
    'Package',
    [
      ['Lấy d/s package', () => Api.package.getPackageList()],
      ['Chi tiết package', () => Api.package.getPackageDetail(7)],
      ['Đăng ký package', () => Api.package.registerPackage(PACKAGE)],
      ['Hủy package', () => Api.package.cancelPackage(PACKAGE)],
      ['Lấy thông tin package và data', () => Api.package.getPackageData(PACKAGE)],
    ],
  ],
  [
    'API COMMON',
    [
      ['Lấy danh sách Tỉnh / Huyện', () => Api.common.getAddressList()],
      ['Lấy danh sách ngân hàng', () => Api.common.getBankList()],
    ],
  ],
  ['CHON SO', []],
];

const showDialog = () =>
  showResponseDialog({
    type: 'success',
    title: t('congratulation'),
    messageText: t('success_topup_card', { cardValue: 5000 }),
  });

/** Sends single requests. What comes back is only what the reply chain shows. */
export default function TestApiScreen() {
  const themeName = useThemeName();
  return (
    <ScrollView style={styles.ground}>
      <Header headerText="Test api" />
      <Button title="test api" onPress={showDialog} />
      {sections.flatMap(([title, calls]) => [
        <Text key={title} style={[Styles.Text.title(themeName), styles.title]}>
          {title}
        </Text>,
        ...calls.map(([name, call]) => (
          <Button key={title + name} title={name} onPress={() => void call()} />
        )),
      ])}
      <Space30 />
      <Text>update GAF</Text>
      <Button
        title="Update user info"
        onPress={() => void updateInfoGAF('test2', 'abcde', 1364, 'FACWBOOK')}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: 'white' },
  title: { backgroundColor: 'red' },
});
