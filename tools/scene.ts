import { withAppDelegate } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

/** A push for the app's code alone. Unanswered ones make the phone hold back later ones. */
const SILENT = `  // A silent push to a closed app: nothing runs yet that it could tell.
  public override func application(
    _ application: UIApplication,
    didReceiveRemoteNotification userInfo: [AnyHashable: Any],
    fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
  ) {
    guard window != nil else { return completionHandler(.noData) }
    super.application(application, didReceiveRemoteNotification: userInfo, fetchCompletionHandler: completionHandler)
  }

`;

/**
 * How the app delegate starts React Native: before there is a scene, and without the link that opens the app. Where that
 * was, Firebase's plugin looks for the name of the call.
 */
const CHANGES: [RegExp, string][] = [
  [/^ *window = UIWindow\(.*\n/m, ''],
  [/^ *factory\.startReactNative\([^)]*\)\n/m, '    // The scene calls factory.startReactNative()\n'],
  [/(?=^ *\/\/ Linking API\n)/m, SILENT],
];

const SCENE = `
extension AppDelegate: ExpoReactNativeFactoryProvider {
  /// For a call: its push starts the app without a scene, and the user may answer before there is one.
  func startUnseen() {
    guard window == nil else { return }
    window = UIWindow(frame: UIScreen.main.bounds)
    reactNativeFactory?.startReactNative(withModuleName: reactNativeFactoryModuleName, in: window, launchOptions: nil)
  }
}

@objc(SceneDelegate)
class SceneDelegate: ExpoAppSceneDelegate {
  /// What runs already moves in with its window: after a call's push, and where the phone took an earlier scene away.
  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    guard let room = scene as? UIWindowScene, let running = (UIApplication.shared.delegate as? AppDelegate)?.window else {
      return super.scene(scene, willConnectTo: session, options: connectionOptions)
    }
    window = running
    // It appears anew: what became visible without a scene may never be drawn.
    running.isHidden = true
    running.windowScene = room
    running.frame = room.coordinateSpace.bounds
    running.makeKeyAndVisible()
    self.scene(scene, openURLContexts: connectionOptions.urlContexts)
    connectionOptions.userActivities.forEach { self.scene(scene, continue: $0) }
  }
}
`;

/** Lets the scene start React Native instead of the app's delegate; once, however often the projects are written. */
export function addScene(source: string) {
  if (source.includes(SCENE)) return source;
  if (!CHANGES.every(([part]) => part.test(source)))
    throw new Error('The app delegate has another form than the scene expects');
  return CHANGES.reduce((text, [part, instead]) => text.replace(part, instead), source) + SCENE;
}

/** Names as in Expo's own next projects: phones remember an app's scene over its updates. */
const UIApplicationSceneManifest = {
  UIApplicationSupportsMultipleScenes: false,
  UISceneConfigurations: {
    UIWindowSceneSessionRoleApplication: [
      { UISceneConfigurationName: 'Default Configuration', UISceneDelegateClassName: 'SceneDelegate' },
    ],
  },
};

/** An iPhone ends an app that draws without a scene, if today's Xcode has built it. */
export function withScene(config: ExpoConfig): ExpoConfig {
  const infoPlist = { ...config.ios?.infoPlist, UIApplicationSceneManifest };
  return withAppDelegate({ ...config, ios: { ...config.ios, infoPlist } }, (mod) => {
    mod.modResults.contents = addScene(mod.modResults.contents);
    return mod;
  });
}
