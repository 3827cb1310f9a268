import type { ExpoConfig } from 'expo/config';
import type { BuildSettings } from '../app/constants/settings';

type Plugins = NonNullable<ExpoConfig['plugins']>;

/** What the phones' own parts of the social logins read. Without an account they stay out of the build. */
export function socialLogins(
  { googleIosClientId, facebookAppId, facebookClientToken }: BuildSettings,
  displayName: string,
): Plugins {
  const plugins: Plugins = [];
  if (googleIosClientId) {
    const iosUrlScheme = googleIosClientId.split('.').reverse().join('.');
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
  }
  if (facebookAppId && facebookClientToken) {
    plugins.push([
      'react-native-fbsdk-next',
      {
        appID: facebookAppId,
        clientToken: facebookClientToken,
        displayName,
        scheme: `fb${facebookAppId}`,
        // Only who logs in with Facebook is told to it. On iPhones its own part starts with the app all the same.
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
      },
    ]);
  }
  return plugins;
}
