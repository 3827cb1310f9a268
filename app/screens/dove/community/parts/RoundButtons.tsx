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

interface Props {
  top: number;
  buttons: RoundButton[];
  /** The icons have no ground of their own: square plates give them one. */
  square?: boolean;
}

/** The places at the right edge of a contest home. */
export default function RoundButtons({ top, buttons, square = false }: Props) {
  const { icons, colors } = useAppTheme();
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
          <View style={square && [styles.plate, { backgroundColor: colors.menuButtonBg }]}>
            <Image source={icons[icon]} style={square ? styles.sign : styles.icon} />
          </View>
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
  plate: { width: 40, height: 40, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 28, height: 28 },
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
