import { parseBoolean } from '@/utils/parseBoolean';
import { withDefaults } from './readConfig';
import { useAppSelector } from '@/store/hooks';

const NONE: never[] = [];

/** The remote configuration over the built-in values. Each switch is read in one form only: see `DefaultConfig`. */
export const useConfig = () => useAppSelector(({ app }) => withDefaults(app.config));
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
export const useShowDoveSwitchButton = () => useConfig().showDoveSwitchButton;
/** The music feature is on. */
export const useNct = () => parseBoolean(useConfig().nctEnabled);
/** The school contest is on. */
export const useCommunityEnabled = () => parseBoolean(useConfig().communityEnabled);
/** The app is with a store's reviewers: it speaks English and leaves some offers out. */
export const useInReview = () => useConfig().inReview === 'true';
export const useCurrentLanguage = () => useAppSelector(({ app }) => app.language);
