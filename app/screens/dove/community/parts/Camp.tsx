import { Image, StyleSheet } from 'react-native';
import { IS_ROOMY } from '@/constants/Const';
import { useAppTheme } from '@/theme/useAppTheme';
import { WIDTH } from './measures';

/** From the tip of its tent down. */
export const CAMP = IS_ROOMY ? (WIDTH * 112) / 390 : 0;

export default function Camp() {
  const { images } = useAppTheme();
  return IS_ROOMY && <Image source={images.img_viz2025_foot} resizeMode="contain" style={styles.camp} />;
}

const styles = StyleSheet.create({
  camp: { position: 'absolute', left: 0, bottom: 0, width: WIDTH, height: (WIDTH * 170) / 390 },
});
