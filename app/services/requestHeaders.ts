import { GlobalSettings } from '@/constants/GlobalSettings';
import { device } from '@/platform/device';
import { appBridge } from './appBridge';

export type HeaderValue = string | number | boolean | null | undefined;
export type RequestHeaders = Record<string, HeaderValue>;

const SOCIAL = ['APPLE', 'FACEBOOK', 'GOOGLE'];

/** The settings take what they lack of the session from the store, which knows it first after a start. */
function fillSession() {
  const { apiSecret, userId, type, phone } = appBridge.store?.getState().account.userInfo ?? {};
  const number = phone?.[0]?.phone;
  if (!GlobalSettings.ApiSecret && apiSecret) {
    GlobalSettings.ApiSecret = apiSecret;
    if (userId) GlobalSettings.UserId = userId;
    if (type) GlobalSettings.gafType = type;
    if (number) GlobalSettings.phone = number;
  }
  GlobalSettings.UserId ||= userId ?? null;
  GlobalSettings.gafType ||= type ?? '';
  GlobalSettings.phone ||= number ?? null;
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
const asciiJson = (value: unknown) =>
  JSON.stringify(value).replace(
    /[^\x20-\x7e]/g,
    (c) => `\\u${c.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

function routeHeaders(withParams: boolean): RequestHeaders {
  const headers: RequestHeaders = {};
  try {
    const navigation = appBridge.rootNavigation;
    const routes = (navigation?.isReady() && navigation.getRootState()?.routes) || [];
    const text = (route?: { name: string; params?: object }) =>
      route && asciiJson(withParams ? { name: route.name, params: route.params } : { name: route.name });
    const [top, below] = [routes.at(-1), routes.at(-2)];
    if (top) headers.screen = text(top);
    if (below) headers.prevScreen = text(below);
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
    deviceinfo: device.model,
    appversion: device.appVersion,
    pushversion: GlobalSettings.CodePushVersion.replace('v', '').replace('d', ''),
    buildnumber: device.buildNumber,
    osinfo: device.os === 'ios' ? `iOS ${device.osVersion}` : 'Android',
    dev: false,
    ...routeHeaders(true),
  };
}

/** For a request over an open line: nothing in it tells the user apart. */
export function anonymousHeaders(given: RequestHeaders): RequestHeaders {
  const { apisecret: _1, userid: _2, phone: _3, type: _4, ...others } = given;
  const { uuid: _5, fcmtoken: _6, ...known } = deviceHeaders(others);
  return { ...known, ...routeHeaders(false) };
}
