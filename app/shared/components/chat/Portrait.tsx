import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';

interface Props {
  /** Address of the picture, or a packaged one. */
  uri?: string | number | null;
  /** Its first letter or digit stands in for a picture; without a name Pako does. */
  name?: string | number | null;
  size?: number;
  online?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A person or a group, round and lit. */
export default function Portrait({ uri, name, size = 48, online = false, style }: Props) {
  const { colors, images } = useAppTheme();
  const [failed, setFailed] = useState<Props['uri']>();
  const inner = size - 4;
  const fill = { width: inner, height: inner, borderRadius: inner / 2 };
  const letter = /[\p{L}\p{N}]/u.exec(String(name ?? ''))?.[0].toUpperCase();

  const stand = () =>
    letter ? (
      <LinearGradient aria-hidden colors={['#F664CD', '#C81A82']} style={[fill, styles.letter]}>
        <AppText kind="titleS18" color="#FFFFFF" style={size < 40 && { fontSize: size / 2 }}>
          {letter}
        </AppText>
      </LinearGradient>
    ) : (
      <Image source={images.imgDefaultAvatar} style={fill} />
    );
  return (
    <View style={[styles.ring, { width: size, height: size, borderRadius: size / 2 }, style]}>
      {typeof uri === 'string' && uri && failed !== uri ? (
        <CachedImage source={{ uri }} style={[fill, styles.coming]} onError={() => setFailed(uri)} />
      ) : uri && typeof uri !== 'string' ? (
        // Browsers have a record of its address for a packaged picture, phones a number.
        <Image source={uri} style={fill} />
      ) : (
        stand()
      )}
      {online && <View style={[styles.online, { backgroundColor: colors.success }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  coming: { backgroundColor: '#DCEAF8' },
  letter: { alignItems: 'center', justifyContent: 'center' },
  online: {
    position: 'absolute',
    right: 1,
    bottom: 1,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: '#FFFFFF',
  },
});
