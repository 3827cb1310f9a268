import { appBridge } from '@/services/appBridge';
import { overBuiltIn } from '@/utils/overBuiltIn';
import { parsed } from '@/utils/parsed';
import { DefaultConfig, type AppConfig } from './DefaultConfig';
import { switches, type SwitchName } from './switches';

/** What the app can't do without: an empty one counts as not sent. Servers send records as such or as their text. */
const NEEDED = [
  'disableVoucherTime',
  'rtcCallConfig',
  'rtcActiveConfig',
  'activateSimContractText',
  'bank_topup_terms_and_conditions',
  'chatgpt_terms',
] as const;

let laid: AppConfig | undefined;
let over: AppConfig | null | undefined;

/** A configuration over the built-in values; the same record as long as the same configuration is given. */
export function withDefaults(config: AppConfig | null | undefined): AppConfig {
  if (!laid || over !== config) {
    laid = { ...DefaultConfig, ...config };
    for (const key of NEEDED) laid[key] = overBuiltIn(DefaultConfig[key], parsed(laid[key]) || null);
    over = config;
  }
  return laid;
}

/** The configuration in force, for code that is no screen. */
export const readConfig = () => withDefaults(appBridge.store?.getState().app.config);

/** Whether a remote switch is on, for code that is no screen. */
export const readSwitch = (name: SwitchName) => switches[name][0](readConfig()[name]);
