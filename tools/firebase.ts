import type { ExpoConfig } from 'expo/config';
import { withPodfile } from 'expo/config-plugins';

const FLAG = '$RNFirebaseDisableSPM = true';

/** What an iPhone build needs so that Firebase can be linked: frameworks, all static, and React Native's own source. */
export const staticFrameworks = {
  useFrameworks: 'static',
  buildReactNativeFromSource: true,
  forceStaticLinking: ['RNFBApp', 'RNFBAuth', 'RNFBCrashlytics', 'RNFBFirestore'],
};

/**
 * Takes Firebase's own part from CocoaPods, the only way that knows static frameworks. `files`: the settings that
 * Firebase hands out for the app. A build without them starts, but knows no agents' rooms and reports no crashes.
 */
export function withFirebase(config: ExpoConfig, files: { android?: string; ios?: string }): ExpoConfig {
  const withPods = withPodfile(config, (next) => {
    const { contents } = next.modResults;
    if (!contents.includes(FLAG)) next.modResults.contents = `${FLAG}\n${contents}`;
    return next;
  });
  if (!files.android && !files.ios) return withPods;
  return {
    ...withPods,
    android: { ...config.android, googleServicesFile: files.android },
    ios: { ...config.ios, googleServicesFile: files.ios },
    plugins: [...(config.plugins ?? []), '@react-native-firebase/app', '@react-native-firebase/crashlytics'],
  };
}
