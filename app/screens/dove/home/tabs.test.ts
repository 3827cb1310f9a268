import type { RegisteredPackage } from '@/services/api/AccountApi';
import type { Package } from '@/services/api/PackageApi';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { until } from '../../../../tests/until';
import { withStandin } from '../../../../tests/withStandin';
import { changeEnvironment } from './menu/leave';
import { restAtFoot } from './parts/restAtFoot';
import { allowancesOf, dataLeftOf, reachedThreshold } from './passport/allowances';
import { orderMiniApps } from './passport/orderMiniApps';
import { durationOf } from './passport/PassportCheck';
import { tileSize } from './promotions/DovePromotionTray';
import { shelvesOf } from '@/shared/packages/packageShelves';

jest.mock('@/platform/lottie', () => ({ __esModule: true, default: () => null }));

const standin = withStandin();
const pack = (more: Partial<RegisteredPackage>) => ({ packageCode: 'VK90', ...more });

test.each([
  [{ data: 1024, dataRemain: 768 }, '0.7/1.0GB'],
  [{ data: '1000', dataRemain: '500' }, '0.4/1.0GB'],
  [{ data: 1024 }, '0.0/1.0GB'],
  [{ data: 0, dataRemain: 5 }, null],
  [{}, null],
])('of %j there is %s left', (more, text) => expect(dataLeftOf(pack(more))).toBe(text));

test('only what a package has is shown, and every data package counts as reached', () => {
  expect(allowancesOf(pack({ othersCall: 50, othersCallRemain: 38, networkSms: '0' }))).toEqual([
    { label: 'Phút ngoại mạng miễn phí', text: '38/50 phút' },
  ]);
  const packages = [
    pack({ data: 10, dataRemain: 10 }),
    pack({ data: 0 }),
    pack({ data: 10, dataRemain: 11 }),
  ];
  expect(reachedThreshold(packages)).toEqual([packages[0]]);
});

test('apps that were opened come first, the latest before the others', () => {
  const [a, b, c, d] = ['A', 'B', 'C', 'D'].map((appId) => ({ appId }));
  const gone = { appId: 'X' };
  expect(orderMiniApps([a, b, c, d], [gone, b, a])).toEqual([b, a, c, d]);
  expect(orderMiniApps([a, b], [])).toEqual([a, b]);
});

test('toppings have a shelf of their own wherever they stand, and long cards are cut in a copy', () => {
  const lines = Array.from({ length: 5 }, (_, i) => ({ key: `${i}`, value: '' }));
  const long = { id: 1, type_name: '1 tháng', promotionAddtional: lines } as unknown as Package;
  const topping = { id: 2, type_name: 'Topping' } as Package;
  const inside = { id: 3, type_name: 'Topping' } as Package;
  const { main, toppings } = shelvesOf([[long, inside], [], [topping]]);
  expect(main.map((group) => group.map(({ id }) => id))).toEqual([[1, 3]]);
  expect(toppings.map(({ id }) => id)).toEqual([3, 2]);
  expect([main[0][0].promotionAddtional?.length, long.promotionAddtional?.length]).toEqual([4, 5]);
});

test.each([
  [undefined, 15],
  ['7', 7],
  [1, 1],
  [0, 15],
  [-3, 15],
  ['soon', 15],
])('a look about of %j takes %i seconds', (value, seconds) => expect(durationOf(value)).toBe(seconds));

test('two promotions fill the width, of three a strip of the last one shows', () => {
  expect([tileSize(1, 390), tileSize(2, 390), tileSize(3, 390)]).toEqual([165, 165, 310 / 2.1]);
});

test('the assistant rests at the nearer side, and clear of the ends of the screen', () => {
  const dragged = { x: -40, y: -200 };
  const rest = (x: number, y: number) => restAtFoot(x, y, dragged, 390, 844);
  expect([rest(360, 400), rest(30, 20), rest(360, 824)]).toEqual([
    { x: 0, y: -200 },
    { x: -260, y: -594 },
    { x: 0, y: 0 },
  ]);
});

test('the push token is cleared where and for whom it was set, before the environment changes', async () => {
  logIn(standin());
  const { userId } = store.getState().account.userInfo;
  changeEnvironment('DEV');
  expect([store.getState().app.env, store.getState().account.userInfo?.apiSecret]).toEqual([
    'DEV',
    undefined,
  ]);
  const sent = await until(() => standin().requests.find(({ path }) => path.endsWith('/clearToken')));
  expect([sent.userId, String(sent.headers.host).startsWith('chat.')]).toEqual([String(userId), true]);
  store.dispatch(AccountActions.logout());
});
