import { changedArea } from './changedArea';

const picture = (rows: string) => Uint32Array.from(rows.replace(/\s/g, ''), Number);
const before = picture('0000 0000 0000');

test.each([
  ['nothing', '0000 0000 0000', undefined],
  ['one pixel in the last corner', '0000 0000 0001', { x: 3, y: 2, width: 1, height: 1 }],
  ['two that are apart', '0010 0000 1000', { x: 0, y: 0, width: 3, height: 3 }],
  ['a part of one row', '0000 0110 0000', { x: 1, y: 1, width: 2, height: 1 }],
])('%s has changed', (_, after, area) => expect(changedArea(before, picture(after), 4)).toEqual(area));
