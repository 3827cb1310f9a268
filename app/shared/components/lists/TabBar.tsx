import {
  createElement,
  isValidElement,
  useEffect,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
} from 'react';
import {
  Animated,
  StyleSheet,
  View,
  useWindowDimensions,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { display } from '@/platform/display';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidNumber } from '@/utils/isValidNumber';
import SoftEdge from '../layout/SoftEdge';
import ListEmptyComponent from './ListEmptyComponent';
import TabPages from './TabPages';
import TabRow, { type TabRowSettings } from './TabRow';

export interface TabRoute {
  key: string;
  title: string;
  /** Its part of the shared width, where titles differ much in length. */
  share?: number;
  /** A component is created when its tab opens; an element is shown as it is. */
  render?: ComponentType | ReactElement | null;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

export interface TabLabel {
  route: TabRoute;
  focused: boolean;
  color: string;
}

export interface TabBarProps {
  routes?: TabRoute[] | null;
  initialIndex?: number;
  onTabChange?: (index: number) => void;
  activeColor?: string;
  inactiveColor?: string;
  /** The content follows the finger to the next tab. */
  sceneSwipeEnabled?: boolean;
  /** The tabs scroll sideways instead of sharing the width. */
  tabBarScrollEnabled?: boolean;
  /** Draws a tab's title. */
  customRenderLabel?: (label: TabLabel) => ReactElement | null;
  /** Draws something more below a tab's title. */
  renderLabel?: (label: TabLabel) => ReactElement | null;
  /** Draws the underline of the open tab, as wide as that; null for none. */
  renderIndicator?: (open: {
    index: number;
    length: number;
    width: number;
    gap: number;
  }) => ReactElement | null;
  /** A tab that hasn't been open yet shows a placeholder while it is swiped in. */
  isShowLazyPlaceHolder?: boolean;
  /** The pages are white and scroll: what goes up under the tabs fades. */
  softEdge?: boolean;
  /** Leaves the row of tabs out, for a list that may hold a single one. */
  hideTabs?: boolean;
  style?: StyleProp<ViewStyle>;
  tabBarStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  tabLabelStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  indicatorContainerStyle?: StyleProp<ViewStyle>;
  sceneContainerStyle?: StyleProp<ViewStyle>;
  /** Further settings of the row of tabs. */
  tabBarProps?: TabRowSettings;
  /** Laid over all other settings. */
  tabViewProps?: Omit<TabBarProps, 'tabViewProps'>;
}

/** Titled tabs with a sliding underline. Only the open tab has content: it is made anew when it opens again. */
export default function TabBar({ tabViewProps, ...given }: TabBarProps) {
  const props = { ...given, ...tabViewProps };
  const { initialIndex = 0, onTabChange, sceneSwipeEnabled = true } = props;
  const routes = Array.isArray(props.routes) ? props.routes : [];
  const { colors, images } = useAppTheme();
  // Asked now: a push may have started the app's code before there was a screen.
  const height = useWindowDimensions().height - Const.headerHeight - display.statusBarHeight;
  const { activeColor = colors.primary, inactiveColor = colors.primaryText } = props;
  const [chosen, setChosen] = useState(initialIndex);
  /** Where the underline is, in tabs from the left. */
  const [position] = useState(() => new Animated.Value(initialIndex));
  const visited = useRef(new Set<string>());
  const report = useRef(onTabChange);
  report.current = onTabChange;

  // A list that became shorter ends with its last tab. An empty one is on its way and changes nothing.
  const index = routes.length ? Math.min(chosen, routes.length - 1) : chosen;
  const told = useRef(index);
  const open = routes[index] as TabRoute | undefined;
  if (open) visited.current.add(open.key);

  useEffect(() => {
    if (isValidNumber(initialIndex)) setChosen(Math.max(0, Number(initialIndex)));
  }, [initialIndex]);
  useEffect(() => {
    if (told.current === index) return;
    told.current = index;
    report.current?.(index);
  }, [index]);

  const content = ({ render }: TabRoute) => {
    if (!render) return null;
    const page = isValidElement(render) ? render : createElement(render as ComponentType);
    return props.softEdge ? <SoftEdge>{page}</SoftEdge> : page;
  };

  return (
    <View style={[styles.view, { height }, props.style]}>
      {!props.hideTabs && (
        <TabRow
          {...props}
          routes={routes}
          index={index}
          position={position}
          activeColor={activeColor}
          inactiveColor={inactiveColor}
          onChoose={setChosen}
        />
      )}
      <TabPages
        keys={routes.map(({ key }) => key)}
        index={index}
        position={position}
        swipes={sceneSwipeEnabled}
        style={props.sceneContainerStyle}
        page={(i) => content(routes[i])}
        placeholder={(i) =>
          props.isShowLazyPlaceHolder && !visited.current.has(routes[i].key) ? (
            <ListEmptyComponent emptyBanner={images.imgDefaultAvatar} />
          ) : null
        }
        onSettle={setChosen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { width: '100%' },
});
