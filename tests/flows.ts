import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { chromium, type Browser } from 'playwright-core';
import { startStandin } from '../standins/server';
import { exportOnce, exportWeb } from '../tools/run.mjs';
import { findBrowser } from './findBrowser';
import type { Flow } from './flow';

/**
 * Plays every journey of tests/flows against the production browser build, a few at a time.
 * tsx tests/flows.ts [words of a file or journey name ...] [--app FOLDER of an export made before]
 * Words choose journeys, and a quick build that serves until the sources change.
 */
const SIDE_BY_SIDE = 3;
const LIMIT = 90_000;

const args = process.argv.slice(2);
const at = args.indexOf('--app');
const given = at < 0 ? undefined : args.splice(at, 2)[1];

async function play(browser: Browser, app: string, one: Flow, shots: string) {
  const standin = await startStandin({ app });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
  });
  const page = await context.newPage();
  page.setDefaultTimeout(15_000);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
  let timer: NodeJS.Timeout | undefined;
  try {
    const late = new Promise<never>((_, fail) => {
      timer = setTimeout(() => fail(new Error('took too long')), LIMIT);
    });
    await Promise.race([one.run({ page, standin, app: `http://localhost:${standin.port}/` }), late]);
    const surprise = errors.filter((text) => !one.expectErrors?.test(text));
    if (surprise.length) throw new Error(`the page reported errors:\n${surprise.join('\n')}`);
    return null;
  } catch (error) {
    const picture = path.join(shots, `${one.name.replace(/[^\p{L}\d]+/gu, '-')}.png`);
    await page.screenshot({ path: picture }).catch(() => {});
    return `${(error as Error).message}\n  the page as it was then: ${picture}`;
  } finally {
    clearTimeout(timer);
    await context.close();
    await standin.stop();
  }
}

async function main() {
  const executablePath = findBrowser();
  if (!executablePath) throw new Error('No Chromium on PATH: install one, or name it in VELKOR_CHROMIUM.');
  const folder = path.join(__dirname, 'flows');
  const flows: Flow[] = [];
  for (const file of fs
    .readdirSync(folder)
    .filter((name) => name.endsWith('.flow.ts'))
    .sort()) {
    const found = ((await import(path.join(folder, file))) as { default: Flow | Flow[] }).default;
    for (const one of [found].flat()) {
      if (!args.length || args.some((word) => file.includes(word) || one.name.includes(word)))
        flows.push(one);
    }
  }

  const work = fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-flows-'));
  const app = given ?? (args.length ? await exportOnce() : path.join(work, 'app'));
  if (!given && !args.length) {
    const { code, output } = await exportWeb(app, { final: true });
    if (code !== 0) throw new Error(output);
  }

  const browser = await chromium.launch({ executablePath, args: ['--disable-background-networking'] });
  const waiting = [...flows];
  let failed = 0;
  const worker = async () => {
    for (let one = waiting.shift(); one; one = waiting.shift()) {
      const from = Date.now();
      const problem = await play(browser, app, one, work);
      if (problem) failed++;
      console.log(`${problem ? 'FAIL' : 'ok  '} ${one.name} (${((Date.now() - from) / 1000).toFixed(1)} s)`);
      if (problem) console.log(`  ${problem}`);
    }
  };
  await Promise.all(Array.from({ length: SIDE_BY_SIDE }, worker));
  await browser.close();
  if (!failed) fs.rmSync(work, { recursive: true, force: true });
  console.log(`${flows.length - failed} passed, ${failed} failed`);
  process.exit(failed || !flows.length ? 1 : 0);
}

main().catch((error: Error) => {
  console.error(error.message);
  console.log('0 passed, 1 failed');
  process.exit(1);
});
