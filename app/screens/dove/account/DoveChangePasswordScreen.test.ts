import { checkChange } from './DoveChangePasswordScreen';

const RULE = 'Mật khẩu phải tối thiểu 6 ký tự, tối đa 20 ký tự và không được chứa ký tự đặc biệt';
const BLANK = 'Mật khẩu ko được chứa dấu cách';

it.each<[old: string, password: string, repeated: string, errors: string[], isValid: boolean]>([
  ['', 'PakoVui26', 'PakoVui26', ['Nhập mật khẩu cũ', '', ''], false],
  ['cu', 'Pako vui', 'Pako vui', ['', BLANK, ''], true],
  ['cu', 'Pa ko', 'Pa ko', ['', RULE, ''], false],
  ['cu', 'PakoVui26', 'khac', ['', '', 'Mật khẩu không đúng'], false],
  ['cu', 'cucucu', 'cucucu', ['', '', ''], true],
])('old "%s", new "%s", repeated "%s"', (old, password, repeated, errors, isValid) => {
  const found = checkChange({ old, password, repeated });
  expect([Object.values(found.errors), found.isValid]).toEqual([errors, isValid]);
});
