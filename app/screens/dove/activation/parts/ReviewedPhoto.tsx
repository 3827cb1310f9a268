import { Image, StyleSheet, TouchableOpacity, View, type ImageStyle, type StyleProp } from 'react-native';
import PictureSlot from '@/shared/components/identity/PictureSlot';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { fileAddress } from '@/utils/fileAddress';

/** A picture of the capture. Another one may lie under the same path: `time` tells them apart. */
export function TakenPhoto({ path, time, label, fit = 'contain', style }: TakenProps) {
  return (
    <Image
      key={time}
      accessibilityLabel={label}
      source={{ uri: fileAddress(path), cache: 'reload' }}
      resizeMode={fit}
      style={[styles.photo, style]}
    />
  );
}

interface TakenProps {
  path: string;
  time?: string | number;
  label: string;
  /** "cover" for a small one that only reminds of what has been checked. */
  fit?: 'contain' | 'cover';
  style?: StyleProp<ImageStyle>;
}

/** One picture to look at, with its pencil. Without a picture, its place asks for one. */
export default function ReviewedPhoto({ path, label, style, onPress, ...more }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <View style={styles.part}>
      <View style={styles.row}>
        <AppText kind="titleS14">
          <AppText kind="titleS14" color="primaryShadow">
            {'* '}
          </AppText>
          {label}
        </AppText>
        {path ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`Chụp lại ${label.toLowerCase()}`}
            hitSlop={12}
            onPress={onPress}
          >
            <Image
              source={icons.icEdit}
              resizeMode="contain"
              style={[styles.pencil, { tintColor: colors.secondary1 }]}
            />
          </TouchableOpacity>
        ) : null}
      </View>
      {path ? (
        <TakenPhoto {...more} path={path} label={label} style={style} />
      ) : (
        <PictureSlot label={label} style={style as object} onPress={onPress} />
      )}
    </View>
  );
}

interface Props extends Omit<TakenProps, 'path'> {
  path?: string;
  onPress: () => void;
}

const styles = StyleSheet.create({
  part: { marginBottom: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  pencil: { width: 22, height: 22 },
  photo: { borderRadius: 8, backgroundColor: '#EDF4FC' },
});
