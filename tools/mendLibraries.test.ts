import fs from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';
import { parseNative } from '../tests/parseNative';

const { mendLibraries } = jest.requireActual<{ mendLibraries(): void }>('./mendLibraries.cjs');

const fileOf = (name: string) => path.join(__dirname, '../node_modules', name);
const installed = (name: string) => fs.readFileSync(fileOf(name), 'utf8');
const CALLS = 'react-native-callkeep';
const MODULE = `${CALLS}/android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java`;
const CLIENT =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

beforeAll(mendLibraries);

test('the calls’ module is mended: it ends no app whose phone lacks a screen, hangs on no question, and keeps early answers', () => {
  const module = installed(MODULE);
  const opening = module.slice(
    module.indexOf('void openPhoneAccounts()'),
    module.indexOf('void backToForeground()'),
  );
  expect(opening.match(/try \{\s+context\.startActivity\(intent\);/g)).toHaveLength(2);
  expect(opening.match(/startActivity\(/g)).toHaveLength(2);
  expect(module).not.toMatch(/killProcess|this\.listenToNativeCallsState\(\)/);
  expect(module.match(/@ReactMethod\s+public void (displayIncomingCall|startCall)\(/g)).toHaveLength(2);
  expect(installed(`${CALLS}/ios/RNCallKeep/RNCallKeep.m`)).toMatch(
    /_delayedEvents = \[NSMutableArray array\];\n *\[_delayedEvents addObject:/,
  );
  expect(installed(`${CALLS}/index.js`)).toContain('onDismiss: reject');
  expect(parseNative([{ language: 'java', source: module }])).toEqual(['java: fine']);
});

test('a cure that has changed since the install reaches the packages that are here', () => {
  const mended = installed(MODULE);
  fs.writeFileSync(fileOf(MODULE), mended.replace('Log.w(TAG, missing);', 'Log.w(TAG, "an older cure");'));
  mendLibraries();
  expect(installed(MODULE)).toBe(mended);
});

/** What a page is told on Android that asks for something, and the question that its user sees. */
function openPage() {
  const client = installed(CLIENT);
  expect(parseNative([{ language: 'java', source: client }])).toEqual(['java: fine']);
  const [, ours] = /^( {4}private final java\.util\.Set[^]*?)^ {4}private void giveWhatTheAppMay/m.exec(
    client,
  )!;
  // The few words of Java that the question is written in, as a script.
  const script = ours
    .replace(/@Override|\bpublic |\bprivate |\bfinal /g, '')
    .replace(/^( *)[\w.]+(?:<\w+>)? (\w+)( =|;)/gm, '$1var $2$3')
    .replace(/^( *)void (\w+)\(PermissionRequest (\w+)\)/gm, '$1function $2($3)')
    .replace(/HashSet<>/g, 'HashSet')
    .replace(/->/g, '=>');
  const told: string[] = [];
  const questions: { words: string; press: (button: string) => void }[] = [];
  class Builder {
    words = '';
    buttons: Record<string, (dialog: object) => void> = {};
    onCancel = () => {};
    onDismiss = () => {};
    setMessage(words: string) {
      this.words = words;
      return this;
    }
    setPositiveButton(name: string, press: () => void) {
      this.buttons[name] = press;
      return this;
    }
    setNegativeButton = this.setPositiveButton;
    setOnCancelListener(listen: () => void) {
      this.onCancel = listen;
      return this;
    }
    setOnDismissListener(listen: () => void) {
      this.onDismiss = listen;
      return this;
    }
    show() {
      const dialog = { cancel: () => this.onCancel(), dismiss: () => this.onDismiss() };
      const press = (button: string) => {
        (this.buttons[button] ?? this.onCancel)(dialog);
        this.onDismiss();
      };
      questions.push({ words: this.words, press });
      return dialog;
    }
  }
  class HashSet extends Set {
    contains = (one: unknown) => this.has(one);
  }
  const page = vm.createContext({
    java: {
      util: {
        HashSet,
        Arrays: { asList: (all: string[]) => ({ contains: (one: string) => all.includes(one) }) },
      },
    },
    android: { app: { AlertDialog: { Builder } } },
    PermissionRequest: { RESOURCE_VIDEO_CAPTURE: 'camera', RESOURCE_AUDIO_CAPTURE: 'microphone' },
    mWebView: { getThemedReactContext: () => ({ getCurrentActivity: () => ({ isFinishing: () => false }) }) },
    giveWhatTheAppMay: () => told.push('given'),
  });
  vm.runInContext(script, page);
  const ask = (host: string, ...resources: string[]) =>
    (page.onPermissionRequest as (request: object) => void)({
      getResources: () => resources,
      getOrigin: () => ({ getHost: () => host }),
      deny: () => told.push('refused'),
    });
  return { told, questions, ask };
}

test('on Android a page gets camera and microphone only from a user who has said yes to it', () => {
  const { told, questions, ask } = openPage();
  ask('a.vn', 'camera');
  expect([told, questions[0].words]).toEqual([[], 'Trang a.vn muốn dùng máy ảnh của bạn']);
  // One question at a time.
  ask('b.vn', 'camera');
  expect(told.splice(0)).toEqual(['refused']);
  questions[0].press('Cho phép');
  ask('a.vn', 'camera');
  expect(told.splice(0)).toEqual(['given', 'given']);

  for (const [host, answer] of [
    ['b.vn', 'Không cho phép'],
    ['c.vn', 'a tap beside it'],
  ]) {
    ask(host, 'camera', 'microphone');
    questions.at(-1)!.press(answer);
    ask(host, 'camera');
    expect(told.splice(0)).toEqual(['refused', 'refused']);
  }
  ask('a.vn', 'microphone');
  expect([told, questions]).toEqual([[], expect.objectContaining({ length: 4 })]);
});

test('on an iPhone a page asks in its own name, and only while nothing lies above it', () => {
  const view = installed('react-native-webview/apple/RNCWebViewImpl.m');
  const asking = view.matchAll(/ runJavaScript\w+Panel[^]*?#if !TARGET_OS_OSX\n([^]*?)#else/g);
  const phone = Array.from(asking, ([, source]) => source);
  const guard =
    /^ *UIViewController \*top = .*\s*if \(!self\.window .*\{\s*completionHandler\((.*)\);\s*return;/;
  expect(phone.map((source) => guard.exec(source)?.[1])).toEqual(['', 'NO', 'nil']);
  for (const source of phone) expect(source).toContain('alertControllerWithTitle:(frame.securityOrigin.host');
  const source = `@implementation Page\n${phone.map((body) => `- (void)ask {\n${body}}\n`).join('')}@end\n`;
  expect(parseNative([{ language: 'objc', source }])).toEqual(['objc: fine']);
});
