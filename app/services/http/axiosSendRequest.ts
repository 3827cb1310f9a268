import { GlobalSettings } from '@/constants/GlobalSettings';
import { network } from '@/platform/network';
import type { UploadWatch } from '@/platform/network/sendHttp';
import { screen } from '@/platform/screen';
import { sleep } from '@/utils/sleep';
import type { ApiResponse } from './ApiResponse';
import { developmentUrl, inDevelopment } from './developmentUrl';
import { HttpClient } from './HttpClient';
import { logCall } from './logCall';
import { queryText } from './queryText';
import { EVERYBODY, getResponseCache } from './replyCache';
import {
  anonymousHeaders,
  deviceHeaders,
  identityHeaders,
  isGuest,
  type RequestHeaders,
} from './requestHeaders';
import { refused, ResponseHandlers, type TransportError } from './ResponseHandlers';

export type { RequestHeaders } from './requestHeaders';

export const inFlightRequestLimit = 10;
const RETRY = 1000;
let inFlight = 0;

const asTexts = (headers: RequestHeaders): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers)
      .filter(([name, value]) => value !== null && value !== undefined && network.allowedHeader(name))
      .map(([name, value]) => [name, String(value)]),
  );

/** Sends one request and lets the reply chain show the user what it has to say. */
async function exchange(
  request: { method: string; url: string; data: object | null; headers: RequestHeaders },
  { notShowError, anonymous = false, isUnread, watch }: Asker & { notShowError: boolean },
  hasAskerGone: () => boolean,
): Promise<ApiResponse> {
  const { method, url, data, headers } = request;
  const isForm = typeof FormData !== 'undefined' && data instanceof FormData;
  const sent = asTexts(headers);
  // The client completes the type of a form with its boundary.
  if (isForm) delete sent['content-type'];
  let hasFailed = false;
  const reply = await HttpClient.request(
    {
      method,
      headers: sent,
      url: method === 'get' && data ? `${url}?${queryText(data)}` : url,
      ...(method !== 'get' && data && { data }),
      isUnread,
      watch,
    },
    anonymous,
  ).catch((error: TransportError) => {
    hasFailed = true;
    return ResponseHandlers.handleException(Object.assign(error, { notShowError, anonymous }));
  });
  const body = reply.data as ApiResponse;
  if (hasAskerGone()) {
    if (body.answered === false) return body;
    return hasFailed ? refused().data : { ...refused().data, isWithheld: true };
  }
  return ResponseHandlers.run(body, { url, notShowError });
}

/** Who asks, for the few requests where it isn't the user. */
export interface Asker {
  /** Nothing that tells the user apart travels with the request: others can read the line. */
  anonymous?: boolean;
  /** Everybody hears the same: an answer of the last 30 seconds also serves who has just logged in. */
  sameForAll?: boolean;
  /** Only a login brings an answer: nothing is asked for a guest, whose screen offers the login. */
  personal?: boolean;
  /** Nobody reads the reply: one without a body has heard it, too. */
  isUnread?: boolean;
  /** Follows an upload, and may break it off. */
  watch?: UploadWatch;
}

/**
 * The one road to the servers. It never rejects: ask `isSuccess` about what it resolves with.
 * `data` is the query of a GET and the body of everything else.
 */
export async function axiosSendRequest<Data = unknown, More extends object = object>(
  method: string,
  address: string,
  data: object | null = null,
  headers: RequestHeaders = {},
  notShowError = false,
  skipLimit = false,
  noCache = false,
  { anonymous = false, sameForAll = false, personal = false, isUnread = false, watch }: Asker = {},
): Promise<ApiResponse<Data, More>> {
  const isLogged = inDevelopment();
  const url = developmentUrl(address);
  const given = headers && typeof headers === 'object' ? headers : {};
  // What a user has asked for isn't done in the next one's name, and what it brings isn't for the next one to see.
  const isOwn = !anonymous && !sameForAll && given.apisecret !== GlobalSettings.AppSecret;
  const asker = isOwn && GlobalSettings.UserId;
  const hasAskerGone = () => Boolean(asker) && String(asker) !== String(GlobalSettings.UserId);
  if (personal && isGuest()) return { ...(refused().data as ApiResponse<Data, More>), isUnasked: true };
  // What is stored is drawn before anything is asked.
  if (screen.covered) await screen.covered;
  while (!skipLimit && inFlight >= inFlightRequestLimit) await sleep(RETRY);

  if (hasAskerGone()) return refused().data as ApiResponse<Data, More>;
  if (!skipLimit) inFlight++;
  try {
    const verb = method.toLowerCase();
    const identity = anonymous ? anonymousHeaders() : identityHeaders(given);
    const secret = sameForAll ? EVERYBODY : identity.apisecret;
    getResponseCache.claim(identity.apisecret);
    const isCached = sameForAll || (verb === 'get' && !noCache);
    const known = isCached ? getResponseCache.read(url, data, secret) : undefined;
    if (known !== undefined) return known as ApiResponse<Data, More>;

    const keep = isCached ? getResponseCache.expect(url, data, secret) : undefined;
    const all = anonymous ? identity : deviceHeaders(identity);
    const request = { method: verb, url, data, headers: all };
    const reply = await exchange(request, { notShowError, anonymous, isUnread, watch }, hasAskerGone);
    if (isLogged) logCall({ url, method: verb, headers: all, data, reply });
    keep?.(reply);
    return reply as ApiResponse<Data, More>;
  } finally {
    if (!skipLimit) inFlight--;
  }
}
