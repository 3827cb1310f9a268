import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageRequireSource } from 'react-native';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import ErrorableImage from '@/theme/ErrorableImage';
import { NIGHT, WIDTH } from './measures';

const NO_PICTURE = { uri: '' };

/** The contest's night, with a picture behind the upper part of the screen. */
export default function ContestGround({
  picture,
  children,
}: {
  picture?: ImageRequireSource;
  children?: ReactNode;
}) {
  return (
    <DoveBackground gradients={NIGHT.slice(0, 1)} backgroundImage={NO_PICTURE}>
      <LinearGradient colors={NIGHT} style={StyleSheet.absoluteFill} />
      {picture && (
        <View style={styles.picture}>
          <ErrorableImage source={picture} width={WIDTH} />
        </View>
      )}
      {children}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
});
