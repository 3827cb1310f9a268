import type { UserInfo } from '@/store/account/AccountSlice';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { own, post, quiet } from './send';
import { withoutErrors } from './withoutErrors';
import { upload, type UploadFile } from './upload';

const { baseApiUrl, baseUrlChat } = EndpointConfig;

export interface AccountUpdate {
  avatar?: string;
  nickname?: string;
  receive_noti?: number | boolean;
  theme?: string;
}

/** A subscriber profile; the first of the list carries the balance, the main one has type 1. */
export interface SubscriberProfile {
  balance?: number | string;
  /** 1: the main account; others are promotions. */
  type?: number | string;
  /** As it is to be read. */
  expireDate?: string;
}

/** The subscriber record of the number. */
export interface SubscriberInfo {
  name?: string;
  phone?: string;
  email?: string;
  birthDate?: string;
  genderText?: string;
  nationality?: string;
  idNumber?: string;
  /** DD/MM/YYYY */
  startDateTime?: string;
  subId?: string | number;
  clevertap_city?: string;
  clevertap_district?: string;
  clevertap_ward?: string;
  clevertap_loginAppDate?: string;
}

export interface RegisteredPackage {
  packageCode: string;
  packageName?: string;
  /** As it is to be read. */
  expireTime?: string;
  /** Megabytes in all, and left. */
  data?: number | string;
  dataRemain?: number | string;
  /** Minutes to other networks and within our own, in all and left; then messages. */
  othersCall?: number | string;
  othersCallRemain?: number | string;
  networkCall?: number | string;
  networkCallRemain?: number | string;
  othersSms?: number | string;
  othersSmsRemain?: number | string;
  networkSms?: number | string;
  networkSmsRemain?: number | string;
}

/** A saved card that pays the packages and services of some numbers. */
export interface AutoPayCardRecord {
  id: string | number;
  bank_code?: string;
  card_name?: string;
  /** As it is shown. */
  card_no: string;
  card_type?: string | number;
  listPhone?: { isdn: string }[] | null;
}

/** A social login answers in the chat host's form. `code` 24: the number must be confirmed with a one-time code. */
export interface SocialSession {
  apisecret?: string;
  phone?: string;
  user?: Partial<Omit<UserInfo, 'phone'>> & {
    id: string | number;
    phone?: string;
    refreshToken?: string;
  };
}

export interface Place {
  code: string;
  name: string;
}

/** What the check read off an identity card; the user may correct it. Dates stand month first. */
export interface CardInfo {
  full_name?: string;
  gender?: string;
  id?: string;
  id_date?: string;
  id_place?: string;
  birthday?: string;
  job?: Place | '';
}

/** The account and its subscriber record. */
export const AccountApi = {
  /** `data`: the subscriber profiles; the first carries `balance`. */
  getProfile: (forceUpdate = false) =>
    post<SubscriberProfile[]>(`${baseApiUrl}/user/getprofile`, { forceUpdate }, { ...own, skipLimit: true }),

  getRegisteredPackages: (notShowError = true) =>
    post<{ package?: RegisteredPackage[] }>(`${baseApiUrl}/user/getpackageanddata`, null, {
      notShowError,
      skipLimit: true,
      personal: true,
    }),

  getSubscriberInfo: () => post<SubscriberInfo>(`${baseApiUrl}/user/getphoneinfo`, null, own),

  updateInfo: ({ avatar, nickname, receive_noti, theme }: AccountUpdate, notShowError = false) =>
    withoutErrors(
      post(`${baseApiUrl}/user/update`, { avatar, nickname, receive_noti, theme }, { notShowError }),
    ),

  /** Personal information with its identity pictures, as the update screen fills it. */
  standardizeInfo: (record: object) => post(`${baseApiUrl}/user/update_info_v2`, record),

  getListProvince: () =>
    post<{ province_code: string; province: string }[]>(`${baseApiUrl}/auth/getlistprovince`, null, quiet),

  getListDistricts: (province_code: string) =>
    post<Place[]>(`${baseApiUrl}/others/getlistdistricts`, { province_code }, quiet),

  getListWards: (province_code: string, district_code: string) =>
    post<Place[]>(`${baseApiUrl}/others/getlistwards`, { province_code, district_code }, quiet),

  checkStatus: () => post<{ need_update?: unknown }>(`${baseApiUrl}/user/checkstatus`, null, own),

  /** `data`: the addresses of the stored files, in their order. */
  uploadFiles: (file?: UploadFile[] | null, file_content?: string[] | null, notShowError = false) =>
    upload(`${baseApiUrl}/others/upload-v2`, { file, file_content }, notShowError),

  getListJobs: () => post<Place[]>(`${baseApiUrl}/others/getlistjobs`, null, quiet),

  getListCardPayment: (forceUpdate = false) =>
    post<AutoPayCardRecord[]>(`${baseApiUrl}/user/listcardpayment`, { forceUpdate }, own),

  deleteCard: (id: string | number) => withoutErrors(post(`${baseApiUrl}/user/deleteCard`, { id })),

  /** Reads an identity card from the stored pictures of its front and, if there is one, its back. */
  ocr: (file1_path: string, file2_path?: string) =>
    post<{ cmtInfo?: CardInfo }>(
      `${baseApiUrl}/others/check-cmt`,
      {
        file1_path,
        file1_type: 0,
        file1_name: 'cmndMT',
        ...(file2_path && { file2_path, file2_type: 0, file2_name: 'cmndMS' }),
      },
      quiet,
    ),

  /** Compares the selfie with the card's front. */
  verifyFace: (file3_path: string, file1_path: string) =>
    post(
      `${baseApiUrl}/others/verify-face`,
      {
        file1_path,
        file1_type: 0,
        file1_name: 'cmndMT',
        file3_path,
        file3_type: 1,
        file3_name: 'imgface',
      },
      quiet,
    ),

  /** Makes the server refresh its copy of the account. The blank at the start belongs to the text. */
  forceUpdate: () =>
    post(
      `${baseApiUrl}/user/force-update`,
      { mode: ' package,info,service,khdn,payment' },
      { ...own, isUnread: true, skipLimit: true },
    ),

  /** Exchanges a social provider's token for a login; answers in the chat host's form. */
  loginGAF: (gafId: string, gafToken: string, gafFullname: string, gafEmail: string, type: string) =>
    post<unknown, SocialSession>(`${baseUrlChat}/api/v1/user/loginGAF`, {
      gafId,
      gafToken,
      gafFullname,
      gafEmail,
      type,
    }),
};
