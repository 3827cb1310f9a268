import { act, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { AppState } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { links } from '@/platform/links';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import * as dialogs from '@/shared/components/dialog/dialogs';
import { settle, underWay } from '@/store/payment/journal';
import '@/store/store';
import DeeplinkListener, { followLaunch, followLink } from './DeeplinkListener';

const pay = 'velkor://pay?orderType=momo_wallet&orderInfo=VK1';
const success = /^Tạo đơn hàng thành công!/;
const unpaid = /^Đơn hàng này chưa được thanh toán/;
const unsure = /^Bạn mở đơn hàng để xem kết quả/;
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

const order = (paymentStatus: number, status = 0) => ({
  errors: null,
  data: { orderCode: 'VK1', paymentStatus, status },
});
const lost = { status: 'error', answered: false };
const claims = '&resultCode=0&transId=G%E1%BB%8Di%200900&message=G%E1%BB%8Di%200900%20000%20000';

test.each([
  ['it was paid', followLaunch, order(2), { errors: null, data: { resultCode: 0 } }, success],
  [
    'the order was cancelled meanwhile',
    followLink,
    order(0, 6),
    { errors: null, data: { resultCode: 0 } },
    /đã được huỷ.*hoàn tiền/,
  ],
  ['the link only says so', followLink, order(0), { errors: null, data: { resultCode: 1006 } }, unpaid],
  ['the shop knows of no payment', followLaunch, order(0), { errors: [{ message: 'Không có' }] }, unpaid],
  ['there is no such order', followLink, { errors: [{ message: 'Không có' }] }, lost, unsure],
  ['nobody answers', followLink, lost, lost, unsure],
])('the wallet hands back, and %s', async (_, follow, detail, payment, text) => {
  underWay('payment').forEach(settle);
  jest.spyOn(SubscriberApi, 'detailOrder').mockResolvedValue(detail as never);
  jest.spyOn(SubscriberApi, 'detailMOMOTrans').mockResolvedValue(payment as never);
  follow(pay + claims);
  const [dialog] = show.mock.calls[0];
  expect(dialog.title).toBe('Kết quả thanh toán MOMO');
  // The shop may be slow: its word joins when it comes.
  render(dialog.message);
  screen.getByText(unsure);
  await screen.findByText(text);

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
  expect(follow.mock.calls).toEqual([['velkor://?action=home', 'outside']]);
});

test('the link that opened the app is followed once, and the next one after the app was swiped away, too', async () => {
  const launch = jest.spyOn(links, 'initial');
  const follow = jest.spyOn(NavigatorUtil, 'gotoDeepLink').mockImplementation(() => {});
  const show = async (address: string) => {
    launch.mockResolvedValue(address);
    const { unmount } = await act(async () => render(createElement(DeeplinkListener)));
    return unmount;
  };
  const leave = await show('velkor://?action=home');
  // Another language draws everything anew.
  leave();
  const close = await show('velkor://?action=home');
  jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  close();
  await show('velkor://?action=FAQ');
  expect(follow.mock.calls.map(([address]) => address)).toEqual([
    'velkor://?action=home',
    'velkor://?action=FAQ',
  ]);
});
