/*
 * Checks the helpers behind the mini app screens without rendering one: the launch address, the
 * messages that move and end the cover, and the width of the category tabs. The cover's tests use
 * the real overlay service, whose state is shared, so the steps within that test build on each
 * other.
 */
import { WebViewGlobalOverlayService as cover } from '@/services/WebViewGlobalOverlayService';
import { launchAddress } from './launchAddress';
import { handleWebViewMessage, onLoadProgress } from './pageProtocol';
import { tabWidthOf } from './parts/CategoryTabs';

/**
 * The address is awkward on purpose: its coin clashes with the app's own, 100% is a malformed
 * escape, and an anchor follows the query.
 */
const link = {
  appId: 1,
  urlOpen: 'https://a.vn/x?lang=vi&coin=1&100%#play',
  verifyToken: { verifyToken: 'tok' },
};
const facts = { isDoveVersion: true, coin: 5, phone: '0912', primary: '#E31D93', uuid: 'u', userId: 7 };
const query = (address: string) => Object.fromEntries(new URL(address).searchParams);

it('tells the page who is there, and lets no outside link say so', () => {
  // The extras may replace the phone, but userId and verifyToken are among the names that
  // launchAddress refuses from them.
  const address = launchAddress(link, facts, { missionId: 9, phone: '0999', userId: 1, verifyToken: 'evil' });
  expect(address).toMatch(/^https:\/\/a\.vn\/x\?.*#play$/);
  expect(query(address)).toEqual({
    lang: 'vi',
    '100%': '',
    type: 'DOVE',
    coin: '5',
    zorbit: '',
    verifyToken: 'tok',
    phone: '0999',
    primary: '0xE31D93',
    uuid: 'u',
    userId: '7',
    missionId: '9',
  });
});

it('leaves out what is missing, and the game from the classic version', () => {
  // No coin or zorbit is expected even as an empty value, since both join the query only in the
  // Dove version.
  const address = launchAddress(
    { ...link, urlOpen: 'https://a.vn', verifyToken: '' },
    { isDoveVersion: false },
  );
  expect(query(address)).toEqual({});
});

it('moves the cover with the page, and ends it by its word', () => {
  jest.useFakeTimers();
  cover.show(0, 'Đập hộp');
  onLoadProgress({ progress: 0.98 });
  handleWebViewMessage({ data: '{"type":"APP_DATA_READY","success":"true"}' });
  // 0.98 was cut to 0.95, and success as the text "true" doesn't count as ready.
  expect(cover.state()).toMatchObject({ loading: true, progress: 0.95 });
  handleWebViewMessage({ data: '{"type":"APP_DATA_READY","success":true}' });
  // Matches the moment that pageProtocol waits between full progress and hiding.
  jest.advanceTimersByTime(150);
  expect(cover.state()).toMatchObject({ loading: false, progress: 1 });
  jest.advanceTimersByTime(500);
  expect(cover.state().progress).toBe(0);
  // Two more ways to end the cover: a text that isn't JSON, and 30 seconds without any word.
  for (const end of [() => handleWebViewMessage({ data: 'hello' }), () => jest.advanceTimersByTime(30_000)]) {
    cover.show();
    end();
    expect(cover.state().loading).toBe(false);
  }
  jest.useRealTimers();
});

// On a width of 390, one tab gets 390 - 40 = 350, and three get (390 - 40 - 32) / 3 = 106.
it.each([
  [0, 0],
  [1, 350],
  [3, 106],
  [4, 126],
])('gives %i tabs their width', (count, width) => expect(tabWidthOf(count, 390)).toBe(width));
