import type { CardInfo } from '@/services/api/AccountApi';
import type { EKYCState } from '@/store/activation/eKYCSlice';
import { dayFirst } from '@/utils/cardDates';

/** The address as the form holds it: names, and whether the district has wards at all. */
export interface FormAddress {
  province: string;
  district: string;
  ward: string;
  specificAddress: string;
  hasNoWards: boolean;
}

const ofFile = (n: number, path: unknown, type: number, name: string) => ({
  [`file${n}_path`]: path,
  [`file${n}_type`]: type,
  [`file${n}_size`]: 1000,
  [`file${n}_width`]: 800,
  [`file${n}_height`]: 800,
  [`file${n}_name`]: name,
});

interface Given {
  card: CardInfo;
  address: FormAddress;
  identity: Pick<EKYCState, 'serverFile' | 'signatureUrl'>;
  subId: string | number | undefined;
  otpToken: string;
}

/** What the server gets. It takes one occupation and one line of business for everybody. */
export function updateRecord({ card, address, identity, subId, otpToken }: Given) {
  const { image_front, image_back, image_liveness } = identity.serverFile;
  return {
    full_name: card.full_name,
    gender: card.gender,
    address: address.specificAddress,
    ward: address.ward,
    district: address.district,
    province: address.province,
    nationality: 'VNM',
    id_numb: card.id,
    id_date: dayFirst(card.id_date),
    bussiness: 'J61',
    job: '16',
    sub_id: subId,
    birth_date: dayFirst(card.birthday),
    street: '',
    res_street: '',
    res_home: '',
    token_otp: otpToken,
    ...ofFile(1, image_front, 0, 'cmndMT'),
    ...ofFile(2, image_back, 0, 'cmndMS'),
    ...ofFile(3, image_liveness, 2, 'imgface'),
    ...ofFile(4, identity.signatureUrl, 3, 'signature'),
  };
}

/** What the form still waits for: the first of its fields, from the top, that has to be filled in. */
export const lackOf = (card: CardInfo, { province, district, ward, hasNoWards }: FormAddress) =>
  [
    ['họ và tên', card.full_name],
    ['ngày sinh', card.birthday],
    ['tỉnh / thành phố', province],
    ['quận / huyện', district],
    ['phường / xã', ward || hasNoWards],
    ['ngành nghề', card.job && card.job.name],
    ['số giấy tờ', card.id],
    ['ngày cấp', card.id_date],
    ['nơi cấp', card.id_place],
  ].find(([, value]) => !value)?.[0];
