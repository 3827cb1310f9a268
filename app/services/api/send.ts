import { axiosSendRequest, type Asker, type RequestHeaders } from '@/services/http/axiosSendRequest';

export interface SendOptions extends Asker {
  headers?: RequestHeaders;
  /** The caller reports a failure itself. */
  notShowError?: boolean;
  /** Neither counted against the limit of requests in flight nor held back by it. */
  skipLimit?: boolean;
  /** A GET that always reaches the server. */
  noCache?: boolean;
}

export const quiet: SendOptions = { notShowError: true };
/** The same, where nobody reads the reply. */
export const unread: SendOptions = { ...quiet, isUnread: true };
export const fresh: SendOptions = { ...quiet, noCache: true };
/** The same for what belongs to the user: guests aren't asked for. */
export const own: SendOptions = { ...quiet, personal: true };
export const ownFresh: SendOptions = { ...fresh, personal: true };

/** What the reply holds stands beside each endpoint: `Data` under `data`, `More` at the top level. */
const sender =
  (method: 'get' | 'post') =>
  <Data = unknown, More extends object = object>(
    url: string,
    data?: object | null,
    options: SendOptions = {},
  ) => {
    const { headers, notShowError, skipLimit, noCache, ...asker } = options;
    return axiosSendRequest<Data, More>(method, url, data, headers, notShowError, skipLimit, noCache, asker);
  };

/**
 * An id within an address. Links and other people's messages name some: whatever they say, it leads to no other endpoint,
 * where a file that anybody has sent could pass for our servers' answer. Some servers take an escaped slash for one.
 */
export const inPath = (id: string | number) => encodeURIComponent(String(id).replace(/^[./\\]+|[/\\]/g, ''));

export const get = sender('get');
export const post = sender('post');
