import { EndpointConfig } from '@/services/http/EndpointConfig';
import { changing } from './changing';
import { get, post, quiet } from './send';

const at = (path: string) => `${EndpointConfig.baseUrlChat}/api/v1/loyalty/${path}`;

/** Stars of the loyalty programme, which buy packages. */
export const QozStarApi = {
  getRewards: () => get(at('qozstarRewards'), null, quiet),
  exchangeQozStar: (body: { package: string }) =>
    changing(at('qozstar'), post(at('exchangeQozstar'), body, quiet)),
  getQozStarTransactions: (from?: string, to?: string) => get(at('qozstarTransactions'), { from, to }),
};
