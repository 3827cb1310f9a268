import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Toast } from '@/services/Toast';
import { isBusy } from '@/utils/once';
import { thunkGetS2SProfile } from '@/store/dove/socialOperations';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveS2SUpdateDownloadRefScreen from './DoveS2SUpdateDownloadRefScreen';

jest.mock('@/utils/sleep');

const standin = withStandin();

it('says who stands as the referrer when an earlier code had been saved unheard', async () => {
  standin().world.referrals = { 100201: { refDownload: 'S2S.MINHANH', refEdit: 0, entries: [] } };
  const told = jest.spyOn(Toast, 'show').mockImplementation(() => {});
  logIn(standin());
  await store.dispatch(thunkGetS2SProfile());
  showScreen(DoveS2SUpdateDownloadRefScreen);
  const enter = async (code: string) => {
    fireEvent.change(await screen.findByPlaceholderText('Nhập mã người giới thiệu'), {
      target: { value: code },
    });
    fireEvent.click(screen.getByText('Tiếp tục'));
    await waitFor(() => expect(isBusy('referral/referer')).toBe(false));
  };
  standin().order('/s2s/update-download-ref', { loseReply: true });
  standin().order('/s2s/profile', { drop: true }, 20);
  await enter('S2S.KIETDANG');
  expect(told).not.toHaveBeenCalled();
  standin().clearOrders();
  await enter('S2S.LAN');
  await screen.findByText('Kiệt');
  expect(told).toHaveBeenCalledWith('Bạn đã nhập mã của người này từ lần trước rồi');
  expect(screen.queryByText(/toẹt vừi/)).toBeNull();
});
