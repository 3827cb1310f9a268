import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useAppTheme } from '@/theme/useAppTheme';

/** The evening sky that the terms lie under. */
export default function Ground({ children }: { children: ReactNode }) {
  const { images } = useAppTheme();
  return (
    <View style={styles.screen}>
      <Image source={images.viz2025_point_history_bgr} resizeMode="cover" style={styles.sky} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#2B2F96' },
  sky: { position: 'absolute', top: 0, left: 0, width: Const.fullScreenWidth, height: '100%' },
});
