import fs from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withXcodeProject,
  type ConfigPlugin,
} from 'expo/config-plugins';

const SERVICE = 'io.wazo.callkeep.VoiceConnectionService';
/** The calls' sound module looks for the first name, and the channel of the notices that ring for the second. */
const RINGBACK = 'incallmanager_ringback.mp3';
const RINGTONE = 'incallmanager_ringtone.mp3';
const ringtone = (root: string) => path.join(root, 'app/assets/sounds/ringtone.mp3');

/** Declares the service through which Android shows the app's calls on the phone's own call screen. */
const withService: ConfigPlugin = (config) =>
  withAndroidManifest(config, (next) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(next.modResults);
    app.service = (app.service ?? []).filter(({ $ }) => $['android:name'] !== SERVICE);
    app.service.push({
      $: {
        'android:name': SERVICE,
        // @ts-expect-error The list of attributes is not complete.
        'android:label': '@string/app_name',
        'android:permission': 'android.permission.BIND_TELECOM_CONNECTION_SERVICE',
        'android:exported': 'true',
      },
      'intent-filter': [{ action: [{ $: { 'android:name': 'android.telecom.ConnectionService' } }] }],
    });
    return next;
  });

/** An iPhone ends an app that takes such a push without showing a call at once, whatever the push says. */
export const PUSHES = `
extension AppDelegate: PKPushRegistryDelegate {
  public func pushRegistry(_ registry: PKPushRegistry, didUpdate credentials: PKPushCredentials, for type: PKPushType) {
    RNVoipPushNotificationManager.didUpdate(credentials, forType: type.rawValue)
  }

  public func pushRegistry(_ registry: PKPushRegistry, didInvalidatePushTokenFor type: PKPushType) {}

  public func pushRegistry(
    _ registry: PKPushRegistry,
    didReceiveIncomingPushWith payload: PKPushPayload,
    for type: PKPushType,
    completion: @escaping () -> Void
  ) {
    let aps = payload.dictionaryPayload["aps"] as? [String: Any]
    let call = aps?["payload"] as? [String: Any] ?? [:]
    let caller = call["caller"] as? [String: Any]
    let uuid = (call["uuid"] as? String).flatMap { UUID(uuidString: $0) }
    let shown = (uuid ?? UUID()).uuidString
    RNCallKeep.reportNewIncomingCall(
      shown,
      handle: caller?["phone"] as? String ?? "",
      handleType: "generic",
      hasVideo: call["type"] as? String == "VIDEO",
      localizedCallerName: call["callerName"] as? String ?? "Unknown",
      supportsHolding: false,
      supportsDTMF: false,
      supportsGrouping: false,
      supportsUngrouping: false,
      fromPushKit: true,
      payload: nil,
      withCompletionHandler: nil
    )
    // Nobody could answer a call that the app can't name.
    if uuid == nil { RNCallKeep.endCall(withUUID: shown, reason: 1) }
    if let id = payload.dictionaryPayload["uuid"] as? String {
      RNVoipPushNotificationManager.addCompletionHandler(id, completionHandler: completion)
    } else {
      completion()
    }
    RNVoipPushNotificationManager.didReceiveIncomingPush(with: payload, forType: type.rawValue)
    startUnseen()
  }
}
`;

const START = '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)';

/** Writes the calls' part into the app's delegate; once, however often the projects are written. */
export function addPushes(source: string, appName: string) {
  if (source.includes(PUSHES)) return source;
  if (source.includes('PushKit') || !source.includes(START) || !source.includes('import React\n'))
    throw new Error('The app delegate has another form than the calls expect');
  return (
    source
      .replace('import React\n', 'import PushKit\nimport React\n')
      .replace(
        START,
        `    RNCallKeep.setup(["appName": "${appName}", "supportsVideo": true])\n    RNVoipPushNotificationManager.voipRegistration()\n\n${START}`,
      ) + PUSHES
  );
}

const HEADERS = ['RNCallKeep.h', 'RNVoipPushNotificationManager.h'].map((name) => `#import "${name}"`);

const withPushes: ConfigPlugin = (config) => {
  const delegate = withAppDelegate(config, (next) => {
    next.modResults.contents = addPushes(next.modResults.contents, 'Velkor');
    return next;
  });
  const headers = withDangerousMod(delegate, [
    'ios',
    (next) => {
      const { platformProjectRoot, projectName = '' } = next.modRequest;
      const file = path.join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const source = fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : '';
      const missing = HEADERS.filter((line) => !source.includes(line));
      if (missing.length) fs.writeFileSync(file, `${[source.trimEnd(), ...missing].join('\n')}\n`);
      return next;
    },
  ]);
  return withInfoPlist(headers, (next) => {
    const modes = new Set(next.modResults.UIBackgroundModes ?? []);
    for (const mode of ['voip', 'audio', 'remote-notification']) modes.add(mode);
    next.modResults.UIBackgroundModes = [...modes];
    return next;
  });
};

/** Both phones look for sounds in their own place. */
const withRingtone: ConfigPlugin = (config) => {
  const android = withDangerousMod(config, [
    'android',
    (next) => {
      const folder = path.join(next.modRequest.platformProjectRoot, 'app/src/main/res/raw');
      fs.mkdirSync(folder, { recursive: true });
      for (const name of [RINGBACK, RINGTONE])
        fs.copyFileSync(ringtone(next.modRequest.projectRoot), path.join(folder, name));
      return next;
    },
  ]);
  return withXcodeProject(android, (next) => {
    const { platformProjectRoot, projectRoot, projectName = '' } = next.modRequest;
    fs.copyFileSync(ringtone(projectRoot), path.join(platformProjectRoot, projectName, RINGBACK));
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${RINGBACK}`,
      groupName: projectName,
      project: next.modResults,
      isBuildFile: true,
    });
    return next;
  });
};

/** What `modules/velkor-calls` needs to keep camera and microphone behind other apps; the sound may go to a headset. */
const PERMISSIONS = [
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_CAMERA',
  'FOREGROUND_SERVICE_MICROPHONE',
  'MODIFY_AUDIO_SETTINGS',
  'BLUETOOTH_CONNECT',
  'WAKE_LOCK',
].map((name) => `android.permission.${name}`);

/** What the native projects need so that calls ring on the phone's own call screen. */
export const withCallKeeping: ConfigPlugin = (config) =>
  AndroidConfig.Permissions.withPermissions(withRingtone(withPushes(withService(config))), PERMISSIONS);
