import { asMeant } from '@/utils/asMeant';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { returnAddress } from '@/utils/returnAddress';
import { DefaultConfig, type AppConfig } from './DefaultConfig';
import { switches } from './switches';

/** Without a note none is shown, and without a page of answers the app shows its own. */
const MAY_BE_EMPTY = ['payment_subscriber_note', 'activate_subscriber_note', 'faqUrl'];

/** Where payments come back to: compared, never opened, so what stands before the host may be missing. */
const RETURNS = ['topup_callback_url', 'corvanetTopupCallbackUrl', 'urlVnpayIpnRediect'];
/** Something else in the host's place, such as the page alone or another `https://`, would match no page of a bank. */
const HOST = /^([\w-]+(\.[\w-]+)+|localhost)(:\d+)?\//;

/** Addresses, telephone numbers and words: nobody means nothing by them. Switches, numbers and lists may be empty. */
const needed = new Set(
  Object.entries(DefaultConfig).flatMap(([key, builtIn]) =>
    typeof builtIn === 'string' && builtIn && !(key in switches) && !isJSONStringified(builtIn) ? [key] : [],
  ),
);
for (const key of MAY_BE_EMPTY) needed.delete(key);

const saysSomething = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

const isAddress = (value: unknown) => typeof value === 'string' && /^\S+:\/\/\S/.test(value);

/** Whether the app can do with this in the place of the built-in value. */
function isUsable(key: string, value: unknown) {
  if (!value && !needed.has(key)) return true;
  if (RETURNS.includes(key)) return HOST.test(returnAddress(value));
  if (isAddress(DefaultConfig[key as keyof typeof DefaultConfig])) return isAddress(value);
  return !needed.has(key) || saysSomething(value);
}

/** The server's word for "no value"; a real null is one. */
const isNothing = (value: unknown) => value === undefined || value == 'null' || value == 'undefined';

/**
 * What a configuration says. People type it by hand: their slips change nothing, and what is empty or broken counts as
 * not sent where the app can't do without it.
 */
export const sentConfig = (config: Partial<AppConfig> | null | undefined) =>
  Object.fromEntries(
    Object.entries(config ?? {})
      .map(([key, value]) => [key, asMeant(value)] as const)
      .filter(([key, value]) => !isNothing(value) && isUsable(key, value)),
  ) as Partial<AppConfig>;
