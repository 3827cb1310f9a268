import { useNavigation } from '@react-navigation/native';
import { Button, ScrollView, View } from 'react-native';
import { launcherIcon } from '@/platform/launcherIcon';
import Header from '@/shared/components/layout/Header';
import { Space, Space10 } from '@/shared/components/layout/Space';
import { AccountActions } from '@/store/account/AccountSlice';
import { useAppDispatch } from '@/store/hooks';
import type { OwnNavigator } from './params';

/** Some of their routes are registered nowhere: those buttons open nothing. */
const spaced = [
  ['Test api', 'TestApiScreen'],
  ['Test luồng', 'TestLogicScreen'],
  ['Test các màn hình', 'TestPageScreen'],
  ['Test các component', 'TestComponentScreen'],
];
const close = [
  ['test change language', 'TestChangeLanguageScreen'],
  ['test change theme', 'TestChangeThemeScreen'],
  ['Bật actionsheet', 'TestActionsheet'],
  ['test chức năng trao quà', 'ActivationEkycgiftBoxScreen'],
];

const changeIcon = (name?: string) =>
  void launcherIcon.change(name).catch((error: unknown) => console.warn('[launcherIcon]', error));

/** The menu of the developer stack. */
export default function TestRootScreen() {
  const navigation = useNavigation<OwnNavigator>();
  const dispatch = useAppDispatch();
  const open = ([title, route]: string[]) => (
    <Button title={title} onPress={() => navigation.navigate(route)} />
  );
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <Header headerText="Màn hình Test" />
      <ScrollView>
        <Space size={100} />
        {spaced.map((row, i) => (
          <View key={row[0]}>
            {i > 0 && <Space10 />}
            {open(row)}
          </View>
        ))}
        {close.map((row) => (
          <View key={row[0]}>{open(row)}</View>
        ))}
        <Button title="Đăng xuất" onPress={() => dispatch(AccountActions.logout())} />
        {['Tet1', 'Tet2', 'Tet3'].map((name) => (
          <Button key={name} title={name} onPress={() => changeIcon(name)} />
        ))}
        <Button title="Reset" onPress={() => changeIcon()} />
      </ScrollView>
    </View>
  );
}
