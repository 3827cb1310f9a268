import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { ImageAddress } from '@/platform/cachedImage/types';
import { signRoom } from '@/platform/signRoom';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  /** Of the avatar. */
  size?: number;
  name?: string;
  sourceImage?: ImageAddress | null;
  phone?: string;
  onPress?: (contact: { name: string; phone?: string }) => void;
}

/** Somebody who was helped or called lately. */
export default function RecentContact({ size = 50, name = 'No name', sourceImage, phone, onPress }: Props) {
  const { images } = useAppTheme();
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : undefined}
      style={[styles.column, { maxWidth: size + 40 }]}
      onPress={() => onPress?.({ name, phone })}
    >
      <CachedImage
        source={sourceImage || images.imgDefaultAvatar}
        style={{ width: size, height: size, borderRadius: size / 2 }}
      />
      <Text numberOfLines={1} style={signRoom([Styles.Text.primary(themeName), styles.name])}>
        {name}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', marginRight: 10 },
  name: { marginTop: 4 },
});
