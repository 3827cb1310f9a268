import { GlobalSettings } from '@/constants/GlobalSettings';
import { settings } from '@/constants/settings';
import { HttpError, sendHttp, type HttpReply, type HttpRequest } from '@/platform/network/sendHttp';
import { appBridge } from '@/services/appBridge';
import { elapsed } from '@/utils/elapsed';
import { sameLogin } from '@/utils/sameLogin';
import { hearServerTime } from '@/utils/serverTime';
import { withoutNulls } from '@/utils/withoutNulls';
import { developmentUrl } from './developmentUrl';
import { EndpointConfig } from './EndpointConfig';

const statusOf = (error: unknown) => (error instanceof HttpError ? error.response?.status : undefined);

interface Renewal {
  apiSecret?: string;
  refreshKey?: string;
}

const UNREADABLE = 502;

interface Asked extends HttpRequest {
  /** Nobody reads the reply: without a body it says as much. */
  isUnread?: boolean;
}

/**
 * The app's servers answer with a record. An empty body, a null or a web page (the login page of a hotel's Wi-Fi,
 * a gateway that speaks for them) is no answer of theirs, whatever its status says.
 */
async function ask({ isUnread, ...request }: Asked): Promise<HttpReply> {
  const askedAt = elapsed();
  const reply = await sendHttp({ patience: settings.patience, ...request });
  if (isUnread && reply.data === '') reply.data = { errors: null };
  if (typeof reply.data === 'object' && reply.data) {
    // The answer to a GET may have been kept on the way, with the time at which it was given.
    if (request.method !== 'get') hearServerTime(reply.headers.date, askedAt);
    // No screen looks out for a nothing in a list.
    return { ...reply, data: withoutNulls(reply.data, true) };
  }
  throw new HttpError('Unreadable reply', request, { ...reply, status: UNREADABLE, data: null });
}

/** Asks for a new personal secret, around this client: none of its defaults may go along. */
async function askForSecret(refreshKey: string): Promise<Renewal> {
  const fields = { user_id: String(GlobalSettings.UserId ?? ''), refresh_key: refreshKey };
  const { data } = await ask({
    method: 'post',
    url: developmentUrl(`${EndpointConfig.baseApiUrl}/auth/refreshlogin`),
    headers: { apisecret: GlobalSettings.AppSecret, 'content-type': 'application/x-www-form-urlencoded' },
    data: Object.entries(fields)
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&'),
  });
  return (data as { data?: Renewal | null }).data ?? {};
}

/** True when there is a new secret to ask again with. A refusal ends the session in the reply chain. */
async function renewLogin(key: string): Promise<boolean> {
  const isLeft = () => GlobalSettings.RefreshToken !== key;
  try {
    const { apiSecret, refreshKey } = await askForSecret(key);
    if (!apiSecret || isLeft()) return false;
    const { store, persistor, AccountActions } = appBridge;
    if (AccountActions) store?.dispatch(AccountActions.renew({ apiSecret, refreshKey: refreshKey || key }));
    await persistor?.flush();
    return true;
  } catch (error) {
    // What the server thinks of a login that has been left says nothing about the one that came since.
    if (isLeft()) return false;
    // Whatever has become of the renewal: what it was for has been refused.
    throw Object.assign(error as HttpError, { isUndone: true });
  }
}

/** A server takes a key only once, so all who hold the same one wait for the same renewal. */
let renewal: { key: string; done: Promise<boolean> } | undefined;
let isLast = false;

function renewOnce(): Promise<boolean> {
  const key = GlobalSettings.RefreshToken;
  if (renewal?.key !== key) {
    if (isLast) return new Promise(() => {});
    const done = renewLogin(key).finally(() => {
      if (renewal?.done === done) renewal = undefined;
    });
    renewal = { key, done };
  }
  return renewal.done;
}

/** The app goes on elsewhere with the key that this leaves: resolves once no renewal is on its way, and none begins. */
export async function endRenewals() {
  isLast = true;
  await renewal?.done.catch(() => {});
}

/** Headers that every request gets unless it brings its own. */
const defaults: Record<string, string> = {};

const send = (request: Asked) => ask({ ...request, headers: { ...defaults, ...request.headers } });

/** Refused although the login has been renewed since: the secret that it left with was simply the old one. */
const isOutdated = (sent: string | undefined) =>
  Boolean(sent) && sent !== GlobalSettings.AppSecret && sent !== GlobalSettings.ApiSecret;

/** The one client of the app's servers. An expired login is renewed once for each request. */
export const HttpClient = {
  defaults,

  /** `anonymous`: others read and answer on this line, so no refusal there may bring the personal secret out. */
  async request(request: Asked, anonymous = false): Promise<HttpReply> {
    const isHere = sameLogin();
    // Somebody else may have logged in since: what was asked for one user isn't asked again for another.
    const isSameUser = () => GlobalSettings.RefreshToken !== '' && isHere();
    try {
      return await send(request);
    } catch (error) {
      const status = statusOf(error);
      if (anonymous || (status !== 401 && status !== 402) || !isSameUser()) throw error;
      const hasNewSecret = isOutdated(request.headers?.apisecret) || (status === 401 && (await renewOnce()));
      if (!hasNewSecret || !isSameUser()) throw error;
      return send({ ...request, headers: { ...request.headers, apisecret: GlobalSettings.ApiSecret } });
    }
  },
};
