import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { loginRecord } from '../../standins/sessions';
import { flow, type Stage } from '../flow';
import { openPage, outOfReach, SHORTEST, untold } from '../phone';
import { unheard } from '../unheard';

/**
 * Goes through every route of the app: first on a phone on which somebody has just logged in and no answer comes, then
 * on one that knows everything. A button or a figure of the first round that is gone or different in the second was
 * offered or told on a guess. All of it on the shortest phone: each control must come out from below its bars, and a
 * page above a bar of our own tells that it goes on. And whoever goes by a screen reader or the keys finds all of it, by
 * its name.
 * A new route is in it by itself.
 *
 * `ROUNDS=all` also refuses everything, then each answer by itself, and goes the same way as a guest, to whom nobody may
 * blame the line. It takes half an hour.
 */

const TABS = ['DovePassportScreen', 'DoveClanScreen', 'DoveHomeScreen', 'DoveStoreScreen', 'DoveMenuScreen'];
const table = fs.readFileSync(path.join(__dirname, '../../app/navigation/routes.ts'), 'utf8');

/** What calls, captures or plays by itself, the developer's screens, the login's own, and lists that are built in. */
const ELSEWHERE =
  /^(Test|Stage)|CallScreen$|Login|Onboarding|ForgotPassword|WelcomeUser|^MiniApp$|HomeNavigate|WebView|^DoveFAQ$|^DoveSearchSubscriberScreen$/;

