import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post, quiet } from './send';

const at = (path: string) => `${EndpointConfig.baseApiUrl}/service/${path}`;

/** The operator's value-added services. */
export const ServiceApi = {
  getServiceList: (text_search = '') => post<unknown[]>(at('list-v2'), { text_search }, quiet),
  getServiceDetail: (service_id: number) => post(at('detail-v2'), { service_id }),
  registerService: (service_item_id: number) => post(at('register'), { service_item_id }),
  cancelService: (service_code: string) => post(at('cancel'), { service_code }),
};
