import { rowsOf } from './rowsOf';

interface Item {
  id: number | string;
  name?: string;
  level?: string;
  user?: { phone?: string };
  images?: { name: string; url?: string }[];
}
const like = { level: '', images: [{ name: '' }] };

it.each<[what: string, sent: unknown, row: Item | null]>([
  ['no record', null, null],
  ['a record without its id', { name: 'x' }, null],
  [
    'nulls at any depth',
    { id: 1, name: null, user: { phone: null }, images: [null, { name: 'a', url: null }] },
    { id: 1, level: '', user: {}, images: [{ name: 'a' }] },
  ],
  ['a number for a text', { id: 1, level: 3, images: [] }, { id: 1, level: '3', images: [] }],
  [
    'odd entries within',
    { id: '1', level: {}, images: ['x', { url: 'u' }] },
    { id: '1', level: '', images: [{ name: '', url: 'u' }] },
  ],
  ['no list where one belongs', { id: 1, images: 'none' }, { id: 1, level: '', images: [] }],
])('lets %s break nobody who reads the list', (_, sent, row) => {
  expect(rowsOf<Item>([sent, { id: 9 }], 'id', like)).toEqual([
    ...(row ? [row] : []),
    { id: 9, level: '', images: [] },
  ]);
});

it('leaves rows that are well as they are', () => {
  const rows = [{ id: 1, user: { phone: '1' } }];
  expect(rowsOf<Item>(rows, 'id')[0]).toBe(rows[0]);
});
