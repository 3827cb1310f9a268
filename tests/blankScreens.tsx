import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react';
import { rootNavigation } from '@/navigation/rootNavigation';
import { subjectOf } from '@/navigation/routes';

// The stack measures itself.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
// A move waits for the next frame.
globalThis.requestAnimationFrame = (go) => (go(0), 0);

const Stack = createNativeStackNavigator();
const Blank = () => null;

/** The app's own stack with nothing on its screens: how routes find, cover and leave each other. */
export const showBlankScreens = (names: readonly string[]) =>
  render(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={Blank}
            getId={({ params }) => subjectOf(name, params)}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
