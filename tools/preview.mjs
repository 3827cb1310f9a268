/**
 * `npm run site` leaves the browser build as it ships in `build/site`; `npm run preview` serves it, too, with the local
 * back end.
 */
import path from 'node:path';
import { endAll, ENDINGS, ensureInstalled, exportWeb, freePort, launch, option, root } from './run.mjs';

await ensureInstalled();
console.log('Building the browser app (some minutes) ...');
const folder = path.join(root, 'build', 'site');
const { code, output } = await exportWeb(folder, { final: true });
if (code !== 0) {
  console.error(output);
  process.exit(1);
}
if (process.argv.includes('--only')) {
  console.log(`The browser app stands in ${folder}: README tells how to put it online.`);
  process.exit();
}
const port = await freePort(Number(option('port', 4110)));
const server = launch('tsx', ['standins/main.ts', '--port', String(port), '--app', folder], {
  stdio: 'inherit',
});
for (const signal of ENDINGS) process.on(signal, () => endAll(server));
server.on('exit', (result) => process.exit(result ?? 0));
