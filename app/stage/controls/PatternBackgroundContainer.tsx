import { useState } from 'react';
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props extends ViewProps {
  /** Copies of each of the three signs. */
  numberOfPatterns?: number;
}

const OVER = 60;

/** A place for each sign, as shares of the room that it is strewn over. */
const strew = (count: number) =>
  Array.from({ length: 3 * count }, () => ({
    opacity: 0.4 + 0.6 * Math.random(),
    x: Math.random(),
    y: Math.random(),
  }));

/** Strews small signs behind its children, anew whenever its size changes. */
export default function PatternBackgroundContainer({ numberOfPatterns = 3, children, ...more }: Props) {
  const { icons } = useAppTheme();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [places, setPlaces] = useState(() => strew(numberOfPatterns));
  const signs = [icons.icPattern1, icons.icPattern2, icons.icPattern3];
  return (
    <View
      {...more}
      onLayout={(event) => {
        const { layout } = event.nativeEvent;
        if (layout.width !== width || layout.height !== height) {
          setSize(layout);
          setPlaces(strew(numberOfPatterns));
        }
        more.onLayout?.(event);
      }}
    >
      <View style={[StyleSheet.absoluteFill, styles.layer]}>
        {places.map(({ opacity, x, y }, i) => (
          <Image
            key={i}
            source={signs[i % 3]}
            style={{ position: 'absolute', opacity, left: x * (width + OVER), top: y * (height + OVER) }}
          />
        ))}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { overflow: 'hidden', pointerEvents: 'none' } });
