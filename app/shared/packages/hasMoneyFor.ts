import { appBridge } from '@/services/appBridge';
import { badNews, showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { mainBalance } from '@/store/account/mainBalance';
import { thunkGetProfile } from '@/store/account/operations';
import { store } from '@/store/store';

export const tellTooPoor = () =>
  showDoveConfirmDialog({
    title: 'Thất bại',
    ...badNews('Số tiền trong tài khoản của bạn không đủ để đăng ký gói cước này'),
    options: [
      { title: 'Nạp tiền', type: 'default', onPress: () => appBridge.NavigatorUtil?.gotoDoveTopUp() },
      { title: 'Đóng', type: 'cancel' },
    ],
  });

/** False when the balance is too low: the user has been told. Without an answer the server will say so itself. */
export async function hasMoneyFor(price: unknown): Promise<boolean> {
  const profile = await store.dispatch(thunkGetProfile());
  const isTooPoor =
    thunkGetProfile.fulfilled.match(profile) && mainBalance(profile.payload.data) < Number(price);
  if (isTooPoor) tellTooPoor();
  return !isTooPoor;
}
