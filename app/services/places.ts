import { AccountApi } from './api/AccountApi';
import { LoyaltyApi } from './api/LoyaltyApi';
import { SubscriberApi } from './api/SubscriberApi';
import type { ApiResponse } from './http/ApiResponse';
import { isSuccess } from './http/isSuccess';
import { rowsOf } from './http/rowsOf';

type Id = string | number;

/** Province or city, district, ward. */
export type PlaceLevel = 'TT' | 'QH' | 'PX';

/** Whose list of places it is: the SIM shop's, the gifts' partner's, or that of the subscriber records. */
export type PlaceSource = 'OSP' | 'URBOX' | 'DKTT';

export interface PlaceItem {
  id: Id;
  name: string;
  type: PlaceLevel;
  description?: string;
  /** Of the SIM shop: the delivery fee in đồng. */
  feeShip?: number;
  /** Of the gifts' partner. */
  addressId?: Id;
  provinceId?: Id;
  districtId?: Id;
  wardId?: Id;
  /** Of the subscriber records. */
  code?: Id;
  province_code?: Id;
  province?: string;
}

/** An address as the picker hands it back. A district may have no wards. */
export interface AddressSelection {
  province: PlaceItem | null;
  district: PlaceItem | null;
  ward: PlaceItem | null;
  specificAddress: string;
}

/** What an address picker's route takes. */
export interface AddressRequest extends Partial<AddressSelection> {
  type?: PlaceSource;
  /** The street must be given, too. */
  isSpecificAddressRequired?: boolean;
  /** The open route or tab that gets the address in its params: the one below unless given. */
  backScreen?: string;
}

type Above = Pick<AddressSelection, 'province' | 'district'>;

const ofShop = ({ province, district }: Above, level: PlaceLevel) =>
  SubscriberApi.getPlaces(
    level,
    (level === 'TT' ? null : level === 'QH' ? province?.id : district?.id) ?? null,
  ).then((reply) => ({ reply, list: reply.data }));

const ofPartner = ({ province, district }: Above, level: PlaceLevel) =>
  LoyaltyApi.getUrboxAddress(
    level,
    (level !== 'TT' && province?.provinceId) || null,
    (level === 'PX' && district?.districtId) || null,
  ).then((reply) => ({
    reply,
    list: rowsOf(reply.addresses, 'addressId').map((place) => ({ ...place, id: place.addressId })),
  }));

async function ofRecords({ province, district }: Above, level: PlaceLevel) {
  const [inProvince, inDistrict] = [String(province?.code), String(district?.code)];
  const reply: ApiResponse<object[]> = await (level === 'TT'
    ? AccountApi.getListProvince()
    : level === 'QH'
      ? AccountApi.getListDistricts(inProvince)
      : AccountApi.getListWards(inProvince, inDistrict));
  const list = rowsOf<Partial<PlaceItem>>(reply.data).map((place) => {
    const code = place.code ?? place.province_code;
    return { ...place, id: code, code, type: level, name: level === 'TT' ? place.province : place.name };
  });
  return { reply, list };
}

const sources = { OSP: ofShop, URBOX: ofPartner, DKTT: ofRecords };

/** The places of one level, below those that are chosen. Null when they didn't come. */
export async function loadPlaces(source: PlaceSource | undefined, level: PlaceLevel, above: Above) {
  const load = source && sources[source];
  if (!load) return [];
  const { reply, list } = await load(above, level);
  if (!isSuccess(reply) || !Array.isArray(list)) return null;
  const places = rowsOf<PlaceItem>(list, 'id', { name: '' });
  return places.map((place) => ({ ...place, type: place.type ?? level }));
}
