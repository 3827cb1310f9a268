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
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import { display } from '@/platform/display';
import { keyboard } from '@/platform/keyboard';
import { Font } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { isValidNumber } from '@/utils/isValidNumber';

export interface TabRoute {
  key: string;
  title: string;
  /** A component is created when its tab opens; an element is shown as it is. */
  render: ComponentType | ReactElement;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

interface Props {
  routes?: TabRoute[];
  initialIndex?: number;
  onTabChange?: (index: number) => void;
  activeColor?: string;
  inactiveColor?: string;
  sceneSwipeEnabled?: boolean;
  /** The tabs scroll sideways instead of sharing the width. */
  tabBarScrollEnabled?: boolean;
  customRenderLabel?: (label: { route: TabRoute; focused: boolean; color: string }) => ReactElement;
  renderIndicator?: () => ReactElement | null;
  /** Leaves the row of tabs out, for a list that may hold a single one. */
  hideTabs?: boolean;
  style?: StyleProp<ViewStyle>;
  tabBarStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  tabLabelStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  indicatorContainerStyle?: StyleProp<ViewStyle>;
  sceneContainerStyle?: StyleProp<ViewStyle>;
}

const SWIPE = 30;
const HEIGHT = display.window.height - Const.headerHeight - display.statusBarHeight;

/** Drags that go sideways for long enough move to the neighbouring tab. */
function useSwipe(enabled: boolean, move: (by: 1 | -1) => void) {
  const start = useRef<{ x: number; y: number } | null>(null);
  if (!enabled) return {};
  return {
    onTouchStart: ({ nativeEvent: { pageX: x, pageY: y } }: TouchAt) => void (start.current = { x, y }),
    onTouchEnd({ nativeEvent: { pageX, pageY } }: TouchAt) {
      if (!start.current) return;
      const [x, y] = [pageX - start.current.x, pageY - start.current.y];
      if (Math.abs(x) > SWIPE && Math.abs(x) > 2 * Math.abs(y)) move(x < 0 ? 1 : -1);
    },
  };
}
interface TouchAt {
  nativeEvent: { pageX: number; pageY: number };
}

/** Titled tabs with a sliding underline. Only the open tab has content: it is made anew when it opens again. */
export default function TabBar(props: Props) {
  const { initialIndex = 0, onTabChange, sceneSwipeEnabled = true, tabBarScrollEnabled = false } = props;
  const routes = Array.isArray(props.routes) ? props.routes : [];
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { activeColor = colors.primary, inactiveColor = colors.primaryText } = props;
  const [chosen, setChosen] = useState(initialIndex);
  const [places, setPlaces] = useState<Record<string, { x: number; width: number }>>({});
  const [x] = useState(() => new Animated.Value(0));
  const report = useRef(onTabChange);
  report.current = onTabChange;
  // A list that became shorter ends with its last tab.
  const index = Math.min(chosen, Math.max(0, routes.length - 1));
  const told = useRef(index);
  const open = routes[index] as TabRoute | undefined;
  const place = open && places[open.key];

  useEffect(() => {
    if (isValidNumber(initialIndex)) setChosen(Number(initialIndex));
  }, [initialIndex]);
  useEffect(() => {
    if (told.current === index) return;
    told.current = index;
    report.current?.(index);
  }, [index]);
  useEffect(() => {
    if (!place) return;
    Animated.timing(x, { toValue: place.x, duration: 200, useNativeDriver: nativeDriver }).start();
  }, [x, place]);

  const swipe = useSwipe(sceneSwipeEnabled && routes.length > 1, (by) =>
    setChosen(Math.min(routes.length - 1, Math.max(0, index + by))),
  );

  const tabs = routes.map((route, i) => {
    const focused = i === index;
    const color = focused ? activeColor : inactiveColor;
    return (
      <TouchableOpacity
        key={route.key}
        accessibilityRole="tab"
        accessibilityLabel={route.title}
        aria-selected={focused}
        activeOpacity={1}
        style={[styles.tab, !tabBarScrollEnabled && styles.share, props.tabStyle]}
        onLayout={({ nativeEvent: { layout } }) =>
          setPlaces((known) => ({ ...known, [route.key]: { x: layout.x, width: layout.width } }))
        }
        onPress={() => {
          keyboard.dismiss();
          setChosen(i);
        }}
      >
        {props.customRenderLabel?.({ route, focused, color }) ?? (
          <View style={route.style}>
            <Text
              style={[
                Styles.Text.primary(themeName),
                styles.label,
                { color },
                props.tabLabelStyle,
                route.labelStyle,
              ]}
            >
              {route.title}
            </Text>
          </View>
        )}
      </TouchableOpacity>
    );
  });

  const row = (
    <View accessibilityRole="tablist" style={[styles.row, props.tabBarStyle]}>
      {tabs}
      <View style={[styles.track, { backgroundColor: colors.disable }, props.indicatorContainerStyle]}>
        {props.renderIndicator?.() ??
          (place && (
            <Animated.View
              style={[
                styles.underline,
                { width: place.width - 2, backgroundColor: activeColor, transform: [{ translateX: x }] },
                props.indicatorStyle,
              ]}
            />
          ))}
      </View>
    </View>
  );

  return (
    <View style={[styles.view, props.style]}>
      {!props.hideTabs &&
        (tabBarScrollEnabled ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.scroll}>
            {row}
          </ScrollView>
        ) : (
          row
        ))}
      <View style={[styles.scene, props.sceneContainerStyle]} {...swipe}>
        {open && (
          <View key={open.key} style={styles.scene}>
            {isValidElement(open.render) ? open.render : createElement(open.render as ComponentType)}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { width: '100%', height: HEIGHT },
  scroll: { flexGrow: 0 },
  row: { flexDirection: 'row' },
  tab: { minHeight: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  share: { flex: 1 },
  label: { textAlign: 'center', fontFamily: Font.regular },
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
  underline: { height: 3, borderRadius: 3, marginHorizontal: 1 },
  scene: { flex: 1 },
});
