import type { MiniAppLaunchLink } from '@/navigation/links/MiniAppLaunchLink';

export type MiniAppParams = {
  /** Further fields go into the page's address. */
  MiniApp: { link: MiniAppLaunchLink; [field: string]: unknown };
  DoveListMiniAppScreen: undefined;
  /** The app as it stands in the list: nobody else describes it. */
  DoveDetailMiniAppScreen: { app: { appId: string | number } };
};
