import { EndpointConfig } from '@/services/http/EndpointConfig';
import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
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

/** What the content host's promotions hand out, and how their page opens. */
export interface Promotion {
  promotionType: string;
  promotionCode: string;
  title?: string;
  /** Address of its picture, or of a film (".json"). */
  image?: string;
  /** Its page. */
  url?: string;
  /** Where the page's token comes from. */
  urlGetToken?: string;
  appHide?: unknown;
  /** Tries that the user has left. */
  turn?: number | string;
}

/** A province or one of its districts. */
export interface StoreArea {
  areaId: string | number;
  name?: string;
}

/** Promotions, areas and pickup stores of the content host. */
export const CmsApi = {
  getPromotion: (promotionType?: string) =>
    get<unknown, { promotions: Promotion[] }>(
      `${baseUrlCmsV2}/promotion/get`,
      { promotionType },
      { notShowError: true, noCache: true },
    ),

  getProvinces: () => get<StoreArea[]>(`${baseUrlCmsV2}/area/provinces`, null, quiet),

  /** Stores know two levels of areas, province and ward, so a province's "districts" are its wards. */
  getDistricts: (provinceId: string | number) =>
    get<StoreArea[]>(`${baseUrlCmsV2}/area/wards`, { provinceId }, quiet),

  getStores: ({ provinceId, wardId, q, limit, page }: StoreQuery) =>
    get<{ rows: StoreInfo[]; count?: number }>(
      `${baseUrlCmsV2}/area/stores`,
      { provinceId, wardId, q, limit, page },
      quiet,
    ),
};
