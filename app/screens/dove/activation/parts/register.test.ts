import { appBridge } from '@/services/appBridge';
import type { ActivationOrder } from '@/services/api/SubscriberApi';
import { ActivationSubscriberSlice } from '@/store/activation/ActivationSubscriberSlice';
import { withStandin } from '../../../../../tests/withStandin';
import { register } from './register';

jest.mock('@/utils/sleep');

const standin = withStandin();
beforeAll(() => {
  const show = () => {};
  Object.assign(appBridge, { dialogs: { showDoveConfirmDialog: show, showDoveNotificationDialog: show } });
});

/** Both SIMs belong to one order. */
const sign = (phone: string) =>
  register({
    order: {
      orderCode: 'VK1',
      lstOrderMsisdn: [{ subsType: 1, simType: 'PHY', serialNumber: '123456' }],
    } as ActivationOrder,
    identity: {},
    held: { ...ActivationSubscriberSlice.getInitialState(), phone },
    signUrl: 'signature',
    again: () => {},
  });

it('says no more of a SIM than the server does, also when it answers a later press, and nothing of the other SIM', async () => {
  standin().order('/request-register', { loseReply: true });
  standin().order('/check-order-code', { drop: true }, 20);
  expect(await sign('0795120406')).toBeNull();
  standin().clearOrders();
  expect(await sign('0795128325')).toBe('done');
  expect(await sign('0795120406')).toEqual({ saysNow: 'Thuê bao này đã được kích hoạt' });
});
