import { fireEvent, screen, waitFor } from '@testing-library/react';
import { appBridge } from '@/services/appBridge';
import { ActivationSubscriberActions, eKYCActions } from '@/store/activation/actions';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveActivationEkycScreen from '../activation/DoveActivationEkycScreen';
import DoveEkycScreen from './DoveEkycScreen';

const standin = withStandin();
const checked = { cmt: { idNumber: '079' } };

it.each([
  ['Tiếp tục', DoveActivationEkycScreen, () => store.getState().activationSubscriber.ekycInfo.cmt],
  [/^Căn cước/, DoveEkycScreen, () => store.getState().eKYC.ekycInfo.cmt],
])('opens the camera with no result of an earlier check: %s', async (name, Screen, card) => {
  logIn(standin());
  store.dispatch(ActivationSubscriberActions.setPhone('0795000111'));
  store.dispatch(
    ActivationSubscriberActions.setSubscriberInfo({ errors: null, data: { orderCode: 'A' } } as never),
  );
  store.dispatch(ActivationSubscriberActions.setEkycInfo(checked));
  store.dispatch(eKYCActions.setEkycInfo(checked));
  const found: unknown[] = [];
  showScreen(Screen);
  Object.assign(appBridge, {
    dialogs: { ...appBridge.dialogs, openIdentityCapture: () => found.push(card() ?? 'nothing') },
  });
  fireEvent.click(await screen.findByRole('button', { name }));
  await waitFor(() => expect(found).toEqual(['nothing']));
});
