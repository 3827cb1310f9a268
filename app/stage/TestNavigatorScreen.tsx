import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { TestStackParams } from './params';
import TestComponentScreen from './TestComponentScreen';
import TestLogicScreen from './TestLogicScreen';
import TestMultipleSvgScreen from './TestMultipleSvgScreen';
import TestPageScreen from './TestPageScreen';
import TestRootScreen from './TestRootScreen';

const Stack = createNativeStackNavigator<TestStackParams>();

/** The developer's own screens. */
export default function TestNavigatorScreen() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="TestRootScreen" component={TestRootScreen} />
      <Stack.Screen name="TestPageScreen" component={TestPageScreen} />
      <Stack.Screen name="TestLogicScreen" component={TestLogicScreen} />
      <Stack.Screen name="TestComponentScreen" component={TestComponentScreen} />
      <Stack.Screen name="TestMultipleSvgScreen" component={TestMultipleSvgScreen} />
    </Stack.Navigator>
  );
}
