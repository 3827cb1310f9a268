import dayjs from 'dayjs';
import { contacts } from '@/platform/contacts';
import { store } from '@/store/store';
import { namesOf, readContacts } from './readContacts';

const person = (name: string, ...numbers: string[]) => ({
  name,
  emails: [],
  phoneNumbers: numbers.map((number) => ({ number, type: 'di động' })),
});
const mum = person('Mẹ ', '0903 112 233', '');

afterEach(() => {
  globalThis.permissionStates = undefined;
  jest.useRealTimers();
});

it('knows a number by its digits, however they are grouped', () => {
  const names = namesOf([mum, person('Ba', '0903112233', '+84 912 345 679')]);
  expect(['0903112233', '0912345679', ''].map((number) => names.get(number))).toEqual([
    'Mẹ',
    undefined,
    undefined,
  ]);
});

it('asks again three whole days after a refusal, and then keeps what it reads', async () => {
  const readAll = jest.spyOn(contacts, 'readAll').mockResolvedValue([mum]);
  const later = (hours: number) =>
    jest.useFakeTimers({ now: dayjs().add(hours, 'hour').toDate(), doNotFake: ['setTimeout'] });
  globalThis.permissionStates = { contacts: 'blocked' };
  await readContacts();
  globalThis.permissionStates = undefined;
  later(71);
  await readContacts();
  expect(readAll).not.toHaveBeenCalled();
  later(2);
  await readContacts();
  expect(store.getState().transaction.allContacts).toEqual([mum]);
});
