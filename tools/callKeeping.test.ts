import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { addPushes } from './callKeeping';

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

test('native code of our own can be parsed', () => {
  const kotlin = fs.readFileSync(
    path.join(
      __dirname,
      '../modules/velkor-calls/android/src/main/java/vn/velkor/calls/VelkorCallsModule.kt',
    ),
    'utf8',
  );
  const input = JSON.stringify([
    { language: 'kotlin', source: kotlin },
    { language: 'swift', source: addPushes(delegate, 'Velkor') },
    { language: 'swift', source: `${delegate}}` },
  ]);
  const said = execFileSync(process.execPath, [path.join(__dirname, 'parseNative.mjs')], { input });
  expect(String(said).trim().split('\n')).toEqual(['kotlin: fine', 'swift: fine', 'swift: broken']);
});
