import type { ReactElement } from 'react';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { COLUMN } from './measures';
import { points } from './points';
import { wholeEnd } from './wholeEnd';

export interface Winner {
  name: string;
  point: unknown;
}

interface Props<Row> {
  rows: readonly Row[];
  read: (row: Row) => Winner;
  /** What stands on the step of this place. */
  picture: (row: Row, place: 1 | 2 | 3) => ReactElement;
  /** How each column is moved from its place: first, second, third. */
  moves: [ViewStyle, ViewStyle, ViewStyle];
  /** That a name may take. */
  lines?: number;
  /** Ground of the words, where the picture behind them is too light to read on. */
  ground?: string;
}

/** From left to right: the second, the first, the third. */
const ORDER = [2, 1, 3] as const;
const LINE = 16;
const POINTS = 18;

/** The three leaders, over the steps that a picture behind them holds. A step may be free. */
export default function Podium<Row>({ rows, read, picture, moves, lines = 1, ground }: Props<Row>) {
  return (
    <View style={styles.podium}>
      {ORDER.map((place) => {
        const row = rows[place - 1];
        if (row === undefined) return <View key={place} style={styles.column} />;
        const { name, point } = read(row);
        return (
          <View
            key={place}
            accessible
            accessibilityLabel={`Hạng ${place}: ${[name, points(point)].filter(Boolean).join(', ')}`}
            style={[styles.column, moves[place - 1]]}
          >
            <View style={[styles.names, { minHeight: LINE * lines + POINTS }]}>
              <View style={ground && [styles.ground, { backgroundColor: ground }]}>
                <AppText
                  kind="titleS14"
                  color="#FFFFFF"
                  numberOfLines={lines}
                  center
                  textBreakStrategy="simple"
                  style={[styles.name, lines > 1 && styles.filled]}
                >
                  {lines > 1 ? wholeEnd(name) : name}
                </AppText>
                <AppText kind="titleS14" color="bts2024Point" numberOfLines={1} center style={styles.points}>
                  {points(point)}
                </AppText>
              </View>
            </View>
            {picture(row, place)}
          </View>
        );
      })}
    </View>
  );
}

const shade = {
  textShadowColor: 'rgba(22,18,93,0.85)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

const styles = StyleSheet.create({
  podium: { position: 'absolute', top: 0, left: 20, right: 20, flexDirection: 'row' },
  column: { width: COLUMN, alignItems: 'center', paddingHorizontal: 2 },
  names: { maxWidth: '100%', justifyContent: 'flex-end', marginBottom: 4 },
  ground: { borderRadius: 8, paddingHorizontal: 3 },
  name: { fontSize: 12, lineHeight: LINE, ...shade },
  filled: { textWrap: 'wrap' } as TextStyle,
  points: { fontSize: 13, lineHeight: POINTS, ...shade },
});
