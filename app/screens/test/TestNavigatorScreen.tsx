import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { TestStackParams } from './params';
import TestComponentScreen from './TestComponentScreen';
import TestFormScreen from './TestFormScreen';
import TestListScreen from './TestListScreen';
import TestRootScreen from './TestRootScreen';

const Stack = createNativeStackNavigator<TestStackParams>();

/** The developer's own screens. */
export default function TestNavigatorScreen() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="TestRootScreen" component={TestRootScreen} />
      <Stack.Screen name="TestComponentScreen" component={TestComponentScreen} />
      <Stack.Screen name="TestFormScreen" component={TestFormScreen} />
      <Stack.Screen name="TestListScreen" component={TestListScreen} />
    </Stack.Navigator>
  );
}
