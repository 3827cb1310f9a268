import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, TextInput, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import type { PuzzleWord } from '@/services/api/DoveApi';
import { Font } from '@/theme/Font';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { COLUMNS, columnAfter, KEY_COLUMN, NOTHING, placeAt, type Letters } from './crossword';

export type Verdict = 'right' | 'wrong' | null;

interface Props {
  row: number;
  word: PuzzleWord;
  /** The first column that is drawn, and the one after the last. */
  from: number;
  to: number;
  letters: Letters;
  verdict: Verdict;
  /** The letter that has the focus; null when another row has it, -1 when it stays with the row alone. */
  focus: number | null;
  /** Its letters can be changed now. */
  open: boolean;
  /** A check has just failed: it shakes, in red when the word was wrong. */
  shakes: 'red' | 'plain' | null;
  onFocus: (row: number, place: number) => void;
  /** `composing`: the keyboard may still change or repeat this letter. */
  onType: (row: number, place: number, text: string, composing: boolean) => void;
}

/** 28 to a column where there is room. */
const STEP = Math.min(28, (Const.fullScreenWidth - 8) / COLUMNS);
const SIZE = STEP - 4;

const LOOK = {
  key: { ground: '#3D72F4', ink: '#FFFFFF', edge: '#1F3FA8' },
  other: { ground: '#AEEAFF', ink: '#3D72F4', edge: '#5AA8D8' },
  keyHere: { ground: '#FFBC00', ink: '#3D72F4', edge: '#B87400' },
  otherHere: { ground: '#FFECAD', ink: '#3D72F4', edge: '#D9A83A' },
  keyRed: { ground: '#CC0000', ink: '#FFFFFF', edge: '#7A0010' },
  otherRed: { ground: '#FF3636', ink: '#FFFFFF', edge: '#B3001C' },
};
const lookOf = (isKey: boolean, here: boolean, red: boolean) => {
  const name = isKey ? 'key' : 'other';
  return LOOK[red ? (`${name}Red` as const) : here ? (`${name}Here` as const) : name];
};

/** One word of the crossword: a field for each letter, and a mark behind it once it was judged. */
function PuzzleRow(props: Props) {
  const { row, word, from, to, letters, verdict, focus, open, shakes, onFocus, onType } = props;
  const { icons } = useAppTheme();
  const still = useReducedMotion();
  const fields = useRef<(TextInput | null)[]>([]);
  const [shake] = useState(() => new Animated.Value(0));
  const [wave] = useState(() => new Animated.Value(0));
  const solvedAtFirst = useRef(verdict === 'right');

  useEffect(() => {
    if (focus !== null && focus >= 0) fields.current[focus]?.focus();
  }, [focus]);

  useEffect(() => {
    if (!shakes || still) return undefined;
    const run = Animated.timing(shake, {
      toValue: 1,
      duration: 500,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => {
      run.stop();
      shake.setValue(0);
    };
  }, [shake, shakes, still]);

  // A word that was found runs once through its letters.
  useEffect(() => {
    if (verdict !== 'right' || solvedAtFirst.current || still) return undefined;
    const run = Animated.timing(wave, {
      toValue: 1,
      duration: 260 + 50 * letters.length,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [wave, verdict, letters.length, still]);

  const hop = (place: number) => {
    const all = 260 + 50 * letters.length;
    const [from, to] = [(50 * place) / all, (50 * place + 260) / all];
    return wave.interpolate({
      inputRange: [from, (from + to) / 2, to],
      outputRange: [0, -9, 0],
      extrapolate: 'clamp',
    });
  };
  const x = shake.interpolate({ inputRange: [0, 0.2, 0.8, 1], outputRange: [0, -10, 10, 0] });
  const marked = verdict !== null && letters.every(Boolean) && columnAfter(word) < COLUMNS;

  return (
    <Animated.View
      role="group"
      aria-label={word.question}
      style={[styles.row, { transform: [{ translateX: x }] }]}
    >
      {Array.from({ length: to - from }, (_, i) => {
        const column = from + i;
        const place = placeAt(column, word);
        if (place < 0 || place >= word.answerLength) {
          return (
            <View key={column} style={styles.place}>
              {marked && column === columnAfter(word) && (
                <Image
                  accessible
                  role="img"
                  aria-label={verdict === 'right' ? 'Đúng' : 'Sai'}
                  source={verdict === 'right' ? icons.icDovePuzzleRight : icons.icDovePuzzleWrong}
                  style={styles.mark}
                />
              )}
            </View>
          );
        }
        const look = lookOf(column === KEY_COLUMN, focus !== null, shakes === 'red');
        return (
          <Animated.View key={column} style={[styles.place, { transform: [{ translateY: hop(place) }] }]}>
            <TextInput
              ref={(field) => {
                fields.current[place] = field;
              }}
              aria-label={`Hàng ${row + 1}, ô ${place + 1}`}
              value={letters[place] || NOTHING}
              selection={{ start: 1, end: 1 }}
              editable={open}
              autoCapitalize="characters"
              autoCorrect={false}
              autoComplete="off"
              spellCheck={false}
              onFocus={() => onFocus(row, place)}
              onChange={({ nativeEvent }) =>
                onType(
                  row,
                  place,
                  nativeEvent.text,
                  Boolean((nativeEvent as { isComposing?: boolean }).isComposing),
                )
              }
              style={[
                styles.cell,
                { backgroundColor: look.ground, color: look.ink, ...hardEdge(look.edge, 2) },
                focus === place && open && styles.here,
              ]}
            />
          </Animated.View>
        );
      })}
    </Animated.View>
  );
}

export default memo(PuzzleRow);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', marginBottom: 4 },
  place: { width: STEP, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  cell: {
    width: SIZE,
    height: SIZE,
    padding: 0,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: 'transparent',
    textAlign: 'center',
    textAlignVertical: 'center',
    fontFamily: Font.semiBold,
    fontSize: 14,
    caretColor: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
  } as object,
  here: { borderColor: '#E31D93' },
  mark: { width: 14, height: 14 },
});
