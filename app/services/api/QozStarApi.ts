import { EndpointConfig } from '@/services/http/EndpointConfig';
import { changing } from './changing';
import { get, post, quiet } from './send';

const at = (path: string) => `${EndpointConfig.baseUrlChat}/api/v1/loyalty/${path}`;

/** The balance, as the server describes it. */
export type StarBalance = object;

/** Stars of the loyalty programme, which buy packages. */
export const QozStarApi = {
  getRewards: () =>
    get<unknown, { rewards: unknown[]; validDates: unknown[] }>(at('qozstarRewards'), null, quiet),
  exchangeQozStar: (body: { package: string }) =>
    changing(
      at('qozstar'),
      post<unknown, { star: StarBalance; transaction: unknown }>(at('exchangeQozstar'), body, quiet),
    ),
  getQozStarTransactions: (from?: string, to?: string) =>
    get<unknown, { qozstarTransactions: unknown[] }>(at('qozstarTransactions'), { from, to }),
};
