import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import type { Browser } from 'playwright-core';
import { exportOnce, exportWeb } from '../tools/run.mjs';
import { openBrowser } from './browser';
import { patience } from './enter';
import type { Flow } from './flow';
import { chooseFlows, openStage, sideBySide, within } from './stage';

/**
 * Plays every journey of tests/flows against the production browser build, a few at a time.
 * tsx tests/flows.ts [words of a file or journey name ...] [--app FOLDER of an export made before]
 * Words choose journeys, and a quick build that serves until the sources change.
 */
/** Each needs two cores while it starts: more at once only wait for each other, until one gives up. */
const SIDE_BY_SIDE = Math.max(3, Math.floor(os.availableParallelism() / 2));
const LIMIT = 180_000;
/** So many may fail and be played once more, alone: a busy machine can hold up a few, a fault holds up its own again. */
const SECOND_TRIES = 3;

const args = process.argv.slice(2);
const at = args.indexOf('--app');
const given = at < 0 ? undefined : args.splice(at, 2)[1];

async function play(browser: Browser, app: string, one: Flow, shots: string) {
  const stage = await openStage(browser, { app, ahead: one.ahead?.() });
  const { page } = stage;
  page.setDefaultTimeout(patience.ms);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
  try {
    await within(one.limit ?? LIMIT, one.run(stage));
    const surprise = errors.filter((text) => !one.expectErrors?.test(text));
    if (surprise.length) throw new Error(`the page reported errors:\n${surprise.join('\n')}`);
    return null;
  } catch (error) {
    const picture = path.join(shots, `${one.name.replace(/[^\p{L}\d]+/gu, '-')}.png`);
    await page.screenshot({ path: picture }).catch(() => {});
    return `${(error as Error).message}\n  the page as it was then: ${picture}`;
  } finally {
    await stage.close();
  }
}

async function main() {
  const chosen = await chooseFlows(args);
  const flows = [...chosen.filter((one) => one.isLong), ...chosen.filter((one) => !one.isLong)];
  const work = fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-flows-'));
  const browser = await openBrowser();
  const app = given ?? (args.length ? await exportOnce() : path.join(work, 'app'));
  if (!given && !args.length) {
    const { code, output } = await exportWeb(app, { final: true });
    if (code !== 0) throw new Error(output);
  }

  const failed: Flow[] = [];
  const playAll = (some: Flow[], atOnce: number, tellHow = '') =>
    sideBySide(some, atOnce, async (one) => {
      const from = Date.now();
      const problem = await play(browser, app, one, work);
      if (problem) failed.push(one);
      const time = `${((Date.now() - from) / 1000).toFixed(1)} s`;
      console.log(`${problem ? 'FAIL' : 'ok  '} ${one.name} (${time}${tellHow})`);
      if (problem) console.log(`  ${problem}`);
    });
  await playAll(flows, SIDE_BY_SIDE);
  const again = flows.length > 1 && failed.length <= SECOND_TRIES ? failed.splice(0) : [];
  await playAll(again, 1, ', played a second time, alone');
  await within(LIMIT, browser.close()).catch(() => {});
  if (!failed.length && !again.length) fs.rmSync(work, { recursive: true, force: true });
  console.log(`${flows.length - failed.length} passed, ${failed.length} failed`);
  process.exit(failed.length || !flows.length ? 1 : 0);
}

// A journey that failed may leave behind what it was still waiting for: the others go on.
process.on('unhandledRejection', (error: Error) => console.log(`  left waiting: ${error.message}`));

main().catch((error: Error) => {
  console.error(error.message);
  console.log('0 passed, 1 failed');
  process.exit(1);
});
