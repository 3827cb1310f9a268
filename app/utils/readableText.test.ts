import { readableText } from './readableText';

test.each([
  ['Chào bạn', 'Chào bạn'],
  [12, '12'],
  [{ vi: 'Chào bạn', en: 'Hello' }, 'Chào bạn'],
  [{ code: 3, message: { text: 'Hết hạn' } }, 'Hết hạn'],
  [[{ phone: ['Số chưa đúng'] }, 'Thiếu tên'], 'Số chưa đúng\nThiếu tên'],
  [{}, ''],
  [null, ''],
  [true, ''],
])('of %j one can read %j', (value, text) => expect(readableText(value)).toBe(text));
