/**
 * The settings of the build: addresses and secrets that never stand in the code.
 * A phone build takes them from the environment variable EXPO_PUBLIC_SETTINGS (JSON text); a served browser
 * build may lay `window.VELKOR_SETTINGS` over them, so that one export runs against any back end.
 */
export interface BuildSettings {
  /** Host (with port) of the main API; its first label is "api." */
  apiHost: string;
  /** Host of the chat service; its first label is "chat." */
  chatHost: string;
  /** Host of the content service; its first label is "cms." */
  contentHost: string;
  /** False only against a local back end: http and ws instead of https and wss. */
  secure: boolean;
  /** Seconds that a server may be silent before its request counts as lost. */
  patience: number;
  /** The application's own API secret, 21 letters and digits. */
  appSecret: string;
  /** 14 characters that the game service shares for its request digests. */
  gameDigestKey: string;
  /** 11 characters that the contest service shares for its request digests. */
  contestDigestKey: string;
  /** PEM text of the private key that opens ticket links. */
  ticketPrivateKey: string;
  /** Account token of the analytics service. */
  analyticsToken: string;
  /** Page of the brand's site where friends get the app. */
  downloadLink: string;
  /** Further hosts (with port) that the built-in configuration leads to, until the server names others. */
  sites: {
    /** The brand's web site, and its twin for pages that only the app shows. */
    web: string;
    webDev: string;
    /** Where links that open or install the app lead. */
    appLink: string;
    /** The operator's number shop and its payment gateway. */
    numberShop: string;
    payment: string;
    /** The partner Rudivo. */
    rudivo: string;
    /** The assistant's platform, and its twin that holds the sockets. */
    assistant: string;
    assistantDev: string;
  };
  /** Page with the terms of a bank top-up. */
  bankTopUpTerms: string;
  /** Codes of the packages whose subscribers may vote with a partner. */
  votePackages: string[];
  /** Where users send what they think of the app. */
  supportEmail: string;
  /** Telephone numbers: the brand's own, SIM orders, contest gifts, and two of the gifts' carrier,
   * and the vending machines' owner. */
  hotlines: Record<'velkor' | 'orders' | 'gifts' | 'carrier1' | 'carrier2' | 'machines', string>;
  /** Where a browser build stands; phones know it themselves. */
  position: { latitude: number; longitude: number } | null;
  /** STUN and TURN servers of the calls with an agent and between users. */
  iceServers: { agent: IceServer[]; users: IceServer[] };
  /** How the app's own service names itself where it asks to call a friend's phone. */
  callService: { serviceId: string; serviceKey: string };
  /** Account of the analytics service. */
  analyticsAccountId: string;
  /** Key of this app at the identity check's vendor, 32 hexadecimal digits. */
  identityCheckKey: string;
  /** Six digits that the captcha service and the app add to an answer before its digest. */
  captchaSuffix: string;
  /** Clients of this build at Google's sign-in. */
  googleWebClientId: string;
  googleIosClientId: string;
  /** This app's account at Facebook: its id, and the token that its phones show. */
  facebookAppId: string;
  facebookClientToken: string;
  /** The sticker service: address of its interface, and this app's key. */
  giphy: { url: string; apiKey: string };
}

export interface IceServer {
  urls: string | string[];
  username?: string;
  credential?: string;
}

const missing: BuildSettings = {
  apiHost: 'api.invalid',
  chatHost: 'chat.invalid',
  contentHost: 'cms.invalid',
  secure: true,
  patience: 30,
  appSecret: '',
  gameDigestKey: '',
  contestDigestKey: '',
  ticketPrivateKey: '',
  analyticsToken: '',
  downloadLink: '',
  sites: {
    web: 'www.invalid',
    webDev: 'www.invalid',
    appLink: 'link.invalid',
    numberShop: 'shop.invalid',
    payment: 'payment.invalid',
    rudivo: 'partner.invalid',
    assistant: 'assistant.invalid',
    assistantDev: 'assistant.invalid',
  },
  bankTopUpTerms: '',
  supportEmail: '',
  votePackages: [],
  hotlines: { velkor: '', orders: '', gifts: '', carrier1: '', carrier2: '', machines: '' },
  position: null,
  iceServers: { agent: [], users: [] },
  callService: { serviceId: '', serviceKey: '' },
  analyticsAccountId: '',
  identityCheckKey: '',
  captchaSuffix: '',
  googleWebClientId: '',
  googleIosClientId: '',
  facebookAppId: '',
  facebookClientToken: '',
  giphy: { url: 'https://giphy.invalid', apiKey: '' },
};

const given = globalThis as { VELKOR_SETTINGS?: Partial<BuildSettings> };

export const settings: BuildSettings = {
  ...missing,
  ...(JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}') as Partial<BuildSettings>),
  ...given.VELKOR_SETTINGS,
};
