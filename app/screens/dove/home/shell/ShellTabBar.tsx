import { LinearGradient } from 'expo-linear-gradient';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import { useAppTheme } from '@/theme/useAppTheme';
import TabBarIcon from './TabBarIcon';
import type { Tab } from './tabs';

interface Props {
  tabs: Tab[];
  current: string;
  inReview: boolean;
  /** The same function each time. */
  onPress: (tab: Tab) => void;
  passportRef: RefObject<View | null>;
  /** The tab whose place the guided tour fills with a picture of its own. */
  hidden?: string;
}

/** The bar floats over the tabs' content. */
export default function ShellTabBar({ tabs, current, inReview, onPress, passportRef, hidden }: Props) {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const [low, high] = colors.navBarGradientBg;
  return (
    <View
      accessibilityRole="tablist"
      pointerEvents="box-none"
      style={[styles.row, { bottom: bottom + (device.os === 'android' ? 12 : 0) }]}
    >
      <View style={[styles.shadow, { backgroundColor: colors.navBarShadowStartColor }]} />
      <LinearGradient colors={[high, low]} style={styles.card} />
      {tabs.map((tab) => (
        <TabBarIcon
          key={tab.name}
          tab={tab}
          focused={tab.name === current}
          inReview={inReview}
          slotRef={tab.name === 'DovePassportScreen' ? passportRef : undefined}
          style={hidden === tab.name && styles.hidden}
          onPress={onPress}
        />
      ))}
    </View>
  );
}

const card = {
  position: 'absolute',
  left: -4,
  width: Const.fullScreenWidth - 16,
  height: 80,
  borderRadius: 20,
} as const;

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 12, right: 12, flexDirection: 'row' },
  card,
  shadow: { ...card, transform: [{ translateX: 1 }, { translateY: 5 }] },
  hidden: { opacity: 0 },
});
