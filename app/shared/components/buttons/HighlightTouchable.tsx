import { useState } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props extends TouchableOpacityProps {
  normalColor?: string;
  highlightColor?: string;
}

/** A touchable whose ground changes while it is pressed. A press handler of the caller's replaces that. */
export default function HighlightTouchable({ normalColor, highlightColor, style, ...more }: Props) {
  const { colors } = useAppTheme();
  const normal = normalColor ?? colors.background;
  const [backgroundColor, setBackgroundColor] = useState(normal);
  return (
    <TouchableOpacity
      accessibilityRole={more.onPress ? 'button' : undefined}
      onPressIn={() => setBackgroundColor(highlightColor ?? colors.backgroundPrimary)}
      onPressOut={() => setBackgroundColor(normal)}
      {...more}
      style={[style, { backgroundColor }]}
    />
  );
}
