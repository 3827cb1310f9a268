// Lets the build tools read the TypeScript modules imported below.
import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { settings } from './app/constants/settings';
import { appManifest } from './app/manifest';
import { withAnalytics } from './tools/analytics';
import { withOtherApps } from './tools/otherApps';
import { withCallKeeping } from './tools/callKeeping';
import { withLauncherEntries } from './tools/launcherEntries';
import { withLicences } from './tools/licenceFile';
import { mendLibraries } from './tools/mendLibraries.cjs';
import { staticFrameworks, withFirebase } from './tools/firebase';
import { plainHostOnIos, withPlainHost } from './tools/plainHost';
import { en, vi } from './tools/questions';
import { withRealPushes } from './tools/realPushes';
import { withScene } from './tools/scene';
import { socialLogins } from './tools/socialLogins';

// Every native build reads this file first.
mendLibraries();

const { name, displayName, runtimeVersion, updates, android, ios } = appManifest;

/** The network names the subscriber of a cellular connection to this host, and over plain HTTP only. */
const plainHost = settings.apiHost.replace(/:\d+$/, '');

const pictures = './app/assets/launcher';

/** Web addresses under /app of these sites open the app where it is installed; each site names it in return. */
const linkHosts = [settings.sites.appLink, settings.sites.web];

/** Apps that take over for a while: the wallet. */
const otherApps = ['momo'];

/** Of the phones' street maps. */
const mapsKey = process.env.EXPO_PUBLIC_MAPS_KEY;

/** Paths of the settings files that Firebase hands out for the app. */
const firebase = { android: process.env.GOOGLE_SERVICES_JSON, ios: process.env.GOOGLE_SERVICES_PLIST };

/** The launcher icons that users may choose, with the ground that Android paints behind each. */
const launcherIcons = {
  Oldschool: '#FF8F6A',
  Noel1: '#2FAE7A',
  Noel2: '#4F9CF5',
  Tet1: '#FF8A4C',
  Tet2: '#EE43B2',
  Tet3: '#2FC9C0',
  Valentine1: '#FFE3F4',
  Valentine2: '#FF9BDD',
  Valentine3: '#A06BF0',
  Vietnam: '#FFC93F',
  Nonla: '#35C7B5',
};

/** The shops take no build whose number they have seen, and Android's none above this one. */
const build = process.env.VELKOR_BUILD ?? '1';
const HIGHEST = 2_100_000_000;
if (!/^[1-9]\d*$/.test(build) || Number(build) > HIGHEST)
  throw new Error(`VELKOR_BUILD is "${build}": it has to be a whole number from 1 to ${HIGHEST}.`);

const config: ExpoConfig = {
  name: displayName,
  slug: name.toLowerCase(),
  scheme: 'velkor',
  version: runtimeVersion,
  runtimeVersion,
  orientation: 'portrait',
  // Android reads it through expo-system-ui.
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  // Under `ios`: elsewhere they would go into Android's texts, too, and end its release build.
  locales: { vi: { ios: vi }, en: { ios: en } },
  updates: { url: updates.url, checkAutomatically: updates.checkAutomatically },
  icon: `${pictures}/icon.png`,
  android: {
    ...android,
    versionCode: Number(build),
    // The stored state holds conversations and more of the user's own: it stays on this phone.
    allowBackup: false,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: linkHosts.map((host) => ({ scheme: 'https', host, pathPrefix: '/app' })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
    // Libraries ask for them; a permission comes with the feature that uses it. The shop turns apps away that may
    // read all pictures without being a gallery: the phone's own picker hands over what the user picks.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Counts steps; who may do that owes the shop an account of their health features.
      'android.permission.ACTIVITY_RECOGNITION',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      // Reads the phone's advertising id, as nothing here does: the shop refuses a build that may and doesn't say why.
      'com.google.android.gms.permission.AD_ID',
    ],
    adaptiveIcon: {
      foregroundImage: `${pictures}/foreground.png`,
      backgroundImage: `${pictures}/background.png`,
      monochromeImage: `${pictures}/monochrome.png`,
    },
  },
  ios: {
    ...ios,
    buildNumber: build,
    supportsTablet: false,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    infoPlist: {
      NSAppTransportSecurity: plainHostOnIos(plainHost),
      // Today's iPhones ask each screen how to write their status bar, and the app itself no longer.
      UIViewControllerBasedStatusBarAppearance: true,
      // An iPhone only turns for a signature if the app declares that it may.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
    },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-build-properties', { ios: staticFrameworks }],
    'expo-font',
    ['expo-secure-store', { faceIDPermission: vi.NSFaceIDUsageDescription }],
    ['expo-sensors', { motionPermission: vi.NSMotionUsageDescription }],
    'expo-sqlite',
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    ['expo-splash-screen', { image: `${pictures}/splash.png`, imageWidth: 220, backgroundColor: '#14187E' }],
    [
      'expo-notifications',
      {
        icon: `${pictures}/notification.png`,
        color: '#E31D93',
        // The app's own, which is heard and seen: pushes that Android shows by itself may name none.
        defaultChannel: 'velkor-channel-id',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: vi.NSPhotoLibraryUsageDescription,
        cameraPermission: vi.NSCameraUsageDescription,
        microphonePermission: vi.NSMicrophoneUsageDescription,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: vi.NSCameraUsageDescription,
        microphonePermission: vi.NSMicrophoneUsageDescription,
        recordAudioAndroid: true,
      },
    ],
    ['expo-contacts', { contactsPermission: vi.NSContactsUsageDescription }],
    [
      'expo-media-library',
      {
        savePhotosPermission: vi.NSPhotoLibraryAddUsageDescription,
        granularPermissions: [],
      },
    ],
    [
      'expo-alternate-app-icons',
      Object.entries(launcherIcons).map(([name, backgroundColor]) => ({
        name,
        ios: `${pictures}/alternate/${name}.png`,
        android: { foregroundImage: `${pictures}/alternate/${name}-foreground.png`, backgroundColor },
      })),
    ],
    // Music goes on behind other apps.
    'react-native-audio-api',
    [
      'expo-location',
      {
        locationWhenInUsePermission: vi.NSLocationWhenInUseUsageDescription,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    ['react-native-maps', { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey }],
    // An iPhone's build only knows the questions that are named here; any other fails.
    [
      'react-native-permissions',
      { iosPermissions: ['Camera', 'Contacts', 'Microphone', 'Notifications', 'PhotoLibrary'] },
    ],
    ...socialLogins(settings, displayName),
  ],
};

const named = withAnalytics(
  withRealPushes(withLauncherEntries(config)),
  settings.analyticsAccountId,
  settings.analyticsToken,
);

export default withFirebase(
  withLicences(withCallKeeping(withScene(withOtherApps(withPlainHost(named, plainHost), otherApps)))),
  firebase,
);
