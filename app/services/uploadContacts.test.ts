import { contacts } from '@/platform/contacts';
import { logIn } from '../../tests/logIn';
import { withStandin } from '../../tests/withStandin';
import { toEntries, uploadContacts } from './uploadContacts';

const standin = withStandin();

const person = (name: string, ...numbers: string[]) => ({
  name,
  emails: [],
  phoneNumbers: numbers.map((number) => ({ number, type: '' })),
});

it('names each number once more with its owner, without prefix, blanks and hyphens', () => {
  const known = [
    person('Lan', '0795-111 204', '+84 795 111 204'),
    person('', '0795111204'),
    person('Mẹ'),
    person('Tổng đài', '1900 1234', ''),
  ];
  expect(toEntries(known).map(({ name, phone }) => `${name} ${phone}`)).toEqual([
    'Lan 795111204',
    'Lan 795111204',
    'Tổng đài 19001234',
    'Tổng đài ',
  ]);
});

it('sends nothing without the right, and all of it with a part', async () => {
  logIn(standin());
  jest.spyOn(contacts, 'readAll').mockResolvedValue([person('Lan', '0795111204')]);
  const sent = () => standin().requests.filter(({ path }) => path.endsWith('/friend/upload'));
  globalThis.permissionStates = { contacts: 'denied' };
  expect(await uploadContacts()).toBe(false);
  expect(sent()).toHaveLength(0);
  globalThis.permissionStates = { contacts: 'limited' };
  expect(await uploadContacts()).toBe(true);
  expect(sent()).toHaveLength(1);
  globalThis.permissionStates = undefined;
});
