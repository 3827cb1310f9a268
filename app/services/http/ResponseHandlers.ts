import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import type { HttpError } from '@/platform/network/sendHttp';
import type { ApiResponse } from './ApiResponse';
import { appBridge } from '@/services/appBridge';
import { Toast } from '@/services/Toast';
import { withDialogs } from '@/services/withDialogs';

export type TransportError = HttpError & {
  notShowError?: boolean;
  /** The renewal of the login failed, for which a refused request was waiting. */
  isUndone?: boolean;
  /** It came over a line where anybody may answer: no word about the session. */
  anonymous?: boolean;
};

const ERROR_DELAY = 300;
const LEVEL_UP_DELAY = 1500;
const UNKNOWN = 'Không xác định';
const NETWORK_ERROR = 'Network Error';
const NO_CONNECTION = 503;
export const TOO_MANY = 429;
const GATEWAY_TIMEOUT = 504;

const isGamified = () => Boolean(appBridge.store?.getState().app.isDoveVersion);

/** Neither a success nor anything to tell: the session that asked has ended. */
export const refused = (): { data: ApiResponse } => ({ data: { data: null, errors: [] } });

/** Whoever waited for the same renewal gets the same refusal: it ends the session, and is told, once. */
const ends = new WeakSet<TransportError>();

const askForLogin = () =>
  withDialogs(({ dialogs, classicDialogs }) =>
    isGamified() ? dialogs.showDoveLoginRequireDialog() : classicDialogs.showLoginRequireDialog(),
  );

/** The refused login: the dialog that asks for one, and no session any more. */
function requireLogin() {
  const { store, AccountActions, NavigatorUtil } = appBridge;
  if (AccountActions) store?.dispatch(AccountActions.logout('ended'));
  // It is for the guest who is here now: what their last session was still to be told lapses. Its buttons lead away, which
  // no payment and no call survives: those end first.
  if (NavigatorUtil?.isLasting()) NavigatorUtil.whenFree(askForLogin);
  else askForLogin();
  return refused();
}

/** A refusal of a login that has been left or replaced meanwhile: it says nothing about the present one. */
const isLate = ({ request }: TransportError) => {
  const { apisecret: sent, userid } = request?.headers ?? {};
  // It answers a guest who has logged in since.
  if (sent === GlobalSettings.AppSecret) return userid === '' && Boolean(GlobalSettings.UserId);
  return Boolean(sent) && sent !== GlobalSettings.ApiSecret;
};

/** A login that can't be renewed ends; only a subscriber who still holds a secret keeps it through a 401. */
const endsSession = (status: number | undefined) => {
  const secret = appBridge.store?.getState().account.userInfo?.apiSecret;
  return status === 402 || (status === 401 && !(secret && GlobalSettings.gafType === 'VELKOR'));
};

const LATELY = 2000;
let lostAt = -Infinity;

/** Whether an answer got lost a moment ago: only then is the line to blame for what didn't come. */
export const hasJustLost = () => performance.now() - lostAt < LATELY;

/** What a failed transport says, as a reply. */
function failureOf({ response, message, isSlow, isUndone, notShowError }: TransportError): ApiResponse {
  const status = response?.status;
  const body: ApiResponse = response?.data && typeof response.data === 'object' ? response.data : {};
  // A server that broke down, or a gateway that speaks for it, doesn't know what became of the request either.
  const answered = status !== undefined && status < 500;
  const envelope: ApiResponse = { message: UNKNOWN, code: 0, ...body, status: 'error', answered };
  if (isSlow || status === GATEWAY_TIMEOUT) envelope.isSlow = true;
  if (isUndone) envelope.isUndone = true;
  if (!message) return { ...envelope, errors: [{ message: UNKNOWN }] };

  const isLost = message === NETWORK_ERROR;
  // An empty list says nothing, and would look like a session that has ended.
  const given = Array.isArray(body.errors) && body.errors.length ? body.errors : null;
  const code = (isLost || given) && status !== TOO_MANY ? NO_CONNECTION : status;
  if (notShowError) {
    // Nothing shows a quiet failure by itself; whoever does has the server's reason here.
    const detail = body.detail ?? given?.[0]?.message;
    return { ...envelope, code, message: null, errors: null, ...(detail && { detail }) };
  }
  const errors = given ?? [{ message: t(isLost ? 'network_error' : 'server_error') }];
  return { ...envelope, code, message: errors[0]?.message ?? message, errors };
}

