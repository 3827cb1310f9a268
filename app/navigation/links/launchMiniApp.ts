import { GlobalSettings } from '@/constants/GlobalSettings';
import { get } from '@/services/api/send';
import { MiniAppApi } from '@/services/api/MiniAppApi';
import { appBridge } from '@/services/appBridge';
import { isSure } from '@/store/known/KnownSlice';
import type { Question } from '@/store/known/questions';
import { whenKnown } from '@/store/known/whenKnown';
import { isSuccess } from '@/services/http/isSuccess';
import { privately } from '@/platform/privately';
import { tellUntold } from '@/services/http/tellFailure';
import { WebViewGlobalOverlayService } from '@/services/WebViewGlobalOverlayService';
import { whileBusy } from '@/services/whileBusy';
import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { parseBoolean } from '@/utils/parseBoolean';
import { personName } from '@/utils/personName';
import { sameLogin } from '@/utils/sameLogin';
import type { Fields } from '../linkParams';
import { afterReply, navigate, replace, type Navigator } from '../moves';
import type { MiniAppLaunchLink } from './MiniAppLaunchLink';
import { openNct } from './missionJourneys';
import { readLink, withoutUser, type LinkWriter } from './readLink';

/** `link` and further fields, which the host adds to the page's address. */
export const openMiniApp = (
  params: Fields & { link: MiniAppLaunchLink },
  navigation?: Navigator,
  replaces = false,
) => (replaces ? replace : navigate)('MiniApp', params, navigation);

export interface LaunchOptions {
  /**
   * Who has agreed: "ask" leads to the page that asks, where the app wants that; "given", the user just has. A link of
   * our own opens an app without asking.
   */
  consent?: 'ask' | 'given';
  /** Who wrote the link that leads there. */
  writer?: LinkWriter;
  /** What the opener tells the page, such as the mission to play. */
  fields?: Fields;
  replaces?: boolean;
  /** Brings the home first when the app is the music, which plays there. */
  overHome?: boolean;
}

const withNumber = (link: string) => {
  const { phone } = GlobalSettings;
  return phone ? `${link}${link.includes('?') ? '&' : '?'}velkorPhoneNumber=${phone}` : link;
};

/** An app may be a place behind a link. A link to mini apps that comes from one would go round in circles. */
function ownLinkOf({ deepLink }: MiniAppRecord, consent: LaunchOptions['consent']) {
  if (!deepLink) return null;
  if (consent === 'given') return deepLink;
  if (!consent && readLink(deepLink).action === 'MiniApp') return null;
  return withNumber(deepLink);
}

const MUSIC = 'VELKOR_NCT';

/** The page's address names both balances, once and for all; it opens without what nobody can say. */
async function askForBalances() {
  const { store } = appBridge;
  const [{ thunkGetDoveUser }, { loadProfile }] = await Promise.all([
    import('@/store/dove/profile'),
    import('@/store/loyalty/loadProfile'),
  ]);
  const isKnown = (type: Question) => store && isSure(store.getState(), type);
  await Promise.all([
    isKnown('dove/thunkGetDoveUser') || store?.dispatch(thunkGetDoveUser()),
    isKnown('loyalty/loadProfile') || store?.dispatch(loadProfile()),
  ]);
}

/** Where somebody comes from and what they are to play: campaigns say so, whatever the app's address has there. */
const isOfCampaign = (name: string) => /^(from|utm_\w+|missionId|gameMode)$/.test(name);

/**
 * What others than our servers may tell a partner's page, which gets a token: neither who the user is and what they
 * have, nor what the app's own address says already.
 */
function toldByOthers({ coin: _c, zorbit: _z, env: _env, ...fields }: Fields, { urlOpen }: MiniAppRecord) {
  const said = readLink(String(urlOpen));
  return Object.fromEntries(
    Object.entries(withoutUser(fields)).filter(([name]) => isOfCampaign(name) || !Object.hasOwn(said, name)),
  );
}

/** It opens without consent. Where somebody has given theirs all the same, it opens like any other. */
const isFree = ({ byPassConfirm }: MiniAppRecord, { consent }: LaunchOptions) =>
  consent !== 'given' && Boolean(parseBoolean(byPassConfirm));

