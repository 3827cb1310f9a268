import { useState } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props extends TouchableOpacityProps {
  normalColor?: string;
  highlightColor?: string;
}

/** A touchable whose ground lights up while it is pressed. */
export default function DoveHighlightTouchable({ normalColor, highlightColor, style, ...more }: Props) {
  const { colors } = useAppTheme();
  const [pressed, setPressed] = useState(false);
  const backgroundColor = pressed
    ? (highlightColor ?? colors.backgroundPrimary)
    : (normalColor ?? colors.background);
  return (
    <TouchableOpacity
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      {...more}
      style={[style, { backgroundColor }]}
    />
  );
}