/** Steps and stories that are one picture and its button share a screen: none of them says anything of the user. */
const rows = [...table.matchAll(/^ {2}(\w+): \{(?! load: load(?:Step|Story|Handbook))/gm)];
/** It asks before it is left, so none comes after it. */
const STAYS = 'DovePaymentWebviewScreen';
/** Whose subject a screen shows; without one it has nothing to tell. */
const SUBJECTS: Record<string, object> = {
  DovePackageDetailScreen: { code: 'VK90' },
  CommunityPackageDetailScreen: { code: 'VK90' },
};
/** `ROUTES=DoveStoreScreen,DoveMenuScreen` takes only these. */
const wanted = process.env.ROUTES?.split(',');
const isWanted = (name: string) => !wanted || wanted.includes(name);
const names = [...TABS, ...rows.map(([, name]) => name).filter((name) => name !== STAYS), STAYS].filter(
  (name) => !ELSEWHERE.test(name) && isWanted(name),
);
/** The rest, but for what captures, plays or is a developer's: there it is only looked at what can be pressed. */
const others = [...table.matchAll(/^ {2}(\w+): \{/gm)]
  .map(([, name]) => name)
  .filter((name) => !names.includes(name) && isWanted(name))
  .filter((name) => !/^(Test|Stage)|CallScreen$|^MiniApp$|HomeNavigate|WebView/.test(name));
const isLogin = (name: string) => /Login|Onboarding|ForgotPassword/.test(name);

/** Words that wait or say what failed, and what moves by itself: the time, a carousel, the sign of a page that goes on. */
const UNSURE = /…|^Đóng( hộp thoại)?$|^Xem tiếp$|^Thử lại|^Đang tải|\d\d:\d\d|\d phút trước|^Trang \d/;
/** The next heading of its costumes stands in sight on every phone. */
const WARDROBE = 'DoveClosetScreen';
/** What a guest must not read while the line is good. */
const BLAMES = /Chưa tải được|Chưa xem được|kiểm tra mạng|đăng nhập để tiếp tục/;

/** So long nothing is asked any more before a route counts as complete (ms). */
const QUIET = 200;
/** So long a route needs to be drawn, some of it a moment later (ms). */
const HELD = 400;

interface Seen {
  buttons: string[];
  figures: string[];
  words: string;
  /** Controls that stay below the phone's own bars. */
  beyond: string[];
  /** Pages that go on without a word of it. */
  untold: string[];
  /** What a screen reader or the keys would stumble over. */
  unheard: string[];
}

interface Velkor {
  store: { dispatch: (action: object) => void };
  navigation: { isReady: () => boolean; reset: (state: object) => void; getRootState: () => object };
}
declare const velkor: Velkor;
const hasStarted = () => typeof velkor !== 'undefined' && velkor.navigation.isReady();

const look = (page: Page): Promise<Omit<Seen, 'beyond' | 'untold' | 'unheard'>> =>
  page.evaluate(() => {
    const seen = [...document.querySelectorAll<HTMLElement>('body *')].filter((one) =>
      one.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
    );
    const words = seen.filter((one) => !one.children.length).map((one) => one.textContent.trim());
    return {
      buttons: seen
        .filter((one) => one.matches('[role=button],[role=link],[role=tab],button,a'))
        .filter((one) => one.ariaDisabled !== 'true' && one.ariaBusy !== 'true')
        .map((one) => (one.ariaLabel ?? one.textContent).trim())
        .filter(Boolean),
      figures: words.filter((text) => /\d/.test(text)),
      words: words.join('\n'),
    };
  });

/** A phone of its own, on which somebody has just logged in. */
async function newPhone({ page: own, app, standin }: Stage, isGuest: boolean) {
  const phone: BrowserContext = await own
    .context()
    .browser()!
    .newContext({ viewport: SHORTEST, hasTouch: true, locale: 'vi-VN' });
  const page = await openPage(phone, SHORTEST);
  const open = new Set<object>();
  page.on('request', (one) => !one.url().includes('//phone.') && open.add(one));
  page.on('requestfinished', (one) => open.delete(one));
  page.on('requestfailed', (one) => open.delete(one));
  await page.goto(app);
  await page.waitForFunction(hasStarted);
  const user = isGuest ? null : loginRecord(standin.world, standin.world.subscribers[0]);
  await page.evaluate((payload) => {
    const { dispatch } = velkor.store;
    dispatch({ type: 'slice/DoveSlice/setOnboardingBypassed', payload: true });
    if (payload) dispatch({ type: 'slice/AccountSlice/enter', payload });
    dispatch({ type: 'slice/AccountSlice/setLastTimeShowND13' });
    dispatch({ type: 'slice/DoveSlice/showTooltipTutorial', payload: 'skip' });
  }, user);
  await page.waitForTimeout(1500);
  return { phone, page, open };
}

interface Tour {
  isGuest?: boolean;
  /** How long a route may take to get its answers (ms). */
  patience?: number;
  /** How long it gets in any case. */
  least?: number;
  /** Hears which route is about to open. */
  opens?: (name: string) => void;
}

/** Opens one route after the other and notes what it shows once nothing more is asked. */
async function tour(
  stage: Stage,
  routes: string[],
  { isGuest = false, patience = 2500, least = HELD, opens }: Tour = {},
) {
  const { phone, page, open } = await newPhone(stage, isGuest);
  const seen = new Map<string, Seen>();
  for (const name of routes) {
    opens?.(name);
    await page.evaluate(
      (to) => velkor.navigation.reset({ index: 0, routes: [to] }),
      TABS.includes(name)
        ? { name: 'DoveHomeNavigateScreen', params: { screen: name } }
        : { name, params: SUBJECTS[name] },
    );
    const [drawn, end] = [Date.now() + least, Date.now() + patience];
    let since = Date.now();
    while (Date.now() < end && (Date.now() < drawn || Date.now() - since < QUIET)) {
      await page.waitForTimeout(50);
      if (open.size) since = Date.now();
    }
    seen.set(name, {
      ...(await look(page)),
      unheard: await unheard(page),
      untold: await untold(page, SHORTEST),
      beyond: await outOfReach(page, SHORTEST),
    });
    // What a screen has asked would stand over all that follow.
    await page.evaluate(() =>
      [...document.querySelectorAll<HTMLElement>('[role=dialog] [role=button]')].at(-1)?.click(),
    );
  }
  await phone.close();
  return seen;
}

/** What a button or a figure says may grow. Each part of a name by itself: "Hộ chiếu, 0912..." gets its full title later. */
const holdsStill = (before: string, later: string) => {
  const parts = later.split(', ');
  return before.split(', ').every((one) => parts.some((other) => other.startsWith(one)));
};

const guessesOf = (early: Map<string, Seen>, known: Map<string, Seen>, when = '') =>
  [...known].flatMap(([name, then]) => {
    const first = early.get(name)!;
    const lost = (['buttons', 'figures'] as const).flatMap((kind) =>
      first[kind].filter((one) => !UNSURE.test(one) && !then[kind].some((other) => holdsStill(one, other))),
    );
    return lost.length
      ? [`${name}${when}: ${[...new Set(lost)].map((one) => one.slice(0, 50)).join(' | ')}`]
      : [];
  });

/** What was offered or told on a guess: it is gone, or different, once everything is known. */
async function guesses(stage: Stage, early: Map<string, Seen>, known?: Map<string, Seen>, when?: string) {
  const then = known ?? (await tour(stage, [...early.keys()]));
  const suspects = [...early.keys()].filter(
    (name) => guessesOf(early, new Map([[name, then.get(name)!]])).length,
  );
  // A busy machine may not have drawn everything by then.
  return suspects.length
    ? guessesOf(early, await tour(stage, suspects, { least: 2000, patience: 8000 }), when)
    : [];
}

/** A refusal in the words of every host. */
const REFUSAL = {
  status: 'error',
  result: 'failed',
  errors: [{ message: 'Bận' }],
  message: 'Bận',
  data: null,
};
const refuse = ({ standin }: Stage, path?: string) =>
  standin.order(
    (request) => Boolean(request.userId) && (!path || request.path === path),
    { body: REFUSAL },
    Infinity,
  );

type Round = (stage: Stage, routes: string[]) => Promise<string[]>;

async function held(stage: Stage, routes: string[]) {
  const release = stage.standin.hold();
  const before = await tour(stage, routes, { patience: HELD });
  release();
  const known = await tour(stage, routes);
  const hidden = [...known].flatMap(([name, { beyond, untold: more }]) => [
    ...(beyond.length ? [`${name}, below the phone's bars: ${beyond.join(' | ')}`] : []),
    ...(name === WARDROBE ? [] : more.map((words) => `${name} goes on without a word of it: ${words}`)),
  ]);
  return [...hidden, ...unheardIn(known), ...(await guesses(stage, before, known))];
}

const unheardIn = (seen: Map<string, Seen>) =>
  [...seen].flatMap(([name, { unheard: faults }]) => faults.map((fault) => `${name}, ${fault}`));

async function refused(stage: Stage, routes: string[]) {
  refuse(stage);
  const before = await tour(stage, routes);
  stage.standin.clearOrders();
  return guesses(stage, before);
}

/** Each answer refused by itself, on a fresh phone, on the routes that read it. */
async function eachRefused(stage: Stage, routes: string[]) {
  const { requests } = stage.standin;
  const readers = new Map<string, Set<string>>();
  // What the start has loaded is there for all of them.
  let reading = routes;
  let from = requests.length;
  const note = (next: string[]) => {
    for (const { path: asked, userId } of requests.slice(from))
      if (userId) readers.set(asked, new Set([...(readers.get(asked) ?? []), ...reading]));
    from = requests.length;
    reading = next;
  };
  const known = await tour(stage, routes, { opens: (name) => note([name]) });
  note([]);
  const faults: string[] = [];
  for (const [asked, names] of readers) {
    refuse(stage, asked);
    const before = await tour(stage, [...names]);
    stage.standin.clearOrders();
    const found = await guesses(stage, before, known, ` without ${asked}`);
    // At once: a journey that runs out of time would keep them to itself.
    for (const fault of found) console.log(`  ${fault}`);
    faults.push(...found);
  }
  return faults;
}

async function asGuest(stage: Stage, routes: string[]) {
  const seen = await tour(stage, routes, { isGuest: true });
  return [...seen].flatMap(([name, { words }]) => {
    const blames = BLAMES.exec(words);
    return blames ? [`${name}: ${blames[0]}`] : [];
  });
}

/** `most`: so many routes to a journey. */
const ROUNDS: Record<string, { run: Round; most: number; limit?: number }> = {
  'while no answer comes': { run: held, most: 60 },
  'after a refusal of everything': { run: refused, most: 40 },
  'after the refusal of one answer': { run: eachRefused, most: 13, limit: 900_000 },
  'to a guest': { run: asGuest, most: 80 },
};
const chosen = Object.entries(ROUNDS).slice(0, process.env.ROUNDS === 'all' ? undefined : 1);

const heard = flow(
  'names all that can be pressed, also on the steps of the journeys and at the login',
  async (stage) => {
    const seen = [
      await tour(
        stage,
        others.filter((name) => !isLogin(name)),
      ),
      await tour(stage, others.filter(isLogin), { isGuest: true }),
    ];
    assert.deepEqual(seen.flatMap(unheardIn), []);
  },
  { isLong: true },
);

const rounds = chosen.flatMap(([when, { run, most, limit }]) => {
  const parts = Math.ceil(names.length / most);
  return Array.from({ length: parts }, (_, part) =>
    flow(
      `tells and offers nothing that the server hasn't said, on any route, ${when} (${part + 1} of ${parts})`,
      async (stage) => {
        const routes = names.filter((_name, i) => i % parts === part);
        assert.deepEqual(await run(stage, routes), []);
      },
      { limit, isLong: true },
    ),
  );
});

export default [...rounds, heard];
