import { GlobalSettings } from '@/constants/GlobalSettings';
import { device } from '@/platform/device';
import { appBridge } from '@/services/appBridge';

export type HeaderValue = string | number | boolean | null | undefined;
export type RequestHeaders = Record<string, HeaderValue>;

const SOCIAL = ['APPLE', 'FACEBOOK', 'GOOGLE'];

/** The settings take what they lack of the session from the store, which knows it first after a start. */
function fillSession() {
  const { apiSecret, refreshKey, userId, type, phone } = appBridge.store?.getState().account.userInfo ?? {};
  // With the secret all of them are new: the first request may find it expired.
  const isNew = !GlobalSettings.ApiSecret && apiSecret;
  if (isNew && refreshKey) GlobalSettings.RefreshToken = refreshKey;
  const held = { ApiSecret: apiSecret, UserId: userId, gafType: type, phone: phone?.[0]?.phone };
  const lacks = ([name, value]: [string, unknown]) =>
    value && (isNew || !GlobalSettings[name as keyof typeof held]);
  Object.assign(GlobalSettings, Object.fromEntries(Object.entries(held).filter(lacks)));
}

/** Whether nobody is logged in. */
export function isGuest() {
  fillSession();
  return !GlobalSettings.ApiSecret;
}

/** Who is asking. A caller may name the secret itself: null leaves the header out. */
export function identityHeaders(given: RequestHeaders): RequestHeaders {
  fillSession();
  const { ApiSecret, AppSecret, UserId, phone, gafType, isDoveVersion } = GlobalSettings;
  return {
    ...given,
    apisecret: given.apisecret === undefined ? ApiSecret || AppSecret : given.apisecret,
    userid: UserId || (ApiSecret ? given.userid : ''),
    phone: phone || (ApiSecret ? given.phone : ''),
    type: ApiSecret ? (SOCIAL.includes(gafType) ? gafType : 'VELKOR') : given.type,
    concept: isDoveVersion ? 'DOVE' : 'NORMAL',
  };
}

/** Headers travel as plain characters only. */
const plain = (text: string) =>
  text.replace(/[^\x20-\x7e]/g, (c) => `\\u${c.charCodeAt(0).toString(16).padStart(4, '0')}`);

/** Servers refuse a request whose headers are too long, so a route with a picture in its params only gives its name. */
const LONGEST = 4000;

/** What opens a partner's page is nobody else's business. */
const withoutToken = (key: string, value: unknown) => (key === 'verifyToken' ? undefined : value);

function routeHeaders(withParams: boolean): RequestHeaders {
  const headers: RequestHeaders = {};
  try {
    const navigation = appBridge.rootNavigation;
    const routes = (navigation?.isReady() && navigation.getRootState()?.routes) || [];
    const add = (header: string, route?: { name: string; params?: object }) => {
      if (!route) return;
      const { name, params } = route;
      const whole = withParams ? plain(JSON.stringify({ name, params }, withoutToken)) : '';
      headers[header] = whole && whole.length <= LONGEST ? whole : JSON.stringify({ name });
    };
    add('screen', routes.at(-1));
    add('prevScreen', routes.at(-2));
  } catch {
    // Params that can't be written leave their header out.
  }
  return headers;
}

/** What the servers want to know of the app and the phone. */
export function deviceHeaders(given: RequestHeaders): RequestHeaders {
  const { app, notification } = appBridge.store?.getState() ?? {};
  return {
    ...given,
    langcode: app?.language,
    uuid: app?.deviceId,
    fcmtoken: notification?.deviceToken,
    env: app?.env ?? 'PROD',
    'content-type': given['content-type'] ?? 'application/json',
    'accept-encoding': given['accept-encoding'] ?? 'gzip',
    mode: given.mode ?? 'mobile',
    deviceinfo: plain(device.model),
    appversion: device.appVersion,
    pushversion: GlobalSettings.CodePushVersion.replace('v', '').replace('d', ''),
    buildnumber: device.buildNumber,
    osinfo: device.os === 'ios' ? `iOS ${device.osVersion}` : 'Android',
    dev: false,
    ...routeHeaders(true),
  };
}

/** For a line that others can read: as if nobody were logged in, and without what the user is doing. */
export const anonymousHeaders = (): RequestHeaders => ({
  ...deviceHeaders({ apisecret: GlobalSettings.AppSecret, userid: '', phone: '' }),
  fcmtoken: null,
  concept: GlobalSettings.isDoveVersion ? 'DOVE' : 'NORMAL',
  screen: null,
  prevScreen: null,
  ...routeHeaders(false),
});
