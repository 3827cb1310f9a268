import CachedImage from '@/platform/cachedImage';
import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, type ImageRequireSource } from 'react-native';
import { useAvatar } from '@/store/account/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import type { AvatarDialogs } from './changeAvatar';

export interface AvatarProps {
  size?: number;
  /** Lets the user change the picture. */
  showEdit?: boolean;
}

interface Props extends AvatarProps {
  otherwise: ImageRequireSource;
  dialogs: AvatarDialogs;
}

/** The user's picture in a circle; the standard one stands in until it has loaded, and when it can't. */
export default function Avatar({ size = 100, showEdit = false, otherwise, dialogs }: Props) {
  const { icons } = useAppTheme();
  const avatar = useAvatar();
  const [failed, setFailed] = useState<string>();
  // Few change their picture: what takes and shrinks one comes with the tap.
  const change = async () => (await import('./changeAvatar')).changeAvatar(dialogs);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <TouchableOpacity
      accessibilityRole={showEdit ? 'button' : 'image'}
      accessibilityLabel={showEdit ? 'Đổi avatar' : 'Avatar'}
      activeOpacity={1}
      disabled={!showEdit}
      style={[styles.touch, { width: size, height: size }]}
      onPress={change}
    >
      <Image source={otherwise} style={[styles.under, circle]} />
      {avatar && failed !== avatar ? (
        <CachedImage source={{ uri: avatar }} style={circle} onError={() => setFailed(avatar)} />
      ) : null}
      {showEdit && <Image source={icons.icUploadAvatar} style={styles.badge} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  touch: { alignItems: 'center', justifyContent: 'center' },
  under: { position: 'absolute' },
  badge: { position: 'absolute', right: 0, bottom: 0, width: 20, height: 20 },
});
