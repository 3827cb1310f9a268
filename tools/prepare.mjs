/**
 * Runs after every install: writes the skeletal player's script as a module of text, for the page that plays
 * the mascot. The script is licensed to holders of its editor's licence, so it stays out of the repository.
 */
import fs from 'node:fs';

const from = new URL(
  '../node_modules/@esotericsoftware/spine-player/dist/iife/spine-player.min.js',
  import.meta.url,
);
const to = new URL('../app/shared/components/mascot/spineRuntime.generated.ts', import.meta.url);

if (fs.existsSync(from)) {
  const script = fs
    .readFileSync(from, 'utf8')
    .replace(/^\/\/# sourceMappingURL.*$/m, '')
    // Inside a page, a closing tag would end the script element early.
    .replace(/<\/(script)/gi, '<\\/$1')
    .replace(/<!--/g, '<\\!--');
  fs.writeFileSync(to, `export const spineRuntime: string = ${JSON.stringify(script)};\n`);
}

/**
 * The calls' module has two faults on Android; a release without them makes this needless. It exports two of its methods
 * twice, which today's React Native refuses at the start: the shorter ones lose their export. And up to Android 10 it
 * never shows a call, since it first waits for ever for news of the phone's other calls, which nobody here asks for.
 */
const calls = new URL(
  '../node_modules/react-native-callkeep/android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java',
  import.meta.url,
);
if (fs.existsSync(calls)) {
  const twice =
    /@ReactMethod\s+(public void (?:displayIncomingCall|startCall)\(String uuid, String number, String callerName\))/g;
  const source = fs.readFileSync(calls, 'utf8');
  const mended = source.replace(twice, '$1').replace(/^ *this\.listenToNativeCallsState\(\);\n/gm, '');
  if (mended !== source) fs.writeFileSync(calls, mended);
}
