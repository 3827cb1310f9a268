/** `npm start`: installs what is missing, then runs the local back end and the app in the browser. */
import net from 'node:net';
import { asGroup, endAll, ENDINGS, ensureInstalled, freePort, launch, option, quietEnv } from './run.mjs';
import { settingsText } from './settings.mjs';

await ensureInstalled();

const api = await freePort(Number(option('api-port', 4100)));
const web = await freePort(Number(option('port', 8081)));
const settings = await settingsText(api);

const children = [];
function start(command, args, env = {}) {
  const stdio = ['ignore', 'pipe', 'pipe'];
  const child = launch(command, args, { env: { ...quietEnv, ...env }, stdio, ...asGroup });
  children.push(child);
  child.on('exit', (code) => {
    console.error(`${command} ended by itself (${code}).`);
    process.exit(code || 1);
  });
  return child;
}

process.on('exit', () => children.forEach(endAll));
for (const signal of ENDINGS) process.on(signal, () => process.exit());

const backEnd = start('tsx', ['watch', '--clear-screen=false', 'standins/main.ts', '--port', String(api)]);
backEnd.stdout.pipe(process.stdout);
backEnd.stderr.pipe(process.stderr);

const expo = start('expo', ['start', '--web', '--localhost', '--port', String(web)], {
  EXPO_PUBLIC_SETTINGS: settings,
  BROWSER: 'none',
});
expo.stderr.pipe(process.stderr);

let ready = false;
expo.stdout.on('data', (chunk) => {
  const text = String(chunk);
  if (ready) process.stdout.write(text.replace(/^.*(waiting on|Logs for your project).*\n?/gim, ''));
});

/** Not by a request: that may go to a proxy, which knows nothing of this machine. */
const isOpen = () =>
  new Promise((tell) => {
    const line = net.connect(web, 'localhost', () => tell(Boolean(line.end())));
    line.on('error', () => tell(false));
  });

while (!(await isOpen())) await new Promise((next) => setTimeout(next, 300));
const address = `http://localhost:${web}/`;
ready = true;
console.log(`
  Velkor is open at   ${address}
  Open it in          Chrome, Edge or Firefox: Safari doesn't find the local back end
  Log in with         0912345678, code 1234
  As an iPhone        ${address}?os=ios
  Pushes and links    http://phone.localhost:${api}/
  Ctrl-C ends it.
`);
