import { settings } from '@/constants/settings';

const { apiHost, chatHost, contentHost, secure } = settings;
const scheme = secure ? 'https://' : 'http://';
const baseUrl = scheme + apiHost;

/** Base addresses of the three hosts. Their first labels matter: the development environment rewrites them. */
export const EndpointConfig = {
  baseUrl,
  baseApiUrl: `${baseUrl}/api`,
  baseUrlChat: scheme + chatHost,
  baseWsUrl: `${secure ? 'wss' : 'ws'}://${chatHost}/ws`,
  baseUrlCmsV2: `${scheme}${contentHost}/api/v2`,
};
