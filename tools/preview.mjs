/** `npm run preview`: exports the browser build as it ships and serves it with the local back end. */
import { spawn } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { bin, ensureInstalled, exportWeb, freePort, option, root } from './run.mjs';

await ensureInstalled();
console.log('Building the browser app (some minutes) ...');
const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-preview-'));
const { code, output } = await exportWeb(folder, { final: true });
if (code !== 0) {
  console.error(output);
  process.exit(1);
}
const port = await freePort(Number(option('port', 4110)));
const server = spawn(bin('tsx'), ['standins/main.ts', '--port', String(port), '--app', folder], {
  cwd: root,
  stdio: 'inherit',
});
const end = () => server.kill();
process.on('SIGINT', end);
process.on('SIGTERM', end);
server.on('exit', (result) => {
  fs.rmSync(folder, { recursive: true, force: true });
  process.exit(result ?? 0);
});
