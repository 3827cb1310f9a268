import { get, inPath, post, quiet } from './send';
import { EndpointConfig } from '@/services/http/EndpointConfig';

const { baseApiUrl, baseUrlCmsV2 } = EndpointConfig;

/** Horoscope, love number and articles. */
export const LifestyleApi = {
  getHoroscope: () => post<unknown[]>(`${baseApiUrl}/common/get-heroscope`, null, quiet),

  /** `data`: the love score, null when there is none. */
  boitinhyeu: (name: string, birthday: string, phone: string) =>
    post<number | null>(`${baseApiUrl}/common/get-love-numb`, { name, birthday, phone }),

  getFeatureArticles: (category_id: string | number) =>
    post(`${baseApiUrl}/article/get-banner`, { category_id }),

  getArticleList: (pageId?: number, limit?: number) =>
    post(`${baseApiUrl}/article/get-list`, { category_id: 1, pageId, limit }),

  getArticleDetail: (id: string | number, sendSecret = false, notShowError = true) =>
    post(
      `${baseApiUrl}/article/get-detail`,
      { id },
      { notShowError, headers: sendSecret ? {} : { apisecret: null } },
    ),

  likeArticle: (id: string | number) => post(`${baseApiUrl}/article/like-article`, { id }),

  getFact: () => post(`${baseApiUrl}/common/get-random-fact`, null, quiet),

  postFeedBack: (phone: string, email: string, fullname: string, content: string) =>
    post(`${baseApiUrl}/feedback/send`, { phone, email, fullname, content }),

  getCategories: () => get(`${baseUrlCmsV2}/category`, null, quiet),

  getArticles: (categoryId: string | number, limit?: number, page?: number) =>
    get(`${baseUrlCmsV2}/category/${inPath(categoryId)}`, { limit, page }, quiet),
};
