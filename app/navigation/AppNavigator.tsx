import { DefaultTheme, NavigationContainer, useIsFocused } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { Beneath } from '@/platform/beneath';
import { device } from '@/platform/device';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLogged } from '@/store/account/selectors';
import { barInk } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { beginInteraction } from '@/utils/afterInteractions';
import { settleAll } from '@/utils/settleAll';
import GlobalParts from './GlobalParts';
import { makeScreen } from './makeScreen';
import type { RouteName, RouteParams } from './params';
import { rootNavigation } from './rootNavigation';
import { routes, subjectOf, type Route } from './routes';
import { stage } from './stage';
import { STAGE } from './stageTypes';
import { startState } from './startState';
import { onReady, onRootStateChange, onStart, onUnhandledAction } from './trackRoute';

// No screen is frozen behind others (`enableFreeze`): today's React then tries frozen ones again without end, and a
// phone's processor with it. What should rest asks `useInView`.
const Stack = createNativeStackNavigator<RouteParams>();

// Every screen draws its own ground; the container paints nothing behind it.
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

const rows = (Object.entries(routes) as [RouteName, Route<RouteName>][]).map(([name, route]) => {
  const made = makeScreen(route);
  return { name, route, load: made.load, Screen: made.Screen as ComponentType };
});

const firstRoute = (logged: boolean): RouteName =>
  logged ? 'DoveHomeNavigateScreen' : 'DoveHomeLoginScreen';

/** Brings the code of what the app opens with, so that it is drawn at once; without it the screen itself says so. */
export const loadFirstScreen = (logged: boolean) => {
  const opens = startState()?.routes ?? [{ name: firstRoute(logged) }];
  return settleAll(opens.map((one) => rows.find(({ name }) => name === one.name)?.load()));
};

const plain: NativeStackNavigationOptions = {
  headerShown: false,
  animation: device.os === 'android' ? 'none' : 'default',
};

const Layer = ({ children }: { children: ReactNode }) => (
  <Beneath isScreen isCovered={!useIsFocused()}>
    {children}
  </Beneath>
);

const moving: (() => void)[] = [];
/** What is drawn later waits for the screens to come to rest. */
const transitions = {
  transitionStart: () => void moving.push(beginInteraction()),
  transitionEnd: () => moving.shift()?.(),
};

/** The navigation root: the one stack of all routes, and what lives above every screen. */
export default function AppNavigator() {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const [first] = useState(firstRoute(useLogged()));
  // Another language draws everything anew, and leaves the user where they are.
  const [before] = useState(() => {
    const state = rootNavigation.isReady() ? rootNavigation.getRootState() : startState();
    onStart(state ?? { routes: [{ name: first }] });
    return state;
  });

  useEffect(() => {
    void device.uniqueId().then((id) => {
      if (!id) return;
      GlobalSettings.deviceId = id;
      dispatch(AppActions.updateDeviceId(id));
    });
  }, [dispatch]);

  // The same for all screens: below a sheet an iPhone asks the one behind it.
  const statusBarStyle = useAppSelector(({ websocket }) =>
    device.os === 'ios' ? barInk(colors, websocket.screenTracking?.name) : undefined,
  );
  const above: NativeStackNavigationOptions = {
    presentation: device.os === 'ios' ? 'containedTransparentModal' : 'transparentModal',
    gestureEnabled: false,
    contentStyle: { backgroundColor: colors.background },
  };

  return (
    <NavigationContainer
      ref={rootNavigation}
      theme={theme}
      initialState={before}
      documentTitle={{ enabled: false }}
      onReady={onReady}
      onStateChange={onRootStateChange}
      onUnhandledAction={onUnhandledAction}
    >
      <Stack.Navigator
        initialRouteName={first}
        screenLayout={({ children }) => <Layer>{children}</Layer>}
        screenOptions={{ ...plain, statusBarStyle }}
        screenListeners={transitions}
      >
        {rows.map(({ name, route, Screen }) => (
          <Stack.Screen
            key={name}
            name={name}
            component={Screen}
            getId={({ params }) => subjectOf(name, params)}
            options={route.modal ? { ...above, ...route.options } : route.options}
          />
        ))}
        {stage && <Stack.Screen name={STAGE as RouteName} component={stage} />}
      </Stack.Navigator>
      <GlobalParts warm={rows.filter(({ route }) => route.warm).map(({ load }) => load)} />
    </NavigationContainer>
  );
}
