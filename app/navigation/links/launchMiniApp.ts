import { GlobalSettings } from '@/constants/GlobalSettings';
import { get } from '@/services/api/send';
import { MiniAppApi } from '@/services/api/MiniAppApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { parseBoolean } from '@/utils/parseBoolean';
import type { Fields } from '../linkParams';
import { afterReply, navigate, replace, type Navigator } from '../moves';
import { readLink } from './readLink';

/** What the mini-app host needs to open a page for this user. */
export interface MiniAppLaunchLink {
  appId: string | number;
  urlOpen?: string;
  /** As the token service gave it: a text, or a record. */
  verifyToken: unknown;
  phone?: string;
  name?: string | null;
  /** The address at which the host closes. */
  urlClose?: string;
  /** 0 shows the host's header. */
  fullscreen?: unknown;
  appname?: string;
  code?: string;
}

/** `link` and further fields, which the host adds to the page's address. */
export const openMiniApp = (
  params: Fields & { link: MiniAppLaunchLink },
  navigation?: Navigator,
  replaces = false,
) => (replaces ? replace : navigate)('MiniApp', params, navigation);

/** An app that is no page of its own but a place behind a link. It learns the user's number. */
function ownLinkOf({ deepLink }: MiniAppRecord) {
  if (!deepLink || readLink(deepLink).action === 'MiniApp') return null;
  const { phone } = GlobalSettings;
  return phone ? `${deepLink}${deepLink.includes('?') ? '&' : '?'}velkorPhoneNumber=${phone}` : deepLink;
}

const account = () => appBridge.store?.getState().account.userInfo;

interface Options {
  /** What the opener tells the page, such as the mission to play. */
  fields?: Fields;
  replaces?: boolean;
}

/** Opens an app of the catalogue: its own link, or its page with a fresh token. */
export async function launchMiniApp(appId: unknown, { fields = {}, replaces = false }: Options = {}) {
  const apps = appBridge.store?.getState().miniApps.miniApps ?? [];
  const app = appId ? apps.find((one) => String(one.appId) === String(appId)) : undefined;
  if (!app) return;
  const ownLink = ownLinkOf(app);
  if (ownLink) return appBridge.NavigatorUtil?.gotoDeepLink(ownLink);

  const asker = account()?.userId;
  const mayReplace = afterReply(replaces);
  const withoutConsent = parseBoolean(app.byPassConfirm);
  const reply =
    withoutConsent && app.urlGetToken
      ? // A token opens the page once: an earlier one is of no use.
        await get<unknown, { token: unknown }>(app.urlGetToken, null, { skipLimit: true, noCache: true })
      : await MiniAppApi.getVerifyToken(app.appId);
  const user = account();
  if (!isSuccess(reply) || user?.userId !== asker) return;

  const { token } = reply;
  const record = (token && typeof token === 'object' ? token : {}) as {
    verifyToken?: unknown;
    phone?: string;
  };
  if (!withoutConsent && record.verifyToken === null) return;
  const link: MiniAppLaunchLink = {
    appId: app.appId,
    urlOpen: app.urlOpen,
    verifyToken: token,
    phone: record.phone || user?.phone?.[0]?.phone,
    name: user?.nickname || user?.name,
    urlClose: app.urlClose,
    fullscreen: app.fullscreen,
    appname: app.name,
    code: app.code,
  };
  // Whoever wrote the link must not choose the page that gets the token.
  openMiniApp(withoutConsent ? { ...fields, link } : { link }, undefined, mayReplace());
}
