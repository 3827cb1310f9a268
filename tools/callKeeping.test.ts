import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { parseNative } from '../tests/parseNative';
import { addAnalytics } from './analytics';
import { addPushes } from './callKeeping';
import { joinEntries, renameScreen, separateEntries } from './launcherEntries';
import { refuseForgedPushes } from './realPushes';
import { addScene } from './scene';

const application = `class MainApplication : Application(), ReactApplication {
  override fun onCreate() {
    super.onCreate()
    loadReactNative(this)
  }
}
`;

/** What Expo writes. */
const template = path.join(__dirname, '../node_modules/expo/template.tgz');
const written = (name: string) =>
  execFileSync('tar', ['-xzOf', '-', `package/${name}`], {
    encoding: 'utf8',
    input: fs.readFileSync(template),
  });
const delegate = written('ios/HelloWorld/AppDelegate.swift');
const activity = written('android/app/src/main/java/com/helloworld/MainActivity.kt');

test('the app registers for calls before it has started, shows each at once, and is changed only once', () => {
  const made = addPushes(delegate, 'Velkor');
  const order = [
    'import PushKit',
    'voipRegistration()',
    'return super',
    'reportNewIncomingCall',
    'didReceiveIncomingPush(',
    'startUnseen()',
  ];
  const places = order.map((one) => made.indexOf(one));
  expect(places).toEqual([...places].sort((a, b) => a - b));
  expect(places[0]).toBeGreaterThan(0);
  expect(addPushes(made, 'Velkor')).toBe(made);
  expect(() => addPushes('class Another {}', 'Velkor')).toThrow('another form');
});

test('an iPhone’s app starts in its scene, or for a call before there is one, and Firebase still finds its place', () => {
  const made = addScene(delegate);
  const order = ['factory.startReactNative(', 'return super', 'func startUnseen()', '.startReactNative(with'];
  const places = order.map((one) => made.indexOf(one));
  expect(places).toEqual([...places].sort((a, b) => a - b));
  expect(places[0]).toBeGreaterThan(0);
  expect(made.match(/UIWindow\(/g)).toHaveLength(1);
  expect(addScene(made)).toBe(made);
  expect(() => addScene('class Another {}')).toThrow('another form');
});

test('the analytics service hears of an Android app’s screens before the first opens, and once', () => {
  const made = addAnalytics(application);
  const order = [
    'ActivityLifecycleCallback.register(this)',
    'super.onCreate()',
    'initReactNativeIntegration(this)',
  ];
  const places = order.map((one) => made.indexOf(one));
  expect(places).toEqual([...places].sort((a, b) => a - b));
  expect(places[0]).toBeGreaterThan(0);
  expect(addAnalytics(made)).toBe(made);
  expect(() => addAnalytics('class Another')).toThrow('another form');
});

test('an Android app takes no link for a tapped push, neither at its start nor later', () => {
  const made = refuseForgedPushes(activity);
  const heard = /takeForgedPush\(intent\)\n[^]*?super\.on(?:Create|NewIntent)\(/g;
  expect(made.match(heard)).toHaveLength(2);
  expect(refuseForgedPushes(made)).toBe(made);
  expect(() => refuseForgedPushes('class Another')).toThrow('another form');
});

test('the back key ends no Android app’s screen, whatever had opened it', () => {
  const made = renameScreen(activity);
  expect(made).toMatch(
    /invokeDefaultOnBackPressed\(\) \{\s+if \(isTaskRoot\) \{\s+if \(!moveTaskToBack\(false\)\)/,
  );
  expect(renameScreen(made)).toBe(made);
  expect(() => renameScreen('class MainActivity : Another')).toThrow('another form');
});

test('whoever chooses another launcher icon never switches off the screen that runs', () => {
  const named = (name: string) => ({ $: { 'android:name': name } });
  const filter = (action: string) => ({ action: [named(`android.intent.action.${action}`)] });
  const app = {
    activity: [{ ...named('.MainActivity'), 'intent-filter': [filter('MAIN'), filter('VIEW')] }],
    'activity-alias': [{ ...named('.MainActivityTet1'), 'intent-filter': [filter('MAIN'), filter('VIEW')] }],
  };
  separateEntries(app as never);
  // The projects may be written once more over these.
  joinEntries(app as never);
  separateEntries(app as never);
  const actions = (entry: { 'intent-filter': ReturnType<typeof filter>[] }) =>
    entry['intent-filter'].map(({ action }) => action[0].$['android:name'].split('.').at(-1));
  expect(
    [...app.activity, ...app['activity-alias']].map((one) => [one.$['android:name'], ...actions(one)]),
  ).toEqual([
    ['.AppActivity', 'VIEW'],
    // Under this name the first icon lies on people's home screens.
    ['.MainActivity', 'MAIN'],
    ['.MainActivityTet1', 'MAIN'],
  ]);
});

test('native code of our own can be parsed', () => {
  const modules = path.join(__dirname, '../modules');
  const own = (ending: string) =>
    fs
      .readdirSync(modules, { recursive: true, encoding: 'utf8' })
      .filter((name) => name.endsWith(ending))
      .map((name) => fs.readFileSync(path.join(modules, name), 'utf8'));
  const kotlin = [...own('.kt'), addAnalytics(application), refuseForgedPushes(renameScreen(activity))];
  const swift = [...own('.swift'), addScene(addPushes(delegate, 'Velkor')), `${delegate}}`];
  const said = parseNative([
    ...kotlin.map((source) => ({ language: 'kotlin', source })),
    ...swift.map((source) => ({ language: 'swift', source })),
  ]);
  expect(said.pop()).toBe('swift: broken');
  expect(said.filter((line) => !line.endsWith('fine'))).toEqual([]);
  expect(said.length).toBeGreaterThan(8);
});
