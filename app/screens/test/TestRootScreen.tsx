import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Button, View } from 'react-native';
import Header from '@/shared/components/layout/Header';
import { Space } from '@/shared/components/layout/Space';
import type { TestStackParams } from './params';

/** The menu of the developer stack. */
export default function TestRootScreen({
  navigation,
}: NativeStackScreenProps<TestStackParams, 'TestRootScreen'>) {
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <Header headerText="Màn hình Test" />
      <Space size={100} />
      <Button title="Test các component" onPress={() => navigation.navigate('TestComponentScreen')} />
      <Space size={20} />
      <Button title="Test danh sách" onPress={() => navigation.navigate('TestListScreen')} />
      <Space size={20} />
      <Button title="Màn hình mẫu" onPress={() => navigation.navigate('TestFormScreen')} />
    </View>
  );
}
