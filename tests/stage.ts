import fs from 'node:fs';
import path from 'node:path';
import type { Browser } from 'playwright-core';
import { startStandin, type StandinOptions } from '../standins/server';
import type { Flow, Stage } from './flow';
import { openPage, PHONE } from './phone';

/** So long a phone may take to be put away (ms). */
const CLOSING = 20_000;

/** The journeys of tests/flows whose file or name holds one of the words; all of them without words. */
export async function chooseFlows(words: string[]): Promise<Flow[]> {
  const folder = path.join(__dirname, 'flows');
  const files = fs.readdirSync(folder).filter((name) => name.endsWith('.flow.ts'));
  const flows: Flow[] = [];
  for (const file of files.sort()) {
    const found = ((await import(`./flows/${file}`)) as { default: Flow | Flow[] }).default;
    for (const one of [found].flat()) {
      if (!words.length || words.some((word) => file.includes(word) || one.name.includes(word)))
        flows.push(one);
    }
  }
  return flows;
}

/** A phone of its own and a back end of its own for one journey. */
export async function openStage(
  browser: Browser,
  options: StandinOptions,
): Promise<Stage & { close: () => Promise<void> }> {
  const standin = await startStandin({ late: Number(process.env.LATE), ...options });
  const context = await browser.newContext({
    viewport: PHONE,
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
  });
  const page = await openPage(context);
  const end = async () => {
    await context.close();
    await standin.stop();
  };
  // A browser may never say that two tabs are closed: nobody waits for that, and the next journey has its own.
  const close = () => within(CLOSING, end()).catch(() => {});
  return { page, standin, app: `http://localhost:${standin.port}/`, close };
}

/** Does the work with all pieces, a few at a time. */
export async function sideBySide<Piece>(
  pieces: Piece[],
  count: number,
  work: (piece: Piece) => Promise<void>,
) {
  const waiting = [...pieces];
  const worker = async () => {
    for (let one = waiting.shift(); one !== undefined; one = waiting.shift()) await work(one);
  };
  await Promise.all(Array.from({ length: count }, worker));
}

/** Ends a journey that hangs. */
export async function within<Result>(ms: number, work: Promise<Result>): Promise<Result> {
  let timer: NodeJS.Timeout | undefined;
  const late = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error('took too long')), ms);
  });
  try {
    return await Promise.race([work, late]);
  } finally {
    clearTimeout(timer);
  }
}
