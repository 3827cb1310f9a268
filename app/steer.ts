import { settings } from '@/constants/settings';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { shake } from '@/platform/shake';
import { AppActions } from '@/store/app/AppSlice';
import { persistor, store } from '@/store/store';

/** What scripts and the browser's console reach as `velkor`, in builds that talk to a local back end. */
export const steer = {
  store,
  settings,
  navigate: NavigatorUtil.navigate,
  navigation: rootNavigation,
  /** "DEV" keeps a log of the calls, which `navigate('DoveLogsScreen')` shows. */
  setEnv: (env: 'DEV' | 'PROD') => void store.dispatch(AppActions.updateState({ env })),
  /** Resolves once the next start would find the state as it is now. */
  stored: persistor.flush,
  /** Opens the recorder. */
  shake: shake.pretend,
};
