import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { Colors } from '@/theme/Colors';
import ScreenContent from '@/shared/components/layout/ScreenContent';

interface Props {
  gradient?: readonly string[] | null;
  customStyle?: StyleProp<ViewStyle>;
  safe?: boolean;
  children?: ReactNode;
}

/** The ground of a classic screen: a gradient from left to right. */
export default function BackgroundGradientContainer({ gradient, customStyle, safe, children }: Props) {
  const colors = gradient ?? Colors.backgroundGradient();
  return (
    <LinearGradient
      colors={[colors[0], colors[1] ?? colors[0]]}
      start={Const.startGradient}
      end={Const.endGradient}
      style={[customStyle, styles.ground]}
    >
      <ScreenContent safe={safe}>{children}</ScreenContent>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, width: '100%', height: '100%', overflow: 'visible' },
});
