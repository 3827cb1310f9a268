import { Image, ImageBackground, StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { short } from './points';

export interface RoundButton {
  icon: IconName;
  label: string;
  /** Shown at its corner unless it is 0. */
  count?: number;
  onPress: () => void;
}

/** The round places at the right edge of a contest home. */
export default function RoundButtons({ top, buttons }: { top: number; buttons: RoundButton[] }) {
  const { icons } = useAppTheme();
  return (
    <View style={[styles.column, { top }]}>
      {buttons.map(({ icon, label, count = 0, onPress }) => (
        <TouchableOpacity
          key={icon}
          accessibilityRole="button"
          accessibilityLabel={count > 0 ? `${label}, ${short(count)}` : label}
          hitSlop={4}
          onPress={onPress}
        >
          <Image source={icons[icon]} style={styles.icon} />
          {count > 0 && (
            <ImageBackground source={icons.icDoveNotiBg} style={styles.badge}>
              <AppText kind="titleS14" color="#FFFFFF" center style={styles.count}>
                {short(count)}
              </AppText>
            </ImageBackground>
          )}
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', right: 20, gap: 8, zIndex: 2 },
  icon: { width: 40, height: 40 },
  badge: {
    position: 'absolute',
    top: -14,
    right: -14,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontSize: 10 },
});
