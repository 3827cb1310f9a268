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

/** Below Android 12. */
const OLD = 'if (Build.VERSION.SDK_INT <= Build.VERSION_CODES.R)';

/**
 * Whoever leaves by the back key finds the app as it was. From Android 12 on that holds for entries alone: the screen
 * that a link had opened would end, maybe only after the next link has opened another.
 */
export function renameScreen(source: string) {
  const made = source.replace('class MainActivity :', `class ${SCREEN} :`).replace(OLD, 'if (isTaskRoot)');
  if (!made.includes(`class ${SCREEN} :`) || !made.includes('if (isTaskRoot)'))
    throw new Error('The main activity has another form than the launcher icons expect');
  return made;
}

/** Others know the screen by its old name: apply this first, then it comes last. */
export function withLauncherEntries(config: ExpoConfig): ExpoConfig {
  const named = withMainActivity(config, (mod) => {
    mod.modResults.contents = renameScreen(mod.modResults.contents);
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
