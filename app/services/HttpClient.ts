import axios, { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { GlobalSettings } from '@/constants/GlobalSettings';
import type { ServerValue } from './ApiResponse';
import { appBridge } from './appBridge';
import { developmentUrl } from './developmentUrl';
import { EndpointConfig } from './EndpointConfig';

const client = axios.create();

interface Renewal {
  data?: { apiSecret?: string; refreshKey?: string };
}

/** Asks for a new personal secret, around this client: none of its defaults may go along. */
const askForSecret = (refreshKey: string) =>
  axios.post<Renewal>(
    developmentUrl(`${EndpointConfig.baseApiUrl}/auth/refreshlogin`),
    new URLSearchParams({ user_id: String(GlobalSettings.UserId ?? ''), refresh_key: refreshKey }).toString(),
    { headers: { apisecret: GlobalSettings.AppSecret, 'content-type': 'application/x-www-form-urlencoded' } },
  );

/** Renews the login with one key. True when the app holds a secret to try again with. */
async function renew(refreshKey: string): Promise<boolean> {
  const { store, AccountActions } = appBridge;
  // Another login, or another call's renewal, may have replaced the key meanwhile: then that one counts.
  const isCurrent = () => GlobalSettings.RefreshToken === refreshKey;
  try {
    const { data } = await askForSecret(refreshKey);
    const { apiSecret, refreshKey: nextKey = refreshKey } = data?.data ?? {};
    if (!isCurrent()) return Boolean(GlobalSettings.ApiSecret);
    if (!apiSecret) return false;
    GlobalSettings.ApiSecret = apiSecret;
    GlobalSettings.RefreshToken = nextKey;
    if (AccountActions) {
      store?.dispatch(AccountActions.updateApiSecret(apiSecret));
      store?.dispatch(AccountActions.updateRefreshKey(nextKey));
    }
    return true;
  } catch (error) {
    if (!isCurrent()) return Boolean(GlobalSettings.ApiSecret);
    if (isAxiosError(error) && error.response?.status === 402) {
      Object.assign(GlobalSettings, { ApiSecret: '', RefreshToken: '', UserId: null });
      if (AccountActions) store?.dispatch(AccountActions.setUserInfo({}));
    }
    throw error;
  }
}

let renewal: { key: string; done: Promise<boolean> } | null = null;

/** Calls that meet an expired login at the same time share one renewal. */
const renewOnce = (key: string) => {
  if (renewal?.key !== key) {
    const done = renew(key).finally(() => {
      if (renewal?.done === done) renewal = null;
    });
    renewal = { key, done };
  }
  return renewal.done;
};

type Result = AxiosResponse | { data: ServerValue; headers: AxiosResponse['headers'] };

/** The one client of the app's servers. An expired login is renewed once for each request. */
export const HttpClient = {
  defaults: client.defaults,

  async request(request: AxiosRequestConfig & { headers: Record<string, string> }): Promise<Result> {
    try {
      const reply = await client.request(request);
      return reply.data ? { data: reply.data, headers: reply.headers } : reply;
    } catch (error) {
      const sent = request.headers.apisecret;
      const expired = isAxiosError(error) && error.response?.status === 401 && GlobalSettings.RefreshToken;
      if (!expired) throw error;
      // A secret that was renewed while this call was under way needs no further renewal.
      const renewed =
        GlobalSettings.ApiSecret && sent !== GlobalSettings.ApiSecret && sent !== GlobalSettings.AppSecret;
      if (!renewed && !(await renewOnce(GlobalSettings.RefreshToken))) throw error;
      const reply = await client.request({
        ...request,
        headers: Object.assign({}, request.headers, { apisecret: GlobalSettings.ApiSecret }),
      });
      return reply.data ? { data: reply.data, headers: reply.headers } : reply;
    }
  },
};
