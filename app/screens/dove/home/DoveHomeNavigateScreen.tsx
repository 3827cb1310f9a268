import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo, useCallback, useRef, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { Beneath } from '@/platform/beneath';
import { GestureRoot } from '@/platform/gestureRoot';
import { detachTabs, tabSlide, turnTo } from '@/platform/tabSlide';
import { loadPlayer } from '@/shared/components/mascot/DovePako';
import LazyRing from '@/shared/components/progress/LazyRing';
import ScreenName from '@/shared/components/text/ScreenName';
import { useInReview, useNct } from '@/store/app/selectors';
import DockedMusic from './music/DockedMusic';
import type { HomeTabs } from './params';
import ShellTabBar from './shell/ShellTabBar';
import { tabScreen } from './shell/tabScreen';
import { tabsOf, type Tab } from './shell/tabs';
import TourOverlay from './shell/TourOverlay';
import { useLaunchNotification } from './shell/useLaunchNotification';
import { useShownStep, useTabTargets, useTour, useTourRecord } from './shell/useTour';

// The heavy parts of the home tab travel while the rest of it is drawn, or while the login is idle.
void loadPlayer();
void LazyRing.load();

const Tabs = createBottomTabNavigator<HomeTabs>();

const screens = new Map<string, ComponentType>();
for (const tab of [...tabsOf(false, false), ...tabsOf(true, true)]) {
  if (!screens.has(tab.name)) screens.set(tab.name, tabScreen(tab));
}

/** Tabs whose place a step of the tour draws itself. */
const HIDDEN: Record<string, string> = { Step_7: 'DovePassportScreen', Step_8: 'DoveStoreScreen' };

interface ScenesProps {
  tabs: Tab[];
  onFocus: (name: string) => void;
}

/** Apart from the shell, whose own changes must not draw every tab anew. */
const TabScenes = memo(({ tabs, onFocus }: ScenesProps) => (
  <Tabs.Navigator
    initialRouteName="DoveHomeScreen"
    backBehavior="initialRoute"
    detachInactiveScreens={detachTabs}
    tabBar={() => null}
    screenOptions={{ headerShown: false, lazy: true, ...tabSlide }}
    screenListeners={({ route }) => ({ focus: () => onFocus(route.name) })}
  >
    {tabs.map(({ name }) => (
      <Tabs.Screen key={name} name={name} component={screens.get(name)!} />
    ))}
  </Tabs.Navigator>
));

/** Where logged-in users live: the tabs, their floating bar and the guided tour over them. */
export default function DoveHomeNavigateScreen({ route }: ScreenProps<'DoveHomeNavigateScreen'>) {
  const inReview = useInReview();
  const hasMusic = useNct();
  const tabs = tabsOf(inReview, Boolean(hasMusic));
  // A link or another language may open it on any tab.
  const [current, setCurrent] = useState(getFocusedRouteNameFromRoute(route) ?? 'DoveHomeScreen');
  const title = tabs.find(({ name }) => name === current)?.title ?? 'Home';
  const passport = useRef<View>(null);
  const { showingTooltip } = useTourRecord();
  const shown = useShownStep(current);
  useTour(current, inReview);
  useTabTargets(passport);
  useLaunchNotification();

  const open = useCallback(({ name }: Tab) => {
    setCurrent(name);
    turnTo(name, NavigatorUtil.toTab(name));
  }, []);

  return (
    <GestureRoot>
      <View style={styles.shell}>
        <Beneath isCovered={Boolean(shown)}>
          <View aria-hidden={Boolean(shown)} style={styles.shell}>
            <ScreenName>{inReview ? title : t(title)}</ScreenName>
            <TabScenes tabs={tabs} onFocus={setCurrent} />
            {hasMusic && <DockedMusic hasTab={inReview} />}
            <ShellTabBar
              tabs={tabs}
              current={current}
              inReview={inReview}
              passportRef={passport}
              hidden={showingTooltip && HIDDEN[showingTooltip]}
              onPress={open}
            />
          </View>
        </Beneath>
        {shown && <TourOverlay {...shown} />}
      </View>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ shell: { flex: 1 } });
