import fs from 'node:fs';
import path from 'node:path';
import type { Browser, Page } from 'playwright-core';
import type { StandinRequest } from '../standins/http';
import type { Order } from '../standins/server';
import { exportOnce } from '../tools/run.mjs';
import { openBrowser } from './browser';
import { patience } from './enter';
import type { Flow } from './flow';
import { chooseFlows, openStage, sideBySide, within } from './stage';

/**
 * `npm run faults WORDS`: plays the journeys of that name again, each time with one of their requests broken in one
 * way, and lists what users should never meet. `--only feed,silence` takes only the requests and faults of these names.
 */
const SIDE_BY_SIDE = 3;
/** Seconds that the app waits for a silent server here; 30 in real life. */
const PATIENCE = 8;
/** Seconds that it then looks for what became of something that mustn't be done twice, before it says that nobody knows. */
const LOOKING = 24;
const STEP = 9000;
const LIMIT = 60_000;
const PICTURES = 'build/faults';
/** How often it tells how far it is (ms). */
const TELL = 30_000;

const refusal = ({ host, path: where }: StandinRequest) => {
  const message = 'Máy chủ từ chối yêu cầu này';
  if (host !== 'api') return { result: 'failed', reason: message };
  if (/^\/api\/(dove|community)/.test(where)) return { status: 1, message };
  return { errors: [{ code: 1, message }], data: null, message };
};

const FAULTS: Record<string, (request: StandinRequest) => Partial<Order>> = {
  'no connection': () => ({ drop: true }),
  'a lost reply': () => ({ loseReply: true }),
  silence: () => ({ delay: 3_600_000 }),
  'error 500': () => ({ status: 500, body: 'down' }),
  'an ended session': () => ({ status: 402, body: {} }),
  'an empty body': () => ({ body: '' }),
  'a web page': () => ({ body: '<!doctype html><title>Free Wi-Fi</title>' }),
  'a refusal': (request) => ({ body: refusal(request) }),
  'a late answer': () => ({ delay: (PATIENCE - 1) * 1000 }),
};

/** How the app tells that something went wrong, or what to do now. */
const WORDS =
  /thử lại|kết nối|mất mạng|chưa|không|lỗi|hết hạn|đang bận|từ chối|oops|sự cố|đăng nhập|kiểm tra/i;

interface Trial {
  flow: Flow;
  request: StandinRequest;
  fault: string;
}

/** Everything that comes into view, with its time, also over a reload. */
async function listen(page: Page) {
  const said: { time: number; text: string }[] = [];
  await page.exposeFunction('heard', (text: string) => void said.push({ time: Date.now(), text }));
  await page.addInitScript({
    content: `new MutationObserver((changes) => {
      for (const { type, target, addedNodes } of changes)
        for (const node of type === 'characterData' ? [target] : addedNodes)
          if (node.textContent?.trim()) heard(node.textContent);
    }).observe(document, { childList: true, subtree: true, characterData: true });`,
  });
  return said;
}

const look = (page: Page) =>
  page.evaluate(() => ({
    blank: document.body.innerText.trim().length < 2 && !document.images.length,
    // What turns behind a dialog or another screen keeps nobody waiting.
    busy: [...document.querySelectorAll('[role=progressbar]:not([aria-valuenow])')].some((one) => {
      const { left, top, width, height } = one.getBoundingClientRect();
      if (!one.checkVisibility({ visibilityProperty: true, opacityProperty: true })) return false;
      const inFront = document.elementFromPoint(left + width / 2, top + height / 2);
      return one.contains(inFront) || Boolean(inFront?.contains(one));
    }),
  }));

/** Requests of the app itself, not pictures: only those carry its headers. Each address once. */
const questionsOf = (requests: StandinRequest[]) => [
  ...new Map(requests.filter(({ headers }) => headers.concept).map((one) => [one.path, one])).values(),
];

