import { isBlock, linesOf, parseBlock, piecesOf, withoutOpenBlock } from './embeddedBlocks';
import { contentOf, isMarkdown, isSameSender, kindOf } from './messageKind';

const block = (text: string) => `\${${text}}$`;
const item = (text: string) => ({ items: [{ id: 1, data: { text } }], row: 1, column: 1 });

it('finds the blocks of an answer, also over several lines', () => {
  const content = `Nè ${block('a\nb')} nha`;
  expect(piecesOf(content).map(isBlock)).toEqual([false, true, false]);
  expect([withoutOpenBlock('Nè ${"type'), withoutOpenBlock('Nè $'), withoutOpenBlock(content)]).toEqual([
    'Nè ',
    'Nè ',
    content,
  ]);
});

const data = item('Hôm nay, 10:30: đi "chơi" với Pako\'s');
it.each<[string, string, unknown]>([
  ['valid JSON stays as it is', JSON.stringify({ type: 'table', data }), { type: 'table', data }],
  ['without its outer braces', JSON.stringify({ type: 'table', data }).slice(1, -1), { type: 'table', data }],
  [
    'written by hand',
    "type: 'table', data: {row: 1, column: 1,\n items: [{id: 1, data: {text: 'A', icon: https://a.vn/b.png, on: True, off: None}}]}",
    {
      type: 'table',
      data: {
        row: 1,
        column: 1,
        items: [{ id: 1, data: { text: 'A', icon: 'https://a.vn/b.png', on: true, off: null } }],
      },
    },
  ],
  ['an apostrophe in one written by hand', "{type: 'table', data: {items: ['a'b']}}", null],
  ['another type', JSON.stringify({ type: 'chart', data }), null],
  ['nothing', ' ', null],
])('reads a block: %s', (_, text, expected) => expect(parseBlock(block(text))).toEqual(expected));

it('lays the cells out line by line', () => {
  const items = [1, 2, 3, 4, 5].map((id) => ({ id, data: { text: String(id) } }));
  const ids = (row: number, column: number, count = 5) =>
    linesOf({ row, column, items: items.slice(0, count) }).map((line) => line.map(({ id }) => id));
  expect(ids(2, 2, 3)).toEqual([[1, 2], [3]]);
  expect(ids(2, 2)).toEqual([
    [1, 2],
    [3, 4],
  ]);
  expect([ids(0, 2), ids(1e9, 1).length]).toEqual([[], 5]);
});

it('knows what a message shows, and who says it', () => {
  const picture = 'https://a.vn/b.png';
  const kinds = [
    { content: picture },
    { image: picture },
    { image: picture, content: 'Gì đây?' },
    { content: 'A' },
  ];
  expect(kinds.map((one) => kindOf(one))).toEqual(['image', 'image', 'all', 'text']);
  const film = 'https://a.vn/b.mp4';
  const shown = [
    ...kinds,
    { image: film, content: `Nè ${film}` },
    { content: film, metadata: { type: 'video/mp4' } },
  ];
  expect(
    shown
      .map((one, i) => contentOf(one, i === 5 ? 'image' : undefined))
      .map((one) => [one.shown?.content, one.words]),
  ).toEqual([
    [picture, ''],
    [picture, ''],
    [picture, 'Gì đây?'],
    [undefined, 'A'],
    [film, 'Nè '],
    [film, ''],
  ]);
  expect(['**a** https://a.vn', '[a](https://a.vn)', 'xem https://a.vn'].map(isMarkdown)).toEqual([
    true,
    true,
    false,
  ]);
  expect(isSameSender({ customerId: 'c' }, { customerId: 7 })).toBe(true);
  expect(isSameSender({ accountId: 1 }, {})).toBe(false);
});
