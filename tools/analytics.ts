import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

const REGION = 'sg1';

/** Names the analytics service's account where each phone looks for it. A build without one records nothing. */
export function withAnalytics(config: ExpoConfig, id: string, token: string): ExpoConfig {
  if (!id) return config;
  const infoPlist = {
    ...config.ios?.infoPlist,
    CleverTapAccountID: id,
    CleverTapToken: token,
    CleverTapRegion: REGION,
  };
  return withAndroidManifest({ ...config, ios: { ...config.ios, infoPlist } }, (mod) => {
    const { addMetaDataItemToMainApplication: add, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const app = getMainApplicationOrThrow(mod.modResults);
    add(app, 'CLEVERTAP_ACCOUNT_ID', id);
    add(app, 'CLEVERTAP_TOKEN', token);
    add(app, 'CLEVERTAP_REGION', REGION);
    return mod;
  });
}
