import { AccountActions } from '../app/store/account/AccountSlice';
import { store } from '@/store/store';
import { openSession } from '../standins/sessions';
import type { Standin } from './withStandin';

/** Signs the seeded subscriber (or another) in, as a login screen would. */
export function logIn(standin: Standin, userId = '100201') {
  const session = openSession(standin.world, userId);
  const { phone, type } = standin.world.subscribers.find((one) => one.userId === userId)!;
  const { apiSecret, refreshKey } = session;
  store.dispatch(AccountActions.enter({ userId, apiSecret, refreshKey, type, phone: [{ phone }] }));
  return session;
}
