import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { get, post, quiet } from './send';

const base = `${EndpointConfig.baseUrlChat}/api/v1/lifestyle/app`;

export const MiniAppApi = {
  getMiniApps: () => get<unknown, { apps: MiniAppRecord[]; categories: unknown[] }>(`${base}/`, null, quiet),

  /** `token`: the launch token of the mini app. */
  getVerifyToken: (appId: string | number, notShowError = false) =>
    post<unknown, { token: unknown }>(`${base}/open`, { appId }, { notShowError, skipLimit: true }),
};
