import { useEffect, useRef } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ScrollViewProps,
} from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { Font } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { wordsOf } from '@/theme/wordsOf';
import { useThemeName } from '@/theme/useThemeName';
import { useRowGap, type Place } from '../layout/rowGap';
import type { TabBarProps, TabRoute } from './TabBar';

export type TabRowSettings = Omit<ScrollViewProps, 'horizontal' | 'children' | 'ref'>;

interface Props extends Omit<TabBarProps, 'routes'> {
  routes: TabRoute[];
  index: number;
  position: Animated.Value;
  activeColor: string;
  inactiveColor: string;
  onChoose: (index: number) => void;
}

/** Between the open tab and the row's ends. */
const EDGE = 20;

/** The titles of the tabs, and the line under the open one. */
export default function TabRow(props: Props) {
  const { routes, index, position, activeColor, inactiveColor, tabBarScrollEnabled = false } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { style, contentContainerStyle, ...settings } = props.tabBarProps ?? {};
  const { gap: wish = 0 } = StyleSheet.flatten([contentContainerStyle, props.tabBarStyle]);
  const tabs = useRowGap(
    routes.map(({ key }) => key),
    Number(wish),
  );
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const known = tabs.places as Place[];
  const { x: left, width: own } = tabs.places[index] ?? {};
  const isPlaced = known.length > 0 && known.every(Boolean);
  const width = tabs.room;

  // The open tab is whole in view. The row moves no further than that: else its neighbours are cut on both sides.
  useEffect(() => {
    if (left === undefined || own === undefined || !width) return;
    const least = left + own + EDGE - width;
    const most = Math.max(0, left - EDGE);
    const x = Math.min(most, Math.max(least, offset.current));
    if (x !== offset.current) scroll.current?.scrollTo({ x });
  }, [left, own, width]);

  const underline = () => {
    if (!isPlaced) return null;
    const full = known[0].width;
    // One stop more on either side: a swipe may go a little too far.
    const stops = [known[0], ...known, known[known.length - 1]];
    const inputRange = stops.map((_, i) => i - 1);
    const along = (value: (at: Place) => number) =>
      position.interpolate({ inputRange, outputRange: stops.map(value) });
    const move = [
      { translateX: along((at) => at.x + (at.width - full) / 2) },
      { scaleX: along((at) => (at.width - 2) / (full - 2)) },
    ];
    return (
      <Animated.View
        style={[
          styles.underline,
          { width: full - 2, backgroundColor: activeColor, transform: move },
          props.indicatorStyle,
        ]}
      />
    );
  };

  const tab = (route: TabRoute, i: number) => {
    const focused = i === index;
    const words = activeColor === colors.primary ? wordsOf(activeColor) : activeColor;
    const label = { route, focused, color: focused ? words : inactiveColor };
    return (
      <TouchableOpacity
        key={route.key}
        accessibilityRole="tab"
        aria-selected={focused}
        activeOpacity={1}
        style={[styles.tab, !tabBarScrollEnabled && { flex: route.share ?? 1 }, props.tabStyle]}
        onLayout={({ nativeEvent }) => tabs.place(route.key, nativeEvent.layout)}
        onPress={() => {
          keyboard.dismiss();
          props.onChoose(i);
        }}
      >
        {props.customRenderLabel ? (
          props.customRenderLabel(label)
        ) : (
          <View style={route.style}>
            <Text
              style={[
                Styles.Text.primary(themeName),
                styles.label,
                { color: label.color },
                props.tabLabelStyle,
                route.labelStyle,
              ]}
            >
              {route.title}
            </Text>
          </View>
        )}
        {props.renderLabel?.(label)}
      </TouchableOpacity>
    );
  };

  const row = (
    <View
      accessibilityRole="tablist"
      style={[
        styles.row,
        tabBarScrollEnabled ? styles.grow : style,
        contentContainerStyle,
        props.tabBarStyle,
        tabBarScrollEnabled && { gap: tabs.gap },
      ]}
    >
      {routes.map(tab)}
      <View style={[styles.track, { backgroundColor: colors.disable }, props.indicatorContainerStyle]}>
        {props.renderIndicator
          ? props.renderIndicator({
              index,
              length: routes.length,
              width: own ?? 0,
              gap: tabBarScrollEnabled ? tabs.gap : 0,
            })
          : underline()}
      </View>
    </View>
  );
  if (!tabBarScrollEnabled) return row;
  return (
    <ScrollView
      {...settings}
      ref={scroll}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x;
      }}
      contentContainerStyle={styles.grow}
      style={[styles.scroll, style]}
      onLayout={({ nativeEvent }) => tabs.setRoom(nativeEvent.layout.width)}
    >
      {row}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 0 },
  row: { flexDirection: 'row' },
  grow: { flexGrow: 1 },
  tab: { minHeight: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center', fontFamily: Font.regular },
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, pointerEvents: 'none' },
  underline: { height: 3, borderRadius: 3, marginHorizontal: 1 },
});
