import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';

interface Props {
  /** What belongs here. */
  label: string;
  /** Shows what belongs here while the place is empty. */
  sign: ImageSourcePropType;
  /** Address of the picture; an empty place asks for one. */
  picture?: string | null;
  fit?: 'stretch' | 'cover' | 'contain';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A dashed place for a photo or a signature. */
export default function PictureSlot({ label, sign, picture, fit = 'cover', onPress, style }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={picture ? `Đổi ${label.toLowerCase()}` : label}
      style={[
        styles.slot,
        picture ? styles.full : { borderColor: colors.primary, backgroundColor: '#F1FAFF' },
        style,
      ]}
      onPress={onPress}
    >
      {picture ? (
        <>
          <Image source={{ uri: picture }} resizeMode={fit} style={styles.picture} />
          <View style={styles.pencil}>
            <Image source={icons.icEditSmall} resizeMode="contain" style={styles.icon} />
          </View>
        </>
      ) : (
        <>
          <View style={[styles.disc, { backgroundColor: colors.primary_100 }]}>
            <Image source={sign} resizeMode="contain" style={styles.sign} />
            <View style={[styles.plus, { backgroundColor: colors.primary }]}>
              <Image source={icons.icAdd} resizeMode="contain" style={styles.cross} />
            </View>
          </View>
          <AppText kind="titleS14" color="primaryShadow" center>
            {label}
          </AppText>
        </>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  slot: {
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 12,
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    overflow: 'hidden',
  },
  full: { borderColor: '#9CCBF0', backgroundColor: 'white' },
  picture: { width: '100%', height: '100%', borderRadius: 8 },
  pencil: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 28, height: 28 },
  plus: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { width: 12, height: 12, tintColor: 'white' },
  icon: { width: 20, height: 20 },
});
