import { GlobalSettings } from '@/constants/GlobalSettings';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { post, quiet } from './send';
import { upload, type UploadFile } from './upload';

const { baseApiUrl, baseUrl } = EndpointConfig;

export interface HomeBanner {
  image: string;
  link: string;
}

export interface Bank {
  id: string | number;
  name: string;
  type?: string | number;
  code: string;
  token?: string | number;
  /** The merchant code of its gateway. */
  bankGate?: string;
  /** Address of its sign. */
  bankIcon?: string;
}

export const CommonApi = {
  getAddressList: () => post(`${baseApiUrl}/payment/get-list-province`, null, quiet),
  getBankList: () => post<Bank[]>(`${baseApiUrl}/user/getbankslist`, null, quiet),

  /** `data` is the picture as SVG text, `text` a digest of the answer. */
  getCaptcha: () => post<string, { text: string }>(`${baseApiUrl}/common/get-captcha`, {}, quiet),

  /** `data`: the addresses of the stored files, in their order. Identity pictures are type 1 or 4, avatars 5. */
  uploadFiles: (
    files?: UploadFile[] | null,
    type?: number,
    file_content?: string[] | null,
    notShowError = false,
  ) => upload(`${baseUrl}/cms/user/upload`, { files, type, file_content }, notShowError),

  /** `data`: the banners by place, "home_gallery" and "home_banner". */
  getBanners: () => post<Record<string, HomeBanner[]>>(`${baseApiUrl}/banner/get-list`, null, quiet),

  /** The remote configuration belongs to the app, not to a user. */
  getConfig: () =>
    post<Record<string, unknown>>(`${baseApiUrl}/auth/getconfig`, null, {
      ...quiet,
      headers: { apisecret: GlobalSettings.AppSecret },
    }),
};
