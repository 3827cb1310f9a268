import { act, renderHook } from '@testing-library/react';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import * as dialogs from '@/shared/components/dialog/dialogs';
import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import type { CheckoutForm } from './CheckoutForm';
import { useVoucher } from './useVoucher';

const ask = jest.spyOn(dialogs, 'showDoveConfirmDialog').mockReturnValue(() => {});
const refuse = jest.spyOn(dialogs, 'showDoveNotificationDialog').mockReturnValue(() => {});

function open(form: Partial<CheckoutForm>, isFrozen = false) {
  const change = jest.fn();
  const cart = [{ sim: { msisdn: '1', is_eSim: true }, packages: [], services: [] } as unknown as CartItem];
  const filled = { voucherCode: '', voucher: null, paymentMethod: 'MOMO', ...form } as CheckoutForm;
  const { result } = renderHook(() => useVoucher({ form: filled, cart, price: 1, isFrozen, change }));
  return { change, voucher: result.current };
}

it.each([
  ['goes with another way to pay', false, { paymentMethod: 'QR', voucher: null }],
  ['waits for its own where no code can be entered any more', true, { paymentMethod: 'QR' }],
])('a voucher %s', (_, isFrozen, changed) => {
  const { change, voucher } = open({ voucher: { voucherCode: 'A', paymentMethod: 'MOMO' } }, isFrozen);
  voucher.changeMethod('QR');
  expect(change).not.toHaveBeenCalled();
  ask.mock.calls.at(-1)?.[0].options?.[0].onPress?.();
  expect(change.mock.calls).toEqual([[changed]]);
});

it('leaves the code of a free delivery in its field where nothing is delivered', async () => {
  jest.spyOn(SubscriberApi, 'checkVoucher').mockResolvedValue({ errors: null, data: { type: 'FREESHIP' } });
  const { change, voucher } = open({ voucherCode: 'freeship' });
  await act(() => voucher.apply());
  expect([change, refuse].map(({ mock }) => mock.calls)).toEqual([[], []]);
});
