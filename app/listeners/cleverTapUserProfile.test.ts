import type { SimOrder } from '@/services/api/SubscriberApi';
import { rootReducer } from '@/store/rootReducer';
import type { RootState } from '@/store/RootState';
import { cleverTapUserProfile } from './cleverTapUserProfile';

const initial = rootReducer(undefined, { type: 'start' }) as RootState;
const userInfo = {
  userId: 5,
  apiSecret: 'secret',
  name: 'Nguyễn Văn A',
  subscriberInfo: { genderText: 'Nam', startDateTime: '02/03/2025 10:11:12' },
};
const registeredPackages = [
  { packageCode: 'TOP1', expireTime: '01/02/2027 00:30:00' },
  { packageCode: 'VK90', expireTime: '05/02/2027 08:00:00' },
  { packageCode: 'TOP2', expireTime: 'soon' },
];
const profile = (account: object, packageList: unknown[] = [], orders: object[] = []) =>
  cleverTapUserProfile(
    {
      ...initial,
      account: { ...initial.account, userInfo, ...account },
      app: { ...initial.app, packageList },
    } as RootState,
    orders as SimOrder[],
  );

test('tells the package of a number from what was added to it', () => {
  const toppings = [[{ code: 'VK90', type_name: '1 tháng' }], ['TOP1', 'TOP2'].map(asTopping)];
  const seen = profile({ registeredPackages }, toppings);
  expect(seen).toMatchObject({
    CurrentFoundationPackage: 'VK90',
    ExpiredFoundationPackage: new Date(2027, 1, 5, 8),
    AddonPackage1: 'TOP1',
    ExpiredAddOn1: new Date(2027, 1, 1, 0, 30),
    AddonPackage2: 'TOP2',
    ExpiredAddOn2: undefined,
  });
  const before = profile({ registeredPackages });
  expect(before.CurrentFoundationPackage).toBe('TOP1');
  expect(before).not.toHaveProperty('AddonPackage1');
});

const asTopping = (code: string) => ({ code, type_name: 'Topping' });

test('sends the shape of a name, never the name or the secret', () => {
  const seen = profile({ profile: [{ type: 2 }, { type: 1, balance: '42000' }] });
  expect(seen).toMatchObject({
    Name: '****** *** *',
    Gender: 'M',
    RegistrationDate: new Date(2025, 2, 2),
    'Account Balance': 42000,
    Birthday: null,
    userId: null,
  });
  expect(JSON.stringify(seen)).not.toMatch(/secret|Nguyễn/);
});

test('counts paid orders and dates the first and the last', () => {
  const orders = [
    { genDate: '20260102030405', paymentStatus: '2' },
    { genDate: '20260203040506', paymentStatus: 1 },
  ];
  expect(profile({}, [], orders)).toMatchObject({
    NumberOfOrders: 2,
    NumberOfSuccessOrders: 1,
    FirstOrderDate: new Date(2026, 0, 2, 3, 4, 5),
    RecentOrderDate: new Date(2026, 1, 3, 4, 5, 6),
  });
});
