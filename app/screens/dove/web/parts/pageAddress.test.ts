import { settings } from '@/constants/settings';
import { deepLinkIn, pageAddress } from './pageAddress';

const me = { name: 'Minh Anh', phone: '84912345678', device: 'd-1' };
const url = 'https://velkor.vn/a?phone=1&x=2#top';

test.each([
  [{ url }, me, 'x=2&fullname=Minh+Anh&phone=0912345678&uuid=d-1'],
  [
    { url, title: 'T', closeLink: 'https://c', fullscreen: true, injectedJavascripts: 'x()' },
    {},
    'phone=1&x=2',
  ],
  [
    { url, phone: '2', x: ['3', '4'], data: { a: 1 } },
    me,
    'fullname=Minh+Anh&phone=2&uuid=d-1&x=3&x=4&data=%7B%22a%22%3A1%7D',
  ],
  [{ url, anonymous: true, from: 'sms' }, me, 'phone=1&x=2&from=sms'],
])('%j tells the page %s', (params, visitor, query) => {
  expect(pageAddress(params, visitor)).toBe(`https://velkor.vn/a?${query}#top`);
});

test.each(['http://api.velkor.vn/a', ' http://api.velkor.vn/a', 'HTTP://api.velkor.vn/a'])(
  'nobody on the way reads or answers "%s"',
  (plain) => {
    const { secure } = settings;
    Object.assign(settings, { secure: true });
    expect(pageAddress({ url: plain }, me)).toMatch(/^https:\/\/api\.velkor\.vn\/a\?fullname/);
    Object.assign(settings, { secure });
  },
);

test.each([
  [
    'https://c/done?deepLink=velkor%3A%2F%2F%3Faction%3Dtopup%26amount%3D5',
    'velkor://?action=topup&amount=5',
  ],
  ['https://c/done%3FdeepLink%3Dvelkor%3A%2F%2F%3Faction%3Dtopup', 'velkor://?action=topup'],
  ['https://c/done?deepLink=velkor%253A%252F%252F%253Faction%253Dhome', 'velkor://?action=home'],
  ['https://c/done?deepLink=velkor://home&sale=5%', null],
  ['https://c/done?x=1', null],
])('%s leads to %s', (address, link) => expect(deepLinkIn(address)).toBe(link));