function handleException(error: TransportError): { data: ApiResponse } {
  if (!error.anonymous && endsSession(error.response?.status)) {
    if (isLate(error) || ends.has(error)) return refused();
    ends.add(error);
    return requireLogin();
  }
  const failure = failureOf(error);
  if (!failure.answered) lostAt = performance.now();
  return { data: failure };
}

export const errorText = (reply: ApiResponse): { text: string; dismissable?: boolean } | null => {
  const first = reply.errors?.[0]?.message;
  if (first) return { text: first, dismissable: false };
  const text = reply.result === 'failed' ? reply.detail || reply.reason : null;
  return text ? { text } : null;
};

/** Replies whose failure the user reads without the caller, each with what opens its dialog in a moment. */
const told = new WeakMap<ApiResponse, ReturnType<typeof setTimeout>>();
export const wasTold = (reply: ApiResponse) => told.has(reply);

/** The caller tells the user what became of this reply: the error dialog stays closed. */
export const explainMyself = (reply: ApiResponse) => clearTimeout(told.get(reply));

export const showError = ({ text, dismissable }: { text: string; dismissable?: boolean }) =>
  withDialogs(({ dialogs, classicDialogs }) => {
    const message = dialogs.emptyPicture(text);
    const params = { title: 'Oops!', confirmText: t('Close'), message, dismissable, isFailure: true };
    if (isGamified()) dialogs.showDoveNotificationDialog(params);
    else classicDialogs.showNotificationDialog(params);
  });

function handleResponseError(reply: ApiResponse) {
  const error = reply && errorText(reply);
  if (error) told.set(reply, setTimeout(showError, ERROR_DELAY, error));
  return reply;
}

const handleResponseNothing = (reply: ApiResponse) => reply;

function handleResponseDialog(reply: ApiResponse) {
  const payload = reply?.dialog;
  if (payload) {
    withDialogs(({ dialogs, classicDialogs }) =>
      isGamified()
        ? dialogs.showDoveAPIResponseDialog(payload)
        : classicDialogs.showAPIResponseDialog(payload),
    );
  }
  return reply;
}

function handleResponseMessage(reply: ApiResponse) {
  if (reply?.displayMessage) Toast.show(reply.displayMessage);
  return reply;
}

function handleResponseLevelUp(reply: ApiResponse) {
  const { levelUp } = (reply?.data ?? {}) as { levelUp?: object };
  if (levelUp && isGamified()) {
    const open = () => appBridge.NavigatorUtil?.navigate('DoveLevelUpScreen', { levelUp });
    setTimeout(() => appBridge.NavigatorUtil?.whenFree(open), LEVEL_UP_DELAY);
  }
  return reply;
}

const getDescriptionFromUrl = (url: string) => {
  if (url.endsWith('/boitinhyeu')) return 'Bói tình iu';
  return url.endsWith('/latbai') ? 'Xem bài hằng ngày' : 'check-in cảm xúc hằng ngày';
};

function handleResponseGetPoint({ data, url }: { data: ApiResponse; url: string }) {
  if (!(Number(data?.point) > 0)) return data;
  const { store, LoyaltyAction } = appBridge;
  const title = t('congratulation');
  const text = t('got_point', { point: data.point as string, type: t(getDescriptionFromUrl(url)) });
  const tell = () =>
    withDialogs(({ dialogs, classicDialogs }) =>
      isGamified()
        ? dialogs.showDoveResponseDialog({ type: 'success', title, messageText: text })
        : classicDialogs.showNotificationDialog({ title, message: text, confirmText: t('Close') }),
    );
  appBridge.NavigatorUtil?.whenFree(tell);
  if (LoyaltyAction) void store?.dispatch(LoyaltyAction.loadProfile());
  return data;
}

/** What the user is shown of a reply. Every step hands on the reply that it received. */
export const ResponseHandlers = {
  handleException,
  handleResponseError,
  handleResponseNothing,
  handleResponseDialog,
  handleResponseMessage,
  handleResponseLevelUp,
  handleResponseGetPoint,
  validateHeader: <T>(_key: string, value: T) => value,

  run(reply: ApiResponse, { url, notShowError }: { url: string; notShowError: boolean }): ApiResponse {
    const silent = notShowError && Number(reply?.code) !== NO_CONNECTION;
    (silent ? handleResponseNothing : handleResponseError)(reply);
    handleResponseDialog(reply);
    handleResponseMessage(reply);
    handleResponseLevelUp(reply);
    return handleResponseGetPoint({ data: reply, url });
  },
};
