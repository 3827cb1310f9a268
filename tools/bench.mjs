/** `npm run bench`: exports the production browser build and prints a table of measurements; words choose rows. */
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { ensureInstalled, exportWeb, run } from './run.mjs';

await ensureInstalled();
const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-bench-'));
const made = await exportWeb(folder, { final: true });
if (made.code !== 0) {
  console.error(made.output);
  process.exit(1);
}
const { code } = await run('tsx', ['tests/bench/bench.ts', folder, ...process.argv.slice(2)], {
  onLine: (text) => process.stdout.write(text),
});
fs.rmSync(folder, { recursive: true, force: true });
process.exit(code);
