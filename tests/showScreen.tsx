import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import DialogHosts from '@/shared/components/dialog/DialogHosts';
import GlobalIndicatorComponent from '@/shared/components/loading/GlobalIndicatorComponent';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';

const Stack = createNativeStackNavigator();
// The stack measures itself.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** Draws a screen as the app does, with the dialogs and the busy indicator over it. */
export const showScreen = (Screen: ComponentType<never>) =>
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Provider store={store}>
        <ThemeContextProvider>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Screen" component={Screen as ComponentType} />
            </Stack.Navigator>
          </NavigationContainer>
          <DialogHosts />
          <GlobalIndicatorComponent />
        </ThemeContextProvider>
      </Provider>
    </SafeAreaInsetsContext>,
  );
