import { Fragment, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { LogBox, Pressable, Text, TextInput, TouchableOpacity } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Const } from '@/constants/Const';
import { settings } from '@/constants/settings';
import { i18nConfig } from '@/i18n/i18n';
import DebugOverlay from '@/listeners/debug/DebugOverlay';
import AppNavigator, { loadFirstScreen } from '@/navigation/AppNavigator';
import { ScreenFailed } from '@/navigation/ScreenStates';
import TouchWatch from '@/navigation/TouchWatch';
import { display } from '@/platform/display';
import { loadFonts } from '@/platform/fonts';
import { screen } from '@/platform/screen';
import { touchArea } from '@/platform/touchArea';
import { recorder } from '@/services/recorder/recorder';
import Boundary from '@/shared/components/layout/Boundary';
import { useLogged } from '@/store/account/selectors';
import { heal } from '@/store/persistence/rehydrate';
import { persistor, store } from '@/store/store';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import '@/utils/appLogger';
import { setDefaultProps } from '@/utils/defaultProps';
import { elapsed } from '@/utils/elapsed';
import StatusBarComponent from './StatusBarComponent';
import { steer } from './steer';

declare global {
  /** When the app's code had loaded, in measured time; the splash screen's end is measured from it. */
  var APP_START_TIME: number;
}

globalThis.APP_START_TIME = elapsed();
recorder.start();

setDefaultProps(TextInput, { allowFontScaling: false, underlineColorAndroid: 'transparent' });
setDefaultProps(Text, { allowFontScaling: false });
setDefaultProps(TouchableOpacity, (given) => ({
  activeOpacity: Const.defaultActiveOpacity,
  delayPressIn: 1,
  ...touchArea(given),
}));
setDefaultProps(Pressable, touchArea);
LogBox.ignoreAllLogs();

if (settings.secure) {
  const silence = () => {};
  console.log = silence;
  console.warn = silence;
  console.error = silence;
} else {
  // A build that talks to the local back end is a developer's: scripts may look at it and steer it.
  Object.assign(globalThis, { velkor: steer });
}

/** Draws nothing until the stored state has been read, so that no screen shows a state that isn't the user's. */
function PersistGate({ children }: { children: ReactNode }) {
  return useSyncExternalStore(persistor.subscribe, persistor.isRestored) ? children : null;
}

const fonts = loadFonts();

/** Work whose end is drawn at once, together with the effects of what it was awaited for: they'd wait for a frame. */
const watch = (work: Promise<unknown>) => {
  let isDone = false;
  return {
    isDone: () => isDone,
    subscribe(tell: () => void) {
      void work.then(() => {
        isDone = true;
        tell();
      });
      return () => {};
    },
  };
};

/** Texts that were drawn before their face had loaded would keep the phone's own. The first screen comes whole. */
function FirstGate({ children }: { children: ReactNode }) {
  const logged = useLogged();
  const [first] = useState(() => watch(Promise.all([fonts, loadFirstScreen(logged)])));
  return useSyncExternalStore(first.subscribe, first.isDone) ? children : null;
}

/** Texts are read while a screen draws, so another language draws everything anew. */
function LanguageGate({ children }: { children: ReactNode }) {
  useState(() => i18nConfig.changeLanguage(store.getState().app.language));
  return (
    <Fragment key={useSyncExternalStore(i18nConfig.onChange, () => i18nConfig.language)}>{children}</Fragment>
  );
}

/** Only what is stored can break the whole app, so it goes before the next try. */
const startAgain = (retry: () => void) => () => {
  store.dispatch(heal());
  retry();
};

export default function App() {
  useEffect(() => {
    const release = screen.keepAwake();
    screen.lock('portrait');
    return release;
  }, []);

  return (
    <SafeAreaProvider initialMetrics={display.metrics}>
      <Provider store={store}>
        <Boundary instead={(retry) => <ScreenFailed onRetry={startAgain(retry)} />}>
          <PersistGate>
            <FirstGate>
              <LanguageGate>
                <ThemeContextProvider>
                  <StatusBarComponent />
                  <DebugOverlay />
                  <TouchWatch>
                    <AppNavigator />
                  </TouchWatch>
                </ThemeContextProvider>
              </LanguageGate>
            </FirstGate>
          </PersistGate>
        </Boundary>
      </Provider>
    </SafeAreaProvider>
  );
}
