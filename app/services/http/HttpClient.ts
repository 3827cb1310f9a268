import { GlobalSettings } from '@/constants/GlobalSettings';
import { HttpError, sendHttp, type HttpReply, type HttpRequest } from '@/platform/network/sendHttp';
import { appBridge } from '@/services/appBridge';
import { developmentUrl } from './developmentUrl';
import { EndpointConfig } from './EndpointConfig';

const statusOf = (error: unknown) => (error instanceof HttpError ? error.response?.status : undefined);

interface Renewal {
  apiSecret?: string;
  refreshKey?: string;
}

/** Asks for a new personal secret, around this client: none of its defaults may go along. */
async function askForSecret(refreshKey: string): Promise<Renewal> {
  const fields = { user_id: String(GlobalSettings.UserId ?? ''), refresh_key: refreshKey };
  const { data } = await sendHttp({
    method: 'post',
    url: developmentUrl(`${EndpointConfig.baseApiUrl}/auth/refreshlogin`),
    headers: { apisecret: GlobalSettings.AppSecret, 'content-type': 'application/x-www-form-urlencoded' },
    data: Object.entries(fields)
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&'),
  });
  return (data as { data?: Renewal } | null)?.data ?? {};
}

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
    const { apiSecret, refreshKey } = await askForSecret(key);
    if (apiSecret && isSameUser()) takeLogin(apiSecret, refreshKey || GlobalSettings.RefreshToken);
    return isSameUser() && (Boolean(apiSecret) || isReplaced());
  } catch (error) {
    if (isReplaced()) return isSameUser();
    if (statusOf(error) === 402) forgetLogin();
    throw error;
  }
}

/** Headers that every request gets unless it brings its own. */
const defaults: Record<string, string> = {};

const send = (request: HttpRequest) => sendHttp({ ...request, headers: { ...defaults, ...request.headers } });

/** The one client of the app's servers. An expired login is renewed once for each request. */
export const HttpClient = {
  defaults,

  async request(request: HttpRequest): Promise<HttpReply> {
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
