import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  gradient?: readonly string[];
  customStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Colours from left to right behind its children. */
export default function BackgroundGradientLayout({ gradient, customStyle, children }: Props) {
  const { colors } = useAppTheme();
  const [first, second = first, ...rest] = gradient ?? colors.backgroundGradient;
  return (
    <LinearGradient
      colors={[first, second, ...rest]}
      start={Const.startGradient}
      end={Const.endGradient}
      style={customStyle}
    >
      {children}
    </LinearGradient>
  );
}
