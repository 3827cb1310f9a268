import { Animated, Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoop } from '@/hooks/useLoop';
import { CUT, footOf } from '@/shared/components/mission/seasonPicture';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

const SIZE = CUT ? 50 : 56;

/** The whole picture leads on at a touch; the arrow at its foot says so. */
export default function TapOn({ label, onPress }: { label: string; onPress: () => void }) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const pulse = useLoop(1500);
  return (
    <Pressable role="button" aria-label={label} style={StyleSheet.absoluteFill} onPress={onPress}>
      <View style={[styles.foot, { bottom: footOf(bottom) - 4 }]}>
        <Animated.View
          style={[
            styles.wave,
            {
              opacity: pulse.interpolate({ inputRange: [0, 1], outputRange: [0.6, 0] }),
              transform: [{ scale: pulse.interpolate({ inputRange: [0, 1], outputRange: [1, 1.5] }) }],
            },
          ]}
        />
        <View style={[styles.disc, { backgroundColor: colors.primary }, hardEdge(colors.primaryShadow, 3)]}>
          <Image source={icons.icArrowRight} resizeMode="contain" style={styles.arrow} />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', alignSelf: 'center', width: SIZE, height: SIZE, pointerEvents: 'none' },
  wave: { position: 'absolute', inset: 0, borderRadius: SIZE / 2, backgroundColor: '#FFFFFF' },
  disc: { flex: 1, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 26, height: 26, tintColor: '#FFFFFF' },
});
