import { EndpointConfig } from '@/services/http/EndpointConfig';
import { get, quiet } from './send';

const { baseUrlCmsV2 } = EndpointConfig;

export interface StoreQuery {
  provinceId?: string | number;
  wardId?: string | number;
  q?: string;
  limit?: number;
  /** Counts from 0. */
  page?: number;
}

/** Promotions, areas and pickup stores of the content host. */
export const CmsApi = {
  getPromotion: (promotionType?: string) =>
    get(`${baseUrlCmsV2}/promotion/get`, { promotionType }, { notShowError: true, noCache: true }),

  getProvinces: () => get(`${baseUrlCmsV2}/area/provinces`, null, quiet),

  /** Stores know two levels of areas, province and ward, so a province's "districts" are its wards. */
  getDistricts: (provinceId: string | number) => get(`${baseUrlCmsV2}/area/wards`, { provinceId }, quiet),

  getStores: ({ provinceId, wardId, q, limit, page }: StoreQuery) =>
    get(`${baseUrlCmsV2}/area/stores`, { provinceId, wardId, q, limit, page }, quiet),
};
