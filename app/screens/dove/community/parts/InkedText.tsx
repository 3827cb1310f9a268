import { StyleSheet, View } from 'react-native';
import AppText, { type AppTextProps } from '@/shared/components/text/AppText';

interface Props extends AppTextProps {
  /** Colour of the outline, if it has one. */
  ink?: string;
  children: string;
}

const EDGE = 1.2;
const AROUND = [
  [-EDGE, -EDGE],
  [EDGE, -EDGE],
  [-EDGE, EDGE],
  [EDGE, EDGE],
];

/** White words that wrap, with an outline: on a level's own colours they couldn't be read without. */
export default function InkedText({ ink, color = '#FFFFFF', style, children, ...text }: Props) {
  return (
    <View>
      {(ink ? AROUND : []).map(([x, y]) => (
        <View
          key={`${x} ${y}`}
          aria-hidden
          style={[StyleSheet.absoluteFill, { transform: [{ translateX: x }, { translateY: y }] }]}
        >
          <AppText {...text} style={[style, { color: ink }]}>
            {children}
          </AppText>
        </View>
      ))}
      <AppText {...text} color={color} style={style}>
        {children}
      </AppText>
    </View>
  );
}
