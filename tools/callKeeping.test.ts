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
