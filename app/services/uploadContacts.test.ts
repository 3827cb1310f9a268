import * as alert from '@/platform/alert';
import { contacts } from '@/platform/contacts';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { AppActions } from '@/store/app/AppSlice';
import { store } from '@/store/store';
import { logIn } from '../../tests/logIn';
import { withStandin } from '../../tests/withStandin';
import { askForContacts } from './askForContacts';
import { toEntries, uploadContacts } from './uploadContacts';

const standin = withStandin();

/** What the user has met, in its order. Each is answered at once. */
const met: string[] = [];
beforeEach(() => {
  met.length = 0;
  jest.spyOn(alert, 'showAlert').mockImplementation((_title, _message, buttons) => {
    met.push('words');
    buttons?.[0].onPress?.();
  });
});
afterEach(() => {
  globalThis.permissionStates = undefined;
  jest.restoreAllMocks();
});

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
});

it.each([
  ['android', ['words', 'question', 'question']],
  ['ios', ['question', 'question']],
] as const)(
  'tells what becomes of them before the first question of a phone with %s',
  async (os, expected) => {
    const { os: before } = device;
    Object.assign(device, { os });
    store.dispatch(AppActions.updateState({ isContactsExplained: false }));
    globalThis.permissionStates = { contacts: 'denied' };
    const { request } = permissions;
    jest.spyOn(permissions, 'request').mockImplementation((what) => {
      met.push('question');
      return request(what);
    });
    // An impatient second tap, then another visit.
    await Promise.all([askForContacts(), askForContacts()]);
    await uploadContacts();
    expect(met).toEqual(expected);
    Object.assign(device, { os: before });
  },
);
