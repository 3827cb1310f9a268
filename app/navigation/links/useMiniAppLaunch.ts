import { useState } from 'react';
import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { sameId } from '@/utils/sameId';
import { launchMiniApp, type LaunchOptions } from './launchMiniApp';

/** For lists of mini apps: `opening` is the one whose page is on its way. */
export function useMiniAppLaunch(options: LaunchOptions) {
  const [opening, setOpening] = useState<MiniAppRecord['appId'] | null>(null);
  const launch = async (appId: MiniAppRecord['appId']) => {
    setOpening(appId);
    await launchMiniApp(appId, options);
    setOpening((now) => (sameId(now, appId) ? null : now));
  };
  return { opening, launch };
}
