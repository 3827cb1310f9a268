import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { eKYCActions } from '@/store/activation/actions';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveUpdateInfoResultScreen from './DoveUpdateInfoResultScreen';

const standin = withStandin();

it('keeps what was typed while the occupations were on their way', async () => {
  logIn(standin());
  store.dispatch(eKYCActions.updateEkycInfo({ cmt: { cmtInfo: { full_name: 'MINH ANH', id: '079' } } }));
  standin().order('/others/getlistjobs', { drop: true });
  showScreen(DoveUpdateInfoResultScreen);
  const name = await waitFor(() => screen.getByDisplayValue('MINH ANH'));
  await act(() => new Promise((done) => setTimeout(done, 100)));
  standin().order('/others/getlistjobs', { delay: 200 });
  fireEvent.click(screen.getByRole('button', { name: /^Ngành nghề/ }));
  await act(async () => void fireEvent.change(name, { target: { value: 'NGUYỄN MINH ANH' } }));
  fireEvent.click(await waitFor(() => screen.getByText('Kinh doanh tự do')));
  await waitFor(() =>
    expect(store.getState().eKYC.ekycInfo.cmt).toEqual({
      cmtInfo: { full_name: 'NGUYỄN MINH ANH', id: '079', job: { code: '3', name: 'Kinh doanh tự do' } },
    }),
  );
});