/** Plays a journey, whole or with one request broken after the login (or from the start when it never logs in). */
async function play(browser: Browser, app: string, flow: Flow, trial?: Trial) {
  const stage = await openStage(browser, {
    app,
    settings: { patience: trial ? PATIENCE : 30 },
    ahead: flow.ahead?.(),
  });
  const { page, standin } = stage;
  page.setDefaultTimeout(trial ? STEP : 3 * STEP);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  const said = await listen(page);
  let from = 0;
  let brokenAt = 0;
  const breakIt = () => {
    if (!trial) return;
    const { path: where } = trial.request;
    standin.order(where, { ...FAULTS[trial.fault](trial.request), onHit: () => (brokenAt = Date.now()) });
  };
  try {
    if (!flow.logsIn) breakIt();
    const entered = () => {
      from = standin.requests.length;
      if (flow.logsIn) breakIt();
    };
    const failure = await within(LIMIT, flow.run({ ...stage, entered })).then(
      () => null,
      (error: Error) => error.message.split('\n')[0],
    );
    const problems = errors.map((text) => `an uncaught error: ${text}`);
    if (!trial) return { failure, problems, questions: questionsOf(standin.requests.slice(from)), from };

    // Whoever waits for an answer may do so as long as a silent server is waited for.
    let now = await look(page);
    const end = brokenAt + (PATIENCE + LOOKING) * 1000;
    const isTold = () => said.some(({ time, text }) => time >= brokenAt && WORDS.test(text));
    while (brokenAt && failure && (now.busy || now.blank || !isTold()) && Date.now() < end) {
      await page.waitForTimeout(250);
      now = await look(page);
    }
    // A journey that never came to the broken request was stopped by a busy machine.
    if (!brokenAt) return { failure, problems: [], questions: [], from };
    if (now.blank) problems.push('a blank page');
    if (brokenAt && failure && now.busy) problems.push(`waiting without end (${failure})`);
    else if (brokenAt && failure && !isTold()) problems.push(`a failure without a word (${failure})`);
    if (problems.length) {
      const name = `${flow.name} ${trial.request.path} ${trial.fault}`.replace(/[^\p{L}\d]+/gu, '-');
      await page.screenshot({ path: path.join(PICTURES, `${name}.png`) }).catch(() => {});
    }
    return { failure, problems, questions: [], from };
  } finally {
    await stage.close();
  }
}

async function main() {
  const args = process.argv.slice(2);
  const at = args.indexOf('--only');
  const only = at < 0 ? [] : args.splice(at, 2)[1].split(',');
  const isFault = (word: string) => Object.keys(FAULTS).some((fault) => fault.includes(word));
  const isWanted = (name: string, words: string[]) =>
    !words.length || words.some((word) => name.includes(word));
  const faults = Object.keys(FAULTS).filter((fault) => isWanted(fault, only.filter(isFault)));
  const places = only.filter((word) => !isFault(word));
  if (!args.length)
    throw new Error('npm run faults WORDS [-- --only WORD,WORD]: words of a journey or its file');
  const flows = await chooseFlows(args);
  const app = await exportOnce();
  const browser = await openBrowser();
  fs.rmSync(PICTURES, { recursive: true, force: true });
  fs.mkdirSync(PICTURES, { recursive: true });

  // What several journeys ask is broken in the first of them only.
  const trials: Trial[] = [];
  const seen = new Set<string>();
  await sideBySide(flows, SIDE_BY_SIDE, async (flow) => {
    const { failure, questions, from } = await play(browser, app, flow);
    if (failure) return console.log(`skipped, since it fails by itself: ${flow.name}: ${failure}`);
    flow.logsIn = from > 0;
    console.log(`played whole: ${flow.name}`);
    for (const request of questions) {
      if (seen.has(request.path)) continue;
      seen.add(request.path);
      if (isWanted(request.path, places)) for (const fault of faults) trials.push({ flow, request, fault });
    }
  });
  console.log(`${seen.size} requests of ${flows.length} journeys, ${trials.length} trials`);
  if (!trials.length) throw new Error('nothing was tried: the journeys ask nothing of that name');

  let found = 0;
  let tried = 0;
  const tell = setInterval(() => console.log(`${tried} of ${trials.length} tried`), TELL);
  patience.ms = STEP;
  await sideBySide(trials, SIDE_BY_SIDE, async (trial) => {
    const { flow, request, fault } = trial;
    let { problems } = await play(browser, app, flow, trial);
    // A busy machine makes journeys fail too: only what comes twice counts.
    if (problems.length) ({ problems } = await play(browser, app, flow, trial));
    tried++;
    if (!problems.length) return;
    found++;
    console.log(`${request.path}: ${fault}, in "${flow.name}"`);
    for (const problem of new Set(problems)) console.log(`    ${problem}`);
  });
  clearInterval(tell);
  await browser.close();
  console.log(
    found ? `${found} of ${trials.length} need a look; pictures in ${PICTURES}` : 'nothing to mend',
  );
  process.exit(found ? 1 : 0);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
