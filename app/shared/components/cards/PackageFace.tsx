import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import PackageCard from './PackageCard';
import { gradientOf } from './packageParts';
import type { PackagePickerProps } from './packagePickerProps';
import { readPackageAssets } from './readPackageAssets';

interface Props extends Pick<PackagePickerProps, 'package' | 'onPress' | 'disabled' | 'style'> {
  faceStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A package's card in its own gradient, with its own picture at the foot. */
export default function PackageFace({ faceStyle, children, ...card }: Props) {
  const { primaryBtnGradient } = useAppTheme().colors;
  const { art } = readPackageAssets(card.package.assets);
  return (
    <PackageCard {...card}>
      <LinearGradient {...gradientOf(card.package, primaryBtnGradient)} style={[styles.face, faceStyle]}>
        {art ? (
          <View style={styles.artPlace}>
            <Image source={{ uri: art }} resizeMode="stretch" style={styles.art} />
          </View>
        ) : null}
        {children}
      </LinearGradient>
    </PackageCard>
  );
}

const styles = StyleSheet.create({
  face: { flexGrow: 1, borderRadius: 12, overflow: 'hidden' },
  artPlace: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  art: { width: 320, height: 200 },
});
