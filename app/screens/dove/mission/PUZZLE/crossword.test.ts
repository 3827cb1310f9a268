import { NOTHING, columnAfter, placeAt, textOf, type } from './crossword';

const row = (text: string) => Array.from(text, (letter) => letter.trim());

test.each([
  ['a small letter, and on to the next cell', '    ', 0, `${NOTHING}h`, false, 'H   ', 1],
  ['an accent made of two signs', '    ', 1, 'e\u0302\u0301', false, ' Ế  ', 2],
  ['an accent that is composed afterwards', 'VIET', 2, 'Ê', false, 'VIÊT', 2],
  ['an accent that comes when the focus has moved on', 'VIE ', 3, 'ê', true, 'VIÊ ', 3],
  ['a letter and its accent, given at once', 'D   ', 0, 'Dđ', true, 'Đ   ', 1],
  ['the same letter said twice', 'V   ', 0, 'v', true, 'V   ', 0],
  ['a key too fast for the focus', 'V   ', 0, 'Vi', true, 'VI  ', 2],
  ['a key in a cell that was full', 'V   ', 0, 'Vi', false, 'V   ', 1],
  ['a whole word at once', '    ', 0, 'việt!', false, 'VIỆT', 3],
  ['Backspace on a letter', 'VI  ', 1, '', false, 'V   ', 1],
  ['Backspace in an empty cell', 'V   ', 1, '', false, 'V   ', 0],
  ['Backspace at the start', '    ', 0, '', false, '    ', 0],
])('%s', (_, before, place, text, running, after, focus) => {
  const typed = type(row(before), place, text, running);
  expect([textOf(typed.letters), typed.place]).toEqual([after, focus]);
});

test('every answer crosses the keyword, and its mark follows its last letter', () => {
  const word = { question: '', answerLength: 5, keyIndex: 2 };
  expect([placeAt(4, word), placeAt(6, word), placeAt(8, word), columnAfter(word)]).toEqual([0, 2, 4, 9]);
});
