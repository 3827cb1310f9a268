import { appBridge } from '@/services/appBridge';
import { deepLinks, readLink } from './deepLinks';
import * as moves from './moves';

jest.mock('@/platform/openAddress', () => ({ openAddress: jest.fn() }));
const { openAddress } = jest.requireMock<{ openAddress: jest.Mock }>('@/platform/openAddress');

let navigate: jest.SpyInstance;
let replace: jest.SpyInstance;
beforeEach(() => {
  jest.restoreAllMocks();
  openAddress.mockReset();
  navigate = jest.spyOn(moves.untyped, 'navigate').mockImplementation(() => {});
  replace = jest.spyOn(moves.untyped, 'replace').mockImplementation(() => {});
  jest.spyOn(moves, 'goBack').mockImplementation(() => {});
  appBridge.store = { getState: () => ({ dove: {}, chat: { chatgpt: {} } }), dispatch: jest.fn() } as never;
});

test('a query keeps its texts, and brings records parsed and repeated fields together', () => {
  expect(readLink('velkor://app?id=07&data=%7B%22a%22%3A1%7D&x=1&x=2#id=9')).toEqual({
    id: '07',
    data: { a: 1 },
    x: ['1', '2'],
  });
});

test.each([
  ['velkor://app?action=topup&amount=50000', 'DoveTopUpScreen', { action: 'topup', amount: '50000' }],
  ['velkor://app?action=FAQ&id=1', 'DoveFAQ', { action: 'FAQ', id: '1' }],
  // Nothing that every object has is taken for an action.
  ['velkor://app?action=constructor', 'Doveconstructor', { action: 'constructor' }],
  ['https://example.com/news?id=3', 'DoveWebViewScreen', { id: '3', url: 'https://example.com/news?id=3' }],
])('%s opens %s', (address, name, params) => {
  deepLinks.gotoDeepLink(address);
  expect(navigate.mock.calls).toEqual([[name, params]]);
  expect(openAddress).not.toHaveBeenCalled();
});

test("a link gives a screen only what its row reads, and opens no page that is the app's own", () => {
  deepLinks.gotoDeepLink('velkor://app?action=homeTab&scrollToTop=false&x=1');
  deepLinks.gotoDeepLink('velkor://app?action=WebViewScreen&url=https%3A%2F%2Fa.vn&html=%3Cb%3E');
  deepLinks.gotoDeepLink('velkor://app?action=PaymentWebviewScreen&url=https%3A%2F%2Fa.vn');
  expect(navigate.mock.calls).toEqual([
    ['DoveHomeScreen', { scrollToTop: false }],
    ['DoveWebViewScreen', { action: 'WebViewScreen', url: 'https://a.vn' }],
  ]);
});

test('a link may replace the screen, call a number, or lead nowhere', () => {
  deepLinks.gotoDeepLink('velkor://app?action=badgeScreen&method=replace');
  expect(replace).toHaveBeenCalledWith('DoveBadgeScreen', expect.anything());
  deepLinks.gotoDeepLink('tel:18001234');
  expect(openAddress).toHaveBeenCalledWith('tel:18001234');
  deepLinks.gotoDeepLink('velkor://app');
  deepLinks.gotoDeepLink('');
  expect([navigate.mock.calls.length, openAddress.mock.calls.length]).toEqual([0, 1]);
});
