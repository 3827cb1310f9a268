import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

/** The evening sky that the terms lie under. */
export default function Ground({ children }: { children: ReactNode }) {
  const { images } = useAppTheme();
  return (
    <View style={styles.screen}>
      <View style={styles.sky}>
        <ErrorableImage source={images.viz2025_point_history_bgr} width={Const.fullScreenWidth} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#2B2F96' },
  sky: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
