/**
 * Bundles the app for both phones, starts each bundle in Node without what the phones' engine lacks, logs in to a local
 * back end and opens the screens of phoneScreens.mjs. It catches what only shows when the phone's own halves run.
 * `smoke.mjs FOLDER` takes bundles that have been exported there.
 */
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { engineScript } from './phoneEngine.mjs';
import { phoneScreens } from './phoneScreens.mjs';
import { endAll, freePort, launch, quietEnv, run } from './run.mjs';
import { settingsText } from './settings.mjs';

const folder = process.argv[2] ?? fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-phones-'));
const phones = ['android', 'ios'];

if (!process.argv[2]) {
  const args = ['export', '--no-bytecode', '--no-minify', '--output-dir', folder];
  const { code, output } = await run('expo', [...args, ...phones.flatMap((phone) => ['--platform', phone])], {
    env: { ...quietEnv, CI: '1' },
  });
  if (code !== 0) {
    console.log(output);
    process.exit(1);
  }
}

const LOGIN = { phone: '0912345678', otp: '1234' };

/** The phones' own JavaScript engine (Hermes), where one has been built for this machine. */
const ENGINE = process.env.VELKOR_PHONE_ENGINE;

const tell = (what, isFine, output) =>
  console.log(`${isFine ? 'ok  ' : 'FAIL'} ${what}: ${output.trim().slice(0, 8000)}`);

/** A back end of its own, and what the phone does with it. */
async function openBackEnd() {
  const port = await freePort();
  const server = launch('tsx', ['standins/main.ts', '--port', String(port)]);
  await new Promise((ready, fail) => {
    server.stdout.once('data', ready);
    server.once('exit', () => fail(new Error("The local back end can't start")));
  });
  const settings = JSON.parse(await settingsText(port));
  return { plan: { settings, login: LOGIN, screens: phoneScreens }, close: () => endAll(server) };
}

async function play(phone) {
  const made = path.join(folder, '_expo/static/js', phone);
  const bundle = path.join(
    made,
    fs.readdirSync(made).find((name) => name.endsWith('.js')),
  );
  const { plan, close } = await openBackEnd();
  const file = path.join(folder, `${phone}.json`);
  fs.writeFileSync(file, JSON.stringify(plan));
  const script = path.join(import.meta.dirname, 'phone.cjs');
  const { code, output } = await run(process.execPath, [script, phone, bundle, file]);
  close();
  tell(phone, code === 0, output);
  if (code !== 0 || !ENGINE) return code === 0;

  const whole = path.join(folder, `${phone}.js`);
  fs.writeFileSync(whole, engineScript(phone, bundle, file));
  const { output: said } = await run(ENGINE, ['-Xmicrotask-queue', '-Xintl', '-w', whole], {
    limit: 300_000,
  });
  const isFine = /^PASSED$/m.test(said);
  tell(`${phone} on the phones' engine`, isFine, said.replace(/^PASSED[^]*/m, ''));
  return isFine;
}

const results = await Promise.all(phones.map(play));
const passed = results.filter(Boolean).length;
if (!process.argv[2]) fs.rmSync(folder, { recursive: true, force: true });
console.log(`${passed} passed, ${phones.length - passed} failed`);
process.exit(passed === phones.length ? 0 : 1);
