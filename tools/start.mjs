/** `npm start`: installs what is missing, then runs the local back end and the app in the browser. */
import { spawn } from 'node:child_process';
import { bin, ensureInstalled, freePort, option, quietEnv, root } from './run.mjs';

await ensureInstalled();

const api = await freePort(Number(option('api-port', 4100)));
const web = await freePort(Number(option('port', 8081)));
const children = [];
let ending = false;

function end(code = 0) {
  if (ending) return;
  ending = true;
  for (const child of children) {
    try {
      process.kill(-child.pid, 'SIGTERM');
    } catch {
      // It has ended by itself.
    }
  }
  setTimeout(() => process.exit(code), 300);
}

/** Each child leads a group of its own, so that ending it ends what it started too. */
function start(command, args, env = {}) {
  const child = spawn(command, args, {
    cwd: root,
    env: { ...quietEnv, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: true,
  });
  children.push(child);
  child.on('exit', (code) => {
    if (!ending) console.error(`${args[0]} ended by itself (${code}).`);
    end(code || 1);
  });
  return child;
}

process.on('SIGINT', () => end());
process.on('SIGTERM', () => end());
process.on('exit', () => end());

const backEnd = start(bin('tsx'), [
  'watch',
  '--clear-screen=false',
  'standins/main.ts',
  '--port',
  String(api),
]);
backEnd.stdout.pipe(process.stdout);
backEnd.stderr.pipe(process.stderr);

const { settingsText } = await import('./settings.mjs');
const expo = start(bin('expo'), ['start', '--web', '--port', String(web)], {
  EXPO_PUBLIC_SETTINGS: await settingsText(api),
  BROWSER: 'none',
});
expo.stderr.pipe(process.stderr);

let ready = false;
expo.stdout.on('data', (chunk) => {
  const text = String(chunk);
  if (ready) process.stdout.write(text.replace(/^.*(Web is waiting|Logs for your project).*\n?/gm, ''));
});

const address = `http://localhost:${web}/`;
for (;;) {
  const answer = await fetch(address).catch(() => null);
  if (answer?.ok) break;
  await new Promise((next) => setTimeout(next, 300));
}
ready = true;
console.log(`
  Velkor is open at   ${address}
  Log in with         0912345678, code 1234
  As an iPhone        ${address}?os=ios
  Pushes and links    http://phone.localhost:${api}/
  Ctrl-C ends it.
`);
