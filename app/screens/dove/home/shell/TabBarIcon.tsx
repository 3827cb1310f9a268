import { memo, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { t } from '@/i18n/i18n';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import type { Tab } from './tabs';

interface Props {
  tab: Tab;
  focused: boolean;
  inReview: boolean;
  onPress: (tab: Tab) => void;
  slotRef?: Ref<View>;
  style?: StyleProp<ViewStyle>;
}

/** One entry of the tab bar. It acts when the finger comes down. */
function TabBarIcon({ tab, focused, inReview, onPress, slotRef, style }: Props) {
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const source = icons[focused ? tab.icon.active : tab.icon.inactive];
  const raised = tab.name === 'DoveHomeScreen' && !inReview;
  const color = focused ? colors.tabTitleActive : colors.tabTitleInactive;
  const label = inReview ? tab.title : t(tab.title);
  return (
    <TouchableOpacity
      ref={slotRef}
      accessibilityRole="tab"
      accessibilityLabel={label}
      aria-selected={focused}
      hitSlop={5}
      style={[styles.slot, style]}
      delayPressIn={0}
      onPressIn={() => onPress(tab)}
    >
      {raised ? (
        <View style={[styles.disc, { borderColor: colors.homeNavIconActiveBorder }]}>
          <Image source={icons.icDoveHomeNavIconBg} style={styles.discPicture} />
          <Image source={source} resizeMode="contain" style={styles.homeIcon} />
        </View>
      ) : (
        <>
          <Image source={source} resizeMode="contain" style={styles.icon} />
          <Text
            numberOfLines={1}
            style={[
              focused ? Styles.Text.title(themeName) : Styles.Text.primary(themeName),
              styles.label,
              { color },
            ]}
          >
            {label}
          </Text>
          <View style={[styles.underline, { backgroundColor: focused ? color : 'transparent' }]} />
        </>
      )}
    </TouchableOpacity>
  );
}

/** A finger waits for the bar: only what changes is drawn. */
export default memo(TabBarIcon);

const DISC = 64;

const styles = StyleSheet.create({
  slot: { flex: 1, height: 80, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: DISC,
    height: DISC,
    marginTop: -34,
    borderWidth: 1,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  discPicture: { position: 'absolute', width: DISC, height: DISC },
  homeIcon: { width: 36, height: 36 },
  icon: { width: 24, height: 24 },
  label: { height: 20, lineHeight: 20, fontSize: 12, marginTop: 2 },
  underline: { width: '80%', height: 2, borderRadius: 1, marginTop: 2 },
});
