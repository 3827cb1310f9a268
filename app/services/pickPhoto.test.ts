import { imagePicker } from '@/platform/imagePicker';
import { pickOnce } from './pickPhoto';

jest.mock('@/platform/imagePicker', () => ({ imagePicker: {} }));

test.each([
  ['a phone, which may still fetch the film', true, 1],
  ['a browser, whose chooser may have closed without a word', false, 2],
])('a second press on %s', (where, tellsEnd, choosers) => {
  Object.assign(imagePicker, { tellsEnd });
  const pick = jest.fn(() => new Promise(() => {}));
  void pickOnce(where, pick);
  void pickOnce(where, pick);
  expect(pick).toHaveBeenCalledTimes(choosers);
});
