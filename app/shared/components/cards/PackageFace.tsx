import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { gradientOf } from './packageParts';
import type { PackagePickerProps } from './packagePickerProps';
import { readPackageAssets } from './readPackageAssets';

interface Props extends Pick<PackagePickerProps, 'package' | 'onPress' | 'disabled' | 'style'> {
  faceStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A package's card in its own gradient, with its own picture at the foot. Without `onPress` it is no button. */
export default function PackageFace({
  package: offer,
  onPress,
  disabled,
  style,
  faceStyle,
  children,
}: Props) {
  const { primaryBtnGradient } = useAppTheme().colors;
  const { art } = readPackageAssets(offer.assets);
  const inert = disabled || typeof onPress !== 'function';
  return (
    <TouchableOpacity
      accessibilityRole={inert ? undefined : 'button'}
      accessibilityLabel={inert ? undefined : [offer.title, offer.code].filter(Boolean).join(' ')}
      activeOpacity={0.7}
      disabled={inert}
      style={[
        styles.card,
        Styles.Layout.shadow,
        { backgroundColor: offer.backgroundColor ?? undefined },
        style,
      ]}
      onPress={() => onPress?.()}
    >
      <LinearGradient {...gradientOf(offer, primaryBtnGradient)} style={[styles.face, faceStyle]}>
        {art ? (
          <View style={styles.artPlace}>
            <Image source={{ uri: art }} resizeMode="stretch" style={styles.art} />
          </View>
        ) : null}
        {children}
      </LinearGradient>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  face: { flexGrow: 1, borderRadius: 12, overflow: 'hidden' },
  artPlace: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  art: { width: 320, height: 200 },
});
