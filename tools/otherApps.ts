import { withAndroidManifest } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

/** Phones hide other apps from an app that doesn't name them: without this, the wallet is never found. */
export function withOtherApps(config: ExpoConfig, schemes: string[]): ExpoConfig {
  const infoPlist = { ...config.ios?.infoPlist, LSApplicationQueriesSchemes: schemes };
  return withAndroidManifest({ ...config, ios: { ...config.ios, infoPlist } }, (mod) => {
    const { manifest } = mod.modResults;
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    const text = JSON.stringify({ intent });
    const others = (manifest.queries ?? []).filter((one) => JSON.stringify(one) !== text);
    manifest.queries = [...others, { intent }];
    return mod;
  });
}
