import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import * as dialogs from '@/shared/components/dialog/dialogs';
import { followLaunch, followLink } from './DeeplinkListener';

const pay = 'velkor://pay?orderType=momo_wallet&orderInfo=VK1';
const success = /^Tạo đơn hàng thành công!/;
let show: jest.SpyInstance;
let inView: jest.SpyInstance;
beforeEach(() => {
  jest.restoreAllMocks();
  show = jest.spyOn(dialogs, 'showDoveNotificationDialog').mockReturnValue(() => {});
  jest.spyOn(rootNavigation, 'isReady').mockReturnValue(true);
  inView = jest
    .spyOn(rootNavigation, 'getCurrentRoute')
    .mockReturnValue({ key: 'a', name: 'DoveHomeScreen' });
});

test.each([
  [
    'the app was started',
    followLaunch,
    '&transId=123&message=Xong%20r%E1%BB%93i',
    /^Xong rồi\nMã giao dịch: 123$/,
  ],
  ['the wallet says nothing', followLaunch, '', /^$/],
  ['a text has a bare percent sign', followLaunch, '&message=Gi%E1%BA%A3m%205%25', /^Giảm 5%$/],
  ['the app was running', followLink, '&message=paid', success],
  ['it was paid', followLink, '&resultCode=0&message=paid', success],
  ['it was cancelled', followLink, '&resultCode=1006&message=Refused', /^Refused$/],
  ['another query follows', followLink, '&resultCode=0?resultCode=5&message=x', success],
])('a payment ends in a dialog when %s', (_, follow, more, text) => {
  follow(pay + more);
  const [dialog] = show.mock.calls[0];
  expect(dialog).toMatchObject({ title: 'Kết quả thanh toán MOMO', message: expect.stringMatching(text) });

  const open = jest.spyOn(NavigatorUtil, 'gotoDoveOrderResult').mockImplementation(() => {});
  dialog.onConfirm();
  dialog.onDimiss();
  expect(open.mock.calls).toEqual([[{ orderCode: 'VK1' }], [{ orderCode: 'VK1' }]]);
});

test('the payment page deals with its payment itself; any other link is followed', () => {
  inView.mockReturnValue({ key: 'a', name: 'DovePaymentWebviewScreen' });
  const follow = jest.spyOn(NavigatorUtil, 'gotoDeepLink').mockImplementation(() => {});
  followLink(pay);
  followLink('velkor://?action=home');
  expect(show).not.toHaveBeenCalled();
  expect(follow.mock.calls).toEqual([['velkor://?action=home']]);
});
