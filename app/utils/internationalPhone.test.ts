import { internationalPhone } from './internationalPhone';

test.each([
  ['0912 345 678', '+84912345678'],
  ['+84 (912) 345-678', '+84912345678'],
  ['84912345678', '+84912345678'],
  ['912345678', '+84912345678'],
  // Its own first digits, not the country's.
  ['849876543', '+84849876543'],
  ['0849876543', '+84849876543'],
  ['+840912345678', null],
  ['0084912345678', null],
  ['1900 1234', null],
  ['', null],
])('a contact saved as "%s" becomes %s', (saved, number) => expect(internationalPhone(saved)).toBe(number));
