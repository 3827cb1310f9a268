import { withDefaults } from './readConfig';
import { switches, type SwitchName } from './switches';
import { useAppSelector } from '@/store/hooks';

const NONE: never[] = [];

/** The remote configuration over the built-in values. Its switches are read with `useSwitch`. */
export const useConfig = () => useAppSelector(({ app }) => withDefaults(app.config));
/** Whether a remote switch is on. */
export const useSwitch = (name: SwitchName) =>
  useAppSelector(({ app }) => switches[name][0](withDefaults(app.config)[name]));
export const useDoveVersion = () => useAppSelector(({ app }) => Boolean(app.isDoveVersion));
export const useEnv = () => useAppSelector(({ app }) => app.env);
export const useDeviceId = () => useAppSelector(({ app }) => app.deviceId);
/** The app listener's word on whether the app is in front; `utils/useAppState` asks the phone itself. */
export const useAppState = () => useAppSelector(({ app }) => app.appState);
export const useFirstLogin = () => useAppSelector(({ app }) => app.firstLogin);
export const useHomeGallery = () => useAppSelector(({ app }) => app.bannerList?.home_gallery);
export const usePackageList = () => useAppSelector(({ app }) => app.packageList ?? NONE);
export const useHotPackageList = () => useAppSelector(({ app }) => app.hotPackages ?? NONE);
export const useUnReadCount = () => useAppSelector(({ notification }) => notification.totalUnreadCount);
export const useShowDoveSwitchButton = () => useSwitch('showDoveSwitchButton');
/** The music feature is on. */
export const useNct = () => useSwitch('nctEnabled');
/** The school contest is on. */
export const useCommunityEnabled = () => useSwitch('communityEnabled');
/** The app is with a store's reviewers: it speaks English and leaves some offers out. */
export const useInReview = () => useSwitch('inReview');
export const useCurrentLanguage = () => useAppSelector(({ app }) => app.language);
/** Developers may change the environment and look at the requests. */
export function useDevSwitch() {
  const [shown, inReview, isForced] = [
    useSwitch('showDevSwitch'),
    useInReview(),
    useSwitch('forceProdVersion'),
  ];
  return Boolean(shown) && !inReview && !isForced;
}
