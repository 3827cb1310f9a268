import { settings } from '@/constants/settings';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { store } from '@/store/store';

/** What scripts and the browser's console reach as `velkor`, in builds that talk to a local back end. */
export const steer = {
  store,
  settings,
  navigate: NavigatorUtil.navigate,
  navigation: rootNavigation,
};
