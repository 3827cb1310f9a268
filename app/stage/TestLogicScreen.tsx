import { useNavigation } from '@react-navigation/native';
import { Button, ScrollView } from 'react-native';
import { settings } from '@/constants/settings';
import Header from '@/shared/components/layout/Header';
import type { OwnNavigator } from './params';

const bienBan = `http${settings.secure ? 's' : ''}://${settings.contentHost}/api/v2/public/html/BB-Ipad.html`;

const flows: [title: string, route: string, params?: object][] = [
  ['[DOVE]Test luồng Onboarding', 'DoveOnboardingScreen'],
  ['[DOVE]Test luồng đăng nhập', 'DoveHomeLoginScreen'],
  ['[DOVE]Test luồng Welcome User Sau Khi Dang Nhap', 'DoveWelcomeUserScreen'],
  ['Test ', 'ContractDetailVerifyScreen', { bienBan }],
];

/** Starts the flows of the login. */
export default function TestLogicScreen() {
  const navigation = useNavigation<OwnNavigator>();
  return (
    <ScrollView style={{ backgroundColor: 'white' }}>
      <Header headerText="Test luồng" />
      {flows.map(([title, route, params]) => (
        <Button key={title} title={title} onPress={() => navigation.navigate(route, params)} />
      ))}
    </ScrollView>
  );
}
