import axios, { isAxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { GlobalSettings } from '@/constants/GlobalSettings';
import type { ServerValue } from './ApiResponse';
import { appBridge } from './appBridge';
import { developmentUrl } from './developmentUrl';
import { EndpointConfig } from './EndpointConfig';

const client = axios.create();

export type HttpRequest = Omit<AxiosRequestConfig, 'headers'> & { headers: Record<string, string> };
type Reply = AxiosResponse | { data: ServerValue; headers: AxiosResponse['headers'] };

const statusOf = (error: unknown) => (isAxiosError(error) ? error.response?.status : undefined);

/** Asks for a new personal secret, around this client: none of its defaults may go along. */
const askForSecret = (refreshKey: string) =>
  axios.post<{ data?: { apiSecret?: string; refreshKey?: string } | null }>(
    developmentUrl(`${EndpointConfig.baseApiUrl}/auth/refreshlogin`),
    new URLSearchParams({ user_id: String(GlobalSettings.UserId ?? ''), refresh_key: refreshKey }).toString(),
    { headers: { apisecret: GlobalSettings.AppSecret, 'content-type': 'application/x-www-form-urlencoded' } },
  );

function forgetLogin() {
  Object.assign(GlobalSettings, { ApiSecret: '', RefreshToken: '', UserId: null });
  const { store, AccountActions } = appBridge;
  if (AccountActions) store?.dispatch(AccountActions.setUserInfo({}));
}

function takeLogin(apiSecret: string, refreshKey: string) {
  Object.assign(GlobalSettings, { ApiSecret: apiSecret, RefreshToken: refreshKey });
  const { store, AccountActions } = appBridge;
  if (!AccountActions) return;
  store?.dispatch(AccountActions.updateApiSecret(apiSecret));
  store?.dispatch(AccountActions.updateRefreshKey(refreshKey));
}

/**
 * Renews the login of `user`. True when there is a secret to ask again with: also when another call has renewed the
 * login meanwhile, for then the refusal of the old key says nothing about the new one.
 */
async function renewLogin(user: typeof GlobalSettings.UserId): Promise<boolean> {
  const key = GlobalSettings.RefreshToken;
  const isSameUser = () => GlobalSettings.UserId === user && GlobalSettings.RefreshToken !== '';
  const isReplaced = () => GlobalSettings.RefreshToken !== key;
  try {
    const { apiSecret, refreshKey } = (await askForSecret(key)).data?.data ?? {};
    if (apiSecret && isSameUser()) takeLogin(apiSecret, refreshKey || GlobalSettings.RefreshToken);
    return isSameUser() && (Boolean(apiSecret) || isReplaced());
  } catch (error) {
    if (isReplaced()) return isSameUser();
    if (statusOf(error) === 402) forgetLogin();
    throw error;
  }
}

async function send(request: HttpRequest): Promise<Reply> {
  const reply = await client.request<ServerValue>(request);
  return reply.data ? { data: reply.data, headers: reply.headers } : reply;
}

/** The one client of the app's servers. An expired login is renewed once for each request. */
export const HttpClient = {
  defaults: client.defaults,

  async request(request: HttpRequest): Promise<Reply> {
    const user = GlobalSettings.UserId;
    try {
      return await send(request);
    } catch (error) {
      // Somebody else may have logged in since: what was asked for one user isn't asked again for another.
      const renewable =
        statusOf(error) === 401 && GlobalSettings.RefreshToken && GlobalSettings.UserId === user;
      if (!renewable || !(await renewLogin(user))) throw error;
      return send({ ...request, headers: { ...request.headers, apisecret: GlobalSettings.ApiSecret } });
    }
  },
};
