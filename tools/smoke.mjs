/**
 * Bundles the app for both phones and starts each bundle in Node, with native modules that do nothing,
 * up to the first screen. It catches what only shows when the phone's own halves run.
 */
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { bin, quietEnv, run } from './run.mjs';

const folder = process.argv[2] ?? fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-phones-'));
const phones = ['android', 'ios'];

if (!process.argv[2]) {
  const args = ['export', '--no-bytecode', '--no-minify', '--output-dir', folder];
  const { code, output } = await run(
    bin('expo'),
    [...args, ...phones.flatMap((phone) => ['--platform', phone])],
    {
      env: { ...quietEnv, CI: '1' },
    },
  );
  if (code !== 0) {
    console.log(output);
    process.exit(1);
  }
}

let passed = 0;
for (const phone of phones) {
  const made = path.join(folder, '_expo/static/js', phone);
  const bundle = path.join(
    made,
    fs.readdirSync(made).find((name) => name.endsWith('.js')),
  );
  const script = pathToFileURL(path.join(import.meta.dirname, 'phone.cjs')).pathname;
  const { code, output } = await run(process.execPath, [script, phone, bundle]);
  console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${phone}: ${output.trim().slice(0, 4000)}`);
  if (code === 0) passed++;
}
if (!process.argv[2]) fs.rmSync(folder, { recursive: true, force: true });
console.log(`${passed} passed, ${phones.length - passed} failed`);
process.exit(passed === phones.length ? 0 : 1);
