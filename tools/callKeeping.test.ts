import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { addAnalytics } from './analytics';
import { addPushes } from './callKeeping';

const application = `class MainApplication : Application(), ReactApplication {
  override fun onCreate() {
    super.onCreate()
    loadReactNative(this)
  }
}
`;

const delegate = `internal import Expo
import React
import ReactAppDependencyProvider

@main
class AppDelegate: ExpoAppDelegate {
  public override func application() -> Bool {
    return super.application(application, didFinishLaunchingWithOptions: launchOptions)
  }
}
`;

test('the app registers for calls before it has started, shows each at once, and is changed only once', () => {
  const made = addPushes(delegate, 'Velkor');
  const order = [
    'import PushKit',
    'voipRegistration()',
    'return super',
    'reportNewIncomingCall',
    'didReceiveIncomingPush(',
  ];
  const places = order.map((one) => made.indexOf(one));
  expect(places).toEqual([...places].sort((a, b) => a - b));
  expect(places[0]).toBeGreaterThan(0);
  expect(addPushes(made, 'Velkor')).toBe(made);
  expect(() => addPushes('class Another {}', 'Velkor')).toThrow('another form');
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

test('native code of our own can be parsed', () => {
  const modules = path.join(__dirname, '../modules');
  const own = (ending: string) =>
    fs
      .readdirSync(modules, { recursive: true, encoding: 'utf8' })
      .filter((name) => name.endsWith(ending))
      .map((name) => fs.readFileSync(path.join(modules, name), 'utf8'));
  const input = JSON.stringify([
    ...own('.kt').map((source) => ({ language: 'kotlin', source })),
    { language: 'kotlin', source: addAnalytics(application) },
    ...own('.swift').map((source) => ({ language: 'swift', source })),
    { language: 'swift', source: addPushes(delegate, 'Velkor') },
    { language: 'swift', source: `${delegate}}` },
  ]);
  const said = execFileSync(process.execPath, [path.join(__dirname, 'parseNative.mjs')], { input });
  expect(String(said).trim().split('\n')).toEqual([
    'kotlin: fine',
    'kotlin: fine',
    'kotlin: fine',
    'kotlin: fine',
    'swift: fine',
    'swift: fine',
    'swift: broken',
  ]);
});