/** What opens in the place of its page: the music, a place of ours, the page that asks. False where nothing does. */
function openInstead(app: MiniAppRecord, options: LaunchOptions, isStillThere: () => boolean) {
  const { consent, writer = 'ours', replaces, overHome = false } = options;
  if (consent === 'ask' && app.code === MUSIC) {
    openNct(overHome);
    return true;
  }
  const ownLink = ownLinkOf(app, consent);
  if (ownLink) {
    appBridge.NavigatorUtil?.gotoDeepLink(ownLink);
    return true;
  }
  const hasAgreed = consent === 'given' || (!consent && writer === 'ours');
  if (hasAgreed || isFree(app, options)) return false;
  const open = replaces && isStillThere() ? replace : navigate;
  open('DoveDetailMiniAppScreen', { app: { appId: app.appId } });
  return true;
}

interface TokenReply {
  /** A text, or a record. */
  token?: unknown;
  phone?: string;
}

function linkTo(app: MiniAppRecord, { token, phone }: TokenReply): MiniAppLaunchLink {
  const user = appBridge.store?.getState().account.userInfo;
  return {
    appId: app.appId,
    urlOpen: app.urlOpen,
    verifyToken: token,
    phone: (token as { phone?: string } | null)?.phone || phone || user?.phone?.[0]?.phone,
    name: personName(user?.nickname, user?.name),
    urlClose: app.urlClose,
    fullscreen: app.fullscreen,
    appname: app.name,
    code: app.code,
  };
}

/** True once the page's host is open. */
async function launch(
  app: MiniAppRecord,
  options: LaunchOptions,
  isWanted: () => boolean,
  isStillThere: () => boolean,
): Promise<boolean> {
  if (openInstead(app, options, isStillThere)) return false;
  const { consent, writer = 'ours', fields = {}, replaces = false } = options;
  const free = isFree(app, options);
  const isHere = sameLogin();
  const askForToken = () =>
    free && app.urlGetToken
      ? // A token opens the page once: an earlier one is of no use.
        get<unknown, TokenReply>(privately(app.urlGetToken), null, { skipLimit: true, noCache: true })
      : MiniAppApi.getVerifyToken(app.appId);
  const ask = async () => (await Promise.all([askForToken(), askForBalances()]))[0];
  // Lists and the page that asks show themselves that it is on its way, and some apps have a cover.
  const isSeen = consent || WebViewGlobalOverlayService.state().loading;
  const askVisibly = async (isAwaited: () => boolean) => {
    const reply = await ask();
    return isAwaited() ? reply : null;
  };
  const reply = await (isSeen ? ask() : whileBusy(askVisibly));
  if (!reply || !isWanted() || !isSuccess(reply) || !isHere()) return false;
  // Whoever has left the list or the page that asks has changed their mind.
  if (consent && !isStillThere()) return false;

  const token = reply.token as { verifyToken?: unknown } | null | undefined;
  if (!free && token?.verifyToken === null) {
    if (consent) tellUntold(reply, 'Ứng dụng này chưa mở được. Bạn thử lại sau nhé!');
    return false;
  }
  const told = writer === 'ours' ? fields : toldByOthers(fields, app);
  const link = linkTo(app, reply);
  // Whoever wrote the link must not choose the page that gets the token.
  openMiniApp(free && !consent ? { ...told, link } : { link }, undefined, replaces && isStillThere());
  return true;
}

let launches = 0;

/**
 * Opens an app of the catalogue, for everybody who does: always as the list describes it now. A cover that was shown
 * on the way goes when the way ends without the app's page. Of two that are wanted in turn the last one opens.
 */
export async function launchMiniApp(appId: unknown, options: LaunchOptions = {}) {
  const mine = ++launches;
  const isWanted = () => mine === launches;
  const isStillThere = afterReply(true);
  const find = () =>
    appBridge.store?.getState().miniApps.miniApps?.find((one) => String(one.appId) === String(appId));
  let app = appId ? find() : undefined;
  if (appId && !app) {
    // The catalogue may not be here yet, or be older than the app.
    const { getMiniApps } = await import('@/store/app/operations');
    if (await whenKnown(getMiniApps)) app = find();
  }
  const isOpen = app ? await launch(app, options, isWanted, isStillThere) : false;
  if (!isOpen && isWanted()) WebViewGlobalOverlayService.hide();
}
