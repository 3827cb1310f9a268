import { Image, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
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

/** One picture to look at, with its pencil. */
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
        <PictureButton
          label={`Chụp lại ${label.toLowerCase()}`}
          icon={icons.icEdit}
          iconStyle={[styles.pencil, { tintColor: colors.secondary1 }]}
          resizeMode="contain"
          hitSlop={12}
          onPress={onPress}
        />
      </View>
      <TakenPhoto {...more} path={path} label={label} style={style} />
    </View>
  );
}

interface Props extends TakenProps {
  onPress: () => void;
}

const styles = StyleSheet.create({
  part: { marginBottom: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  pencil: { width: 22, height: 22 },
  photo: { borderRadius: 8, backgroundColor: '#EDF4FC' },
});
