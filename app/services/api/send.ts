import { axiosSendRequest, type RequestHeaders } from '@/services/http/axiosSendRequest';

export interface SendOptions {
  headers?: RequestHeaders;
  /** The caller reports a failure itself. */
  notShowError?: boolean;
  /** Neither counted against the limit of requests in flight nor held back by it. */
  skipLimit?: boolean;
  /** A GET that always reaches the server. */
  noCache?: boolean;
  /** Nothing that tells the user apart travels with the request. */
  anonymous?: boolean;
  /** Everybody hears the same: an answer of the last 30 seconds also serves who has just logged in. */
  sameForAll?: boolean;
}

export const quiet: SendOptions = { notShowError: true };

/** What the reply holds stands beside each endpoint: `Data` under `data`, `More` at the top level. */
const sender =
  (method: 'get' | 'post') =>
  <Data = unknown, More extends object = object>(
    url: string,
    data?: object | null,
    options: SendOptions = {},
  ) => {
    const { headers, notShowError, skipLimit, noCache, anonymous, sameForAll } = options;
    return axiosSendRequest<Data, More>(
      method,
      url,
      data,
      headers,
      notShowError,
      skipLimit,
      noCache,
      anonymous,
      sameForAll,
    );
  };

export const get = sender('get');
export const post = sender('post');
