import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const NAME = 'io.wazo.callkeep.VoiceConnectionService';

/** Declares the service through which Android shows the app's calls on the phone's own call screen. */
export const withCallKeeping: ConfigPlugin = (config) =>
  withAndroidManifest(config, (next) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(next.modResults);
    app.service = (app.service ?? []).filter(({ $ }) => $['android:name'] !== NAME);
    app.service.push({
      $: {
        'android:name': NAME,
        // @ts-expect-error The list of attributes is not complete.
        'android:label': '@string/app_name',
        'android:permission': 'android.permission.BIND_TELECOM_CONNECTION_SERVICE',
        'android:foregroundServiceType': 'camera|microphone',
        'android:exported': 'true',
      },
      'intent-filter': [{ action: [{ $: { 'android:name': 'android.telecom.ConnectionService' } }] }],
    });
    return next;
  });
