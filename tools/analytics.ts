import { AndroidConfig, withAndroidManifest, withMainApplication } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

const REGION = 'sg1';

const START = '    super.onCreate()\n';
const CALLS = `    com.clevertap.android.sdk.ActivityLifecycleCallback.register(this)
${START}    com.clevertap.react.CleverTapRnAPI.initReactNativeIntegration(this)
`;

/** An Android app lets the service hear of its sessions, and of taps on its pushes that start the app; once. */
export function addAnalytics(source: string) {
  if (source.includes(CALLS)) return source;
  if (!source.includes(START)) throw new Error('The application has another form than the analytics expect');
  return source.replace(START, CALLS);
}

/** Names the analytics service's account where each phone looks for it. A build without one records nothing. */
export function withAnalytics(config: ExpoConfig, id: string, token: string): ExpoConfig {
  if (!id) return config;
  const infoPlist = {
    ...config.ios?.infoPlist,
    CleverTapAccountID: id,
    CleverTapToken: token,
    CleverTapRegion: REGION,
  };
  const withStart = withMainApplication({ ...config, ios: { ...config.ios, infoPlist } }, (mod) => {
    mod.modResults.contents = addAnalytics(mod.modResults.contents);
    return mod;
  });
  return withAndroidManifest(withStart, (mod) => {
    const { addMetaDataItemToMainApplication: add, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const app = getMainApplicationOrThrow(mod.modResults);
    add(app, 'CLEVERTAP_ACCOUNT_ID', id);
    add(app, 'CLEVERTAP_TOKEN', token);
    add(app, 'CLEVERTAP_REGION', REGION);
    return mod;
  });
}
