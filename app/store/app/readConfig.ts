import { appBridge } from '@/services/appBridge';
import { overBuiltIn } from '@/utils/overBuiltIn';
import { parsed } from '@/utils/parsed';
import { DefaultConfig, type AppConfig } from './DefaultConfig';
import { sentConfig } from './sentConfig';
import { switches, type SwitchName } from './switches';

let laid: AppConfig | undefined;
let over: AppConfig | null | undefined;

/** A configuration over the built-in values; the same record as long as the same configuration is given. */
export function withDefaults(config: AppConfig | null | undefined): AppConfig {
  if (!laid || over !== config) {
    // What an earlier build has stored went through no such reading.
    laid = { ...DefaultConfig, ...sentConfig(config) };
    // Servers send these two as a record or as its text.
    for (const key of ['rtcCallConfig', 'rtcActiveConfig'] as const)
      laid[key] = overBuiltIn(DefaultConfig[key], parsed(laid[key]));
    over = config;
  }
  return laid;
}

/** The configuration in force, for code that is no screen. */
export const readConfig = () => withDefaults(appBridge.store?.getState().app.config);

/** Whether a remote switch is on, for code that is no screen. */
export const readSwitch = (name: SwitchName) => switches[name][0](readConfig()[name]);
