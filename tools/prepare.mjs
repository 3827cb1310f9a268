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
 * The calls' module exports two of its Android methods twice, which today's React Native refuses at the start. The
 * shorter ones lose their export; a release without them makes this needless.
 */
const calls = new URL(
  '../node_modules/react-native-callkeep/android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java',
  import.meta.url,
);
if (fs.existsSync(calls)) {
  const twice =
    /@ReactMethod\s+(public void (?:displayIncomingCall|startCall)\(String uuid, String number, String callerName\))/g;
  const source = fs.readFileSync(calls, 'utf8');
  if (twice.test(source)) fs.writeFileSync(calls, source.replace(twice, '$1'));
}
