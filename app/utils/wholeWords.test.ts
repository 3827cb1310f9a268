import { wholeWords } from './wholeWords';

it.each([
  ['Thời hạn sử dụng', 'Thời_hạn sử_dụng'],
  ['85 Trần Hưng Đạo, TP. Hồ Chí Minh', '85 Trần Hưng Đạo, TP._Hồ_Chí_Minh'],
  ['Chuyển quyền sử dụng mất bao lâu?', 'Chuyển quyền sử_dụng mất bao lâu?'],
  ['Giữ ít nhất 90.000 đ, gần 5 đêm', 'Giữ ít nhất 90.000_đ, gần 5 đêm'],
  ['', ''],
])('keeps the words of “%s” whole', (text, whole) => {
  expect(wholeWords(text)).toBe(whole.replace(/_/g, '\u00A0'));
});
