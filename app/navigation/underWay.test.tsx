import { act } from '@testing-library/react';
import { showBlankScreens } from '../../tests/blankScreens';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { openNamed } from './openNamed';
import { plan } from './plan';
import { fromOutside, goBack, navigate, replace, rootRoutes } from './moves';
import { shortcuts } from './shortcuts';

const names = {
  home: 'DoveHomeNavigateScreen',
  talk: 'DoveThreadDetailScreen',
  call: 'DialCallScreen',
  pay: 'DovePaymentWebviewScreen',
  order: 'DoveOrderResultScreen',
  chats: 'DoveChatHomeScreen',
  places: 'DoveAddressPickerScreen',
  gift: 'DoveGiftDetailScreen',
  proof: 'DoveActivationEkycScreen',
  sim: 'DoveActivationVerifySimScreen',
} as const;
const ask = jest.fn();

/** The stack in short: what lies on the home, each with what it is about. */
const seen = () =>
  rootRoutes()
    .slice(1)
    .map(({ name, params = {} }) => {
      const { callee, ...ids } = params as Record<string, unknown>;
      const about = callee ? (callee as { id: number }).id : Object.values(ids).find(Boolean);
      const short = Object.entries(names).find(([, long]) => long === name)?.[0];
      return about ? `${short} ${String(about)}` : short;
    })
    .join(', ');

const talk = (threadId: number) => () => shortcuts.gotoDoveThreadDetailSrceen({ threadId });
const notice = (id: number) => () => fromOutside(talk(id));
const call = (id: number) => () => navigate('DialCallScreen', { callee: { id }, video: false });
const pay = (orderCode: string) => () => navigate('DovePaymentWebviewScreen', { orderCode });
const order = (orderCode: string) => () => navigate('DoveOrderResultScreen', { orderCode });
const gift = (giftId: number) => () => navigate('DoveGiftDetailScreen', { giftId });
const places = () => navigate('DoveAddressPickerScreen');
const link = (name: keyof typeof names, fields?: object, replaces?: boolean) => () =>
  fromOutside(() => openNamed(names[name], fields, { replaces }));
const home = link('home');

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(appBridge, { dialogs: { showDoveConfirmDialog: ask } });
  store.dispatch(AccountActions.enter({ userId: 1, apiSecret: 'a' }));
  showBlankScreens(Object.values(names));
});

test.each([
  ['a notice of the friend on the phone', [talk(5), call(5), talk(5)], 'talk 5, call 5, talk 5'],
  ['nothing in between', [talk(5), order('A'), talk(5)], 'talk 5'],
  ['a notice of an open conversation', [talk(5), gift(1), notice(5), notice(7), notice(5)], 'talk 5'],
  ['twenty notices', Array.from({ length: 20 }, (_, i) => notice(i + 1)), 'talk 1, talk 20'],
  ['a second call', [call(5), talk(7), call(7)], 'call 5'],
  ['a link to the list below', [link('chats'), call(5), link('chats')], 'chats, call 5, chats'],
  ['a link that replaces', [pay('A'), link('order', { orderCode: 'B' }, true)], 'pay A, order B'],
  ['a link that replaces what is done', [order('A'), link('order', { orderCode: 'B' }, true)], 'order B'],
  ['the home below a link that replaces', [link('order', { orderCode: 'B' }, true)], 'order B'],
  ['the app’s own way on', [pay('A'), () => replace('DoveOrderResultScreen', { orderCode: 'A' })], 'order A'],
  ['another payment', [pay('A'), order('B'), pay('B')], 'pay A, order B, pay B'],
  ['pickers of two screens', [gift(1), places, gift(2), places], 'gift 1, places, gift 2, places'],
  ['a reminder', [link('sim'), link('proof'), order('A'), link('sim', { phone: '' })], 'sim, proof'],
  ['home from above it', [pay('A'), order('B'), () => shortcuts.resetToDoveHome()], 'pay A'],
  ['home in the place of', [pay('A'), order('B'), () => replace('DoveHomeNavigateScreen')], 'pay A'],
  ['home', [order('B'), () => shortcuts.resetToDoveHome()], ''],
])('what is under way stays: %s', async (_, moves, expected) => {
  for (const move of moves) await act(async () => move());
  expect(seen()).toBe(expected);
  expect(ask).not.toHaveBeenCalled();
});

test('a link to the home asks before it ends a call, and back leads to it', async () => {
  for (const move of [call(5), order('A'), home]) await act(async () => move());
  expect(seen()).toBe('call 5, order A');
  const { message, options } = ask.mock.lastCall[0];
  expect(message).toMatch('gọi điện');
  await act(async () => goBack());
  expect(seen()).toBe('call 5');
  await act(async () => options[0].onPress());
  expect(seen()).toBe('');
});

test('what the app was opened with leads on, though nothing lies below it', () => {
  const next = { name: names.proof, how: 'replace' } as const;
  expect(plan([{ name: names.sim }], next).stack).toEqual([{ name: names.proof }]);
});

test('home after a purchase keeps the tab that was chosen since a link named one', () => {
  const params = { screen: 'DoveStoreScreen' };
  const [open] = plan([{ name: names.home, params }, { name: names.order }], {
    name: names.home,
    how: 'replace',
  }).stack;
  // Another object would be a new wish for that tab.
  expect(open.params).toBe(params);
});
