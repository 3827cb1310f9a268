import { GlobalSettings } from '@/constants/GlobalSettings';
import { AccountActions } from '../app/store/account/AccountSlice';
import { store } from '@/store/store';
import { openSession } from '../standins/sessions';
import type { Standin } from './withStandin';

/** Signs the seeded subscriber (or another) in, as a login screen would. */
export function logIn(standin: Standin, userId = '100201') {
  const session = openSession(standin.world, userId);
  const { phone, type } = standin.world.subscribers.find((one) => one.userId === userId)!;
  const { apiSecret, refreshKey } = session;
  Object.assign(GlobalSettings, {
    ApiSecret: apiSecret,
    RefreshToken: refreshKey,
    UserId: userId,
    phone,
    gafType: type,
  });
  store.dispatch(AccountActions.updateUserInfo({ userId, apiSecret, refreshKey, type, phone: [{ phone }] }));
  return session;
}
