import type { PuzzleWord } from '@/services/api/DoveApi';

export const COLUMNS = 13;
/** The column in which the keyword stands. */
export const KEY_COLUMN = 6;

/**
 * What an empty cell holds. Keyboards of phones often say nothing of a Backspace in an empty field; this one has
 * something to delete.
 */
export const NOTHING = '\u200B';

/** One text for each letter, empty while the cell is. */
export type Letters = string[];

export const emptyRow = ({ answerLength }: PuzzleWord): Letters =>
  Array.from({ length: answerLength }, () => '');
export const lettersOf = (text: string | undefined): Letters =>
  Array.from((text ?? '').normalize('NFC').toUpperCase());
export const isFull = (letters: Letters) => letters.every(Boolean);
/** As the server takes it: a blank for each empty cell. */
export const textOf = (letters: Letters) => letters.map((letter) => letter || ' ').join('');

/** Which letter of the answer a column shows; below 0 or past its end for none. */
export const placeAt = (column: number, { keyIndex }: PuzzleWord) => column - (KEY_COLUMN - keyIndex);
/** The column just after the last letter. */
export const columnAfter = ({ keyIndex, answerLength }: PuzzleWord) => KEY_COLUMN - keyIndex + answerLength;

/** The columns that some word needs, with its mark: empty ones would push the crossword to one side. */
export const usedColumns = (words: readonly PuzzleWord[]): [from: number, to: number] =>
  words.length
    ? [
        Math.max(0, Math.min(...words.map(({ keyIndex }) => KEY_COLUMN - keyIndex))),
        Math.min(COLUMNS, Math.max(...words.map(columnAfter)) + 1),
      ]
    : [0, COLUMNS];

const plain = (letter: string) => letter.normalize('NFD')[0].replace('Đ', 'D');
/** Keyboards that compose make it out of a letter that they have given already. */
const isAccented = (letter: string, from: string) =>
  letter !== from && from === plain(from) && plain(letter) === from;

export interface Typed {
  letters: Letters;
  /** The cell that takes the focus. */
  place: number;
}

/**
 * What a field's new text does to its row. `running` says that its letter was typed a moment ago: then what follows
 * belongs to the next cells, however fast it came.
 */
export function type(row: Letters, place: number, text: string, running: boolean): Typed {
  const letters = [...row];
  const last = row.length - 1;
  const old = row[place];
  const now = lettersOf(text.replace(/[\u200B\s]/g, ''));
  if (!now.length) {
    letters[place] = '';
    return { letters, place: old ? place : Math.max(0, place - 1) };
  }
  if (old && now.length === 1) {
    // Keyboards that compose change the accent of a letter that stands already, or say the same again.
    letters[place] = now[0];
    return { letters, place: plain(now[0]) === plain(old) ? place : Math.min(last, place + 1) };
  }
  if (running) {
    // The accent comes when the focus has moved on, or with the letter that it changes.
    const at = old ? place : place - 1;
    const newest = now[now.length - 1];
    if (at >= 0 && now.length === (old ? 2 : 1) && isAccented(newest, row[at])) {
      letters[at] = newest;
      return { letters, place: old ? Math.min(last, place + 1) : place };
    }
  }
  if (old && !running) return { letters, place: Math.min(last, place + 1) };
  const more = old ? now.slice(1) : now;
  let next = old ? place + 1 : place;
  for (const letter of more) {
    if (next > last || letters[next]) break;
    letters[next++] = letter;
  }
  return { letters, place: Math.min(last, next) };
}
