import zlib from 'node:zlib';
import { chromium, type Page } from 'playwright-core';
import { startStandin } from '../../standins/server';
import { findBrowser } from '../findBrowser';
import { measures, type Measure } from './measures';

/** Measures the production browser build on a phone-sized page with a processor four times slower. */
const SLOWER = 4;
const ROUNDS = 5;

const middle = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function round(measure: Measure, app: string) {
  const standin = await startStandin({ app });
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--disable-background-networking'],
  });
  const page: Page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  let scripts = 0;
  page.on('response', async (response) => {
    if (response.request().resourceType() !== 'script') return;
    const body = await response.body().catch(() => null);
    if (body) scripts += zlib.gzipSync(body).length;
  });
  try {
    return await measure.run({
      page,
      app: `http://localhost:${standin.port}/`,
      standin,
      scripts: () => scripts,
    });
  } finally {
    await browser.close();
    await standin.stop();
  }
}

async function main() {
  const [, , app, ...words] = process.argv;
  const rows: Record<string, string>[] = [];
  for (const measure of measures.filter(
    ({ name }) => !words.length || words.some((word) => name.includes(word)),
  )) {
    const values: number[] = [];
    for (let i = 0; i < (measure.once ? 1 : ROUNDS); i++) values.push(await round(measure, app));
    rows.push({
      measure: measure.name,
      from: measure.from,
      to: measure.to,
      value: `${Math.round(middle(values))} ${measure.unit}`,
    });
  }
  console.table(rows);
}

main().catch((error: Error) => {
  console.error(error);
  process.exit(1);
});
