import { AndroidConfig, withAndroidManifest, withMainActivity } from 'expo/config-plugins';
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

/** Others know the screen by its old name: apply this first, then it comes last. */
export function withLauncherEntries(config: ExpoConfig): ExpoConfig {
  const named = withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    mod.modResults.contents = contents.replace('class MainActivity :', `class ${SCREEN} :`);
    if (mod.modResults.contents === contents)
      throw new Error('The main activity has another form than the launcher icons expect');
    return mod;
  });
  return withAndroidManifest(named, (mod) => {
    separateEntries(AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults));
    return mod;
  });
}
