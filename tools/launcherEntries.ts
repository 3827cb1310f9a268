import { AndroidConfig, withAndroidManifest, withDangerousMod, withMainActivity } from 'expo/config-plugins';
import type { ExpoConfig } from 'expo/config';

type Application = AndroidConfig.Manifest.ManifestApplication;

const NAME = 'android:name';
const MAIN = 'android.intent.action.MAIN';
const LAUNCHER = {
  action: [{ $: { [NAME]: MAIN } }],
  category: [{ $: { [NAME]: 'android.intent.category.LAUNCHER' } }],
};

const SCREEN = 'AppActivity';
const FIRST = '.MainActivity';

/**
 * Each launcher icon is an entry of its own, and who chooses another one switches the last one off: none of them may be
 * the very screen that runs. So that has a name of its own. The first icon's entry keeps the old one, under which it
 * lies on people's home screens, or has been switched off.
 */
export function separateEntries(app: Application) {
  const screen = app.activity!.find(({ $ }) => $[NAME] === FIRST)!;
  screen.$[NAME] = `.${SCREEN}`;
  screen['intent-filter'] = screen['intent-filter']?.filter(({ action }) => action?.[0].$[NAME] !== MAIN);
  const first = { [NAME]: FIRST, 'android:enabled': 'true', 'android:exported': 'true' };
  const others = (app['activity-alias'] ?? []).map(({ $ }) => $);
  app['activity-alias'] = [first, ...others].map((entry) => ({
    $: { ...entry, 'android:targetActivity': `.${SCREEN}` },
    'intent-filter': [LAUNCHER],
  })) as Application['activity-alias'];
}

/** Whoever writes the projects once more, over those that stand there, looks for the screen under its old name. */
export function joinEntries(app: Application) {
  const screen = app.activity?.find(({ $ }) => $[NAME] === `.${SCREEN}`);
  if (!screen) return;
  screen.$[NAME] = FIRST;
  app['activity-alias'] = app['activity-alias']?.filter(({ $ }) => $?.[NAME] !== FIRST);
}

/** Others know the screen by its old name: apply this first, then it comes last. */
export function withLauncherEntries(config: ExpoConfig): ExpoConfig {
  const named = withMainActivity(config, (mod) => {
    const contents = mod.modResults.contents.replace('class MainActivity :', `class ${SCREEN} :`);
    mod.modResults.contents = contents;
    if (!contents.includes(`class ${SCREEN} :`))
      throw new Error('The main activity has another form than the launcher icons expect');
    return mod;
  });
  const { getMainApplicationOrThrow, readAndroidManifestAsync, writeAndroidManifestAsync } =
    AndroidConfig.Manifest;
  // Of all that is written, this comes first.
  const joined = withDangerousMod(named, [
    'android',
    async (mod) => {
      const file = await AndroidConfig.Paths.getAndroidManifestAsync(mod.modRequest.projectRoot);
      const manifest = await readAndroidManifestAsync(file);
      joinEntries(getMainApplicationOrThrow(manifest));
      await writeAndroidManifestAsync(file, manifest);
      return mod;
    },
  ]);
  return withAndroidManifest(joined, (mod) => {
    separateEntries(getMainApplicationOrThrow(mod.modResults));
    return mod;
  });
}
