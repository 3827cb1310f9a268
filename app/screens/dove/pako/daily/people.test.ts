import type { Contact } from '@/platform/contacts/types';
import { matching, sectionsOf, toChosen } from './people';

const person = (familyName: string | undefined, givenName: string, ...numbers: string[]): Contact => ({
  name: givenName,
  familyName,
  givenName,
  emails: [],
  phoneNumbers: numbers.map((number) => ({ number, type: 'mobile' })),
});
const people = [
  person('Trần', 'Văn', '0912000111', '+84 33 444'),
  person('Bình', 'An', '0987'),
  person('bảo', 'Ngọc'),
  person('Bac', 'Tư'),
  person(undefined, 'Lan', '0903'),
];
const namesOf = (sections: ReturnType<typeof sectionsOf>) =>
  sections.map(({ title, data }) => [title, ...data.map(({ givenName }) => givenName)]);

test('people stand by their family name, and who has none under the given one', () => {
  expect(namesOf(sectionsOf(people))).toEqual([
    ['L', 'Lan'],
    ['B', 'Tư'],
    ['b', 'Ngọc'],
    ['B', 'An'],
    ['T', 'Văn'],
  ]);
});

test.each([
  ['TRAN', ['Văn']],
  ['van', ['Văn']],
  ['33 4', ['Văn']],
  ['098', ['An']],
  [' ', ['Lan', 'Tư', 'Ngọc', 'An', 'Văn']],
  ['', ['Lan', 'Tư', 'Ngọc', 'An', 'Văn']],
  ['nobody', []],
])('"%s" finds %j', (text, found) => {
  const shown = matching(sectionsOf(people), text).flatMap(({ data }) => data);
  expect(shown.map(({ givenName }) => givenName)).toEqual(found);
});

test('a chosen contact takes its first number along, and a birthday only if there is one', () => {
  expect(toChosen(people[0])).toEqual({ name: 'Văn', phone: '0912000111', birthday: '' });
  const born = { day: 3, month: 12, year: 2004 };
  expect(toChosen({ ...people[2], birthday: born })).toEqual({
    name: 'Ngọc',
    phone: undefined,
    birthday: '3/12/2004',
  });
});
