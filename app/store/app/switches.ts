import { parseBoolean } from '@/utils/parseBoolean';

type Form = (value: unknown) => boolean;

/** Spreadsheets write the two words in capitals. The word false is off in every form. */
const form =
  (read: Form): Form =>
  (value) => {
    const word = typeof value === 'string' ? value.toLowerCase() : value;
    return word !== 'false' && read(word === 'true' ? word : value);
  };

// Servers send texts and numbers mixed, and each switch counts in one form only.
const theWordTrue = form((value) => value === 'true');
const one = form((value) => Number(value) === 1);
const theNumberOne = form((value) => value === 1);
const notZero = form((value) => value !== null && Number(value) !== 0);
const anyTruth = form(Boolean);
const parsed = form((value) => parseBoolean(value) ?? false);

const table = {
  /** The app is with a store's reviewers: it speaks English and leaves some offers out. */
  inReview: [theWordTrue, 'false'],
  disableVoucher: [theWordTrue, 'true'],
  disableCMT: [theWordTrue, 'false'],
  enableOTT: [theWordTrue, 'true'],
  pakoEnable: [one, 1],
  newPakoAI: [one],
  offPakoAIChatList: [one],
  pakoAIImage: [one],
  disableExchangePoint: [theNumberOne, 1],
  disableAutopay: [one, 1],
  SALE_TOP_UP: [one],
  showContactActiveSIM: [anyTruth, false],
  is_esim_disabled: [one, 1],
  is_order_cancelable: [notZero, 0],
  enable_exchange_velkor: [one, 0],
  activateSIMOff: [one, 1],
  confirmPhuluc: [one, 1],
  promotions: [parsed, 1],
  nctEnabled: [parsed],
  communityEnabled: [parsed],
  expoUpdate: [one],

  // Logins
  disablePassLogin: [one],
  disable3g4g: [one],
  offGoogle: [parsed],
  offFacebook: [parsed],
  offApple: [parsed],
  /** Social users may link a number instead of logging in with it. */
  enableManualSyncGAFVelkor: [parsed],

  // Presentation and environment
  forceDoveVersion: [parsed],
  forceOriginVersion: [parsed],
  showDoveSwitchButton: [one],
  showDevSwitch: [parsed, 1],
  forceProdVersion: [parsed, 0],
} satisfies Record<string, readonly [read: Form, without?: string | number | boolean]>;

export type SwitchName = keyof typeof table;

/** Every switch of the remote configuration: how its value is read, and what holds until the server sends one. */
export const switches: Readonly<Record<SwitchName, readonly [Form, (string | number | boolean)?]>> = table;

export const switchDefaults = Object.fromEntries(
  Object.entries(switches).flatMap(([name, [, without]]) => (without === undefined ? [] : [[name, without]])),
) as Partial<Record<SwitchName, string | number | boolean>>;
