import { StyleSheet, Text, View } from 'react-native';
import Svg, { Text as SvgText } from 'react-native-svg';
import { Font } from '@/theme/Font';

interface Props {
  /** May hold line breaks; it doesn't wrap by itself. */
  text: string;
  fontSize: number;
  color: string;
  strokeColor: string;
  /** The outline runs along the letters' edge: half of it is seen around them. */
  strokeWidth: number;
  fontFamily?: string;
  role?: 'heading';
}

const hidden = { 'aria-hidden': true } as const;

/** Words with an outline, for points and counts that lie on a picture. */
export default function StrokeText({
  text,
  fontSize,
  color,
  strokeColor,
  strokeWidth,
  fontFamily = Font.semiBold,
  role,
}: Props) {
  const lineHeight = Math.round(fontSize * 1.2);
  const around = -strokeWidth / 2;
  const lines = text.split('\n');
  // All outlines lie below all letters: else the second line's would cover the first line.
  const layers = [
    { fill: strokeColor, stroke: strokeColor, strokeWidth, strokeLinejoin: 'round' as const },
    { fill: color },
  ];
  return (
    <View>
      {/* Drawn words have no size of their own and no voice: these have both. */}
      <Text role={role} style={[styles.measure, { fontFamily, fontSize, lineHeight }]}>
        {text}
      </Text>
      <View
        {...hidden}
        pointerEvents="none"
        style={[styles.drawn, { top: around, bottom: around, left: around, right: around }]}
      >
        <Svg width="100%" height="100%">
          {layers.flatMap((layer, depth) =>
            lines.map((line, row) => (
              <SvgText
                {...layer}
                key={`${depth} ${row}`}
                x="50%"
                // Capitals and digits are 0.7 high: their middle lies in the middle of the line.
                y={lineHeight * (row + 0.5) + fontSize * 0.35 - around}
                textAnchor="middle"
                fontFamily={fontFamily}
                fontSize={fontSize}
              >
                {line}
              </SvgText>
            )),
          )}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { color: 'transparent', textAlign: 'center' },
  drawn: { position: 'absolute' },
});
