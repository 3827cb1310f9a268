import type { Font } from '@/theme/Font';
import type { FontSize } from '@/theme/FontSize';
import type { Styles } from '@/theme/Styles';
import type { Const } from './Const';
import { settings } from './settings';

/**
 * The login session and the route in view, for code that is no screen: read at the moment of use, assigned in
 * place, never stored. The store refills it at every start.
 */
export interface GlobalSettingsRecord {
  /** Personal API secret of the signed-in user; empty while nobody is signed in. */
  ApiSecret: string;
  /** The application's own API secret, for calls without a user. */
  AppSecret: string;
  /** Under which the server holds this phone's biometric key. It outlives a logout. */
  BiometricsId: number | null;
  UserId: string | number | null;
  RefreshToken: string;
  /** Label of an over-the-air update of the script. */
  CodePushVersion: string;
  /** VELKOR for a number of the brand, else the social account's kind or what the server's record says. */
  gafType: string;
  phone: string | null;
  /** The gamified presentation is in use. */
  isDoveVersion: boolean;
  deviceId: string;
  /** Route name of the screen in view. */
  activeScreen: string;

  // Tables that their own modules put here when they load
  Styles?: typeof Styles;
  Const?: typeof Const;
  Font?: typeof Font;
  FontSize?: typeof FontSize;
}

export const GlobalSettings: GlobalSettingsRecord = {
  ApiSecret: '',
  AppSecret: settings.appSecret,
  BiometricsId: null,
  UserId: null,
  RefreshToken: '',
  CodePushVersion: '',
  gafType: 'VELKOR',
  phone: null,
  isDoveVersion: false,
  deviceId: '',
  activeScreen: 'DoveHomeScreen',
};
