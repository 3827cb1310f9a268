import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageRequireSource,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import { useMainBanner } from '@/store/dove/season';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import ScreenContent from './ScreenContent';

interface Props {
  gradients?: readonly string[];
  /** Replaces the season's artwork, also as an address alone; a record without one leaves the gradient alone. */
  backgroundImage?: ImageRequireSource | { uri: string } | string | null;
  backgroundImageStyle?: StyleProp<ImageStyle>;
  /** Keeps the picture's upper edge in sight on phones that are short for their width. */
  fromTop?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Keeps the children clear of the system bars. */
  safe?: boolean;
  children?: ReactNode;
}

/** What the season's colours lie on. Nothing else paints it: not behind a dialog, and not on every phone. */
const NIGHT = '#10186B';

/** The ground of a gamified screen: a gradient, the season's picture over it, the content above both. */
export default function DoveBackground(props: Props) {
  const { gradients = Colors.backgroundGradient(), backgroundImage, safe, children } = props;
  const banner = useMainBanner();
  const source = backgroundImage || banner;
  return (
    <LinearGradient
      colors={[gradients[0], gradients[1] ?? gradients[0]]}
      start={Const.startGradient}
      end={Const.endGradient}
      style={[styles.ground, !props.gradients && { backgroundColor: NIGHT }, props.style]}
    >
      {source && !(typeof source === 'object' && 'uri' in source && !source.uri) && (
        <View style={styles.frame}>
          <ErrorableImage
            source={source}
            width={Const.fullScreenWidth + (device.os === 'android' ? 4 : 0)}
            height={Const.fullScreenHeight}
            resizeMode="cover"
            contentPosition={props.fromTop ? 'top' : 'center'}
            style={[styles.picture, props.backgroundImageStyle as StyleProp<ViewStyle>]}
          />
        </View>
      )}
      <ScreenContent safe={safe}>{children}</ScreenContent>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, width: '100%', height: '100%', overflow: 'visible' },
  // What is wider than the screen must not make it scroll.
  frame: { position: 'absolute', inset: 0, overflow: 'hidden', zIndex: 0, pointerEvents: 'none' },
  picture: { position: 'absolute', top: 0 },
});
