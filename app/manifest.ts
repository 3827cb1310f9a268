/** The record of this build. `app.config.ts` writes the native projects from it. */
export const appManifest = {
  /** The name under which the root component is registered. */
  name: 'Ventrio',
  displayName: 'Ventrio',
  /** An over-the-air script update must have been made for this version. */
  runtimeVersion: '25.9.42',
  updates: {
    url: process.env.VELKOR_UPDATES_URL ?? 'https://updates.invalid/manifest',
    /** The update listener starts every check; the facility never does by itself. */
    checkAutomatically: 'NEVER',
  },
  android: { package: process.env.VELKOR_ANDROID_ID ?? 'vn.velkor.app' },
  ios: { bundleIdentifier: process.env.VELKOR_IOS_ID ?? 'vn.velkor.app' },
} as const;
