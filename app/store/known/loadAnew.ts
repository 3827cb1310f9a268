import { appBridge } from '@/services/appBridge';
import { initPackages, thunkGetProfile } from '@/store/account/operations';
import { selectLogged, selectVelkorUser } from '@/store/account/selectors';
import { activeApp } from '@/store/app/operations';
import { askForGame } from '@/store/dove/askForGame';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { FORGET_ANSWERS } from '@/store/persistence/rehydrate';
import { askSteadily } from './askSteadily';

/** For a screen that can't be drawn from what the servers have said: all of it goes, and is asked for once more. */
export function loadAnew() {
  const { dispatch, getState } = appBridge.store!;
  dispatch({ type: FORGET_ANSWERS });
  const logged = selectLogged(getState());
  if (logged) for (const own of [thunkGetDoveUser, loadProfile]) askSteadily(own);
  // Money and packages would be missing until the user comes back to the app.
  if (selectVelkorUser(getState())) for (const own of [thunkGetProfile, initPackages]) askSteadily(own);
  askForGame(logged, true);
  void dispatch(activeApp(undefined));
}
