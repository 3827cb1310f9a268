import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { findPicture } from '@/platform/giphy/api';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** How the sticker service knows it: messages carry nothing else. */
  id: string;
  size: number;
  /** Width of the service's mark, which its terms ask for beside larger pictures. */
  mark?: number;
}

/** A moving sticker. */
export default function GifPicture({ id, size, mark = 0 }: Props) {
  const { images } = useAppTheme();
  const [uri, setUri] = useState<string | null>(null);
  useEffect(() => {
    let isShown = true;
    void findPicture(id).then((found) => isShown && setUri(found));
    return () => {
      isShown = false;
    };
  }, [id]);
  return (
    <View accessibilityRole="image" accessibilityLabel="Sticker" style={{ width: size, height: size }}>
      {uri && <CachedImage source={{ uri }} contentFit="contain" style={styles.fill} />}
      {mark > 0 && (
        <Image
          source={images.img_giphy_power_dark}
          resizeMode="contain"
          style={[styles.mark, { width: mark, height: mark / 4 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  mark: { position: 'absolute', left: 6, bottom: 6 },
});
