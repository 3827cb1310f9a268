import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { loginRecord } from '../../standins/sessions';
import { flow, type Stage } from '../flow';

/**
 * Goes through every route of the app: first on a phone on which somebody has just logged in and no answer comes, then
 * on one that knows everything. A button or a figure of the first round that is gone or different in the second was
 * offered or told on a guess. Then a guest goes the same way, and nobody may blame the line. A new route is in it by
 * itself.
 */

const TABS = ['DovePassportScreen', 'DoveClanScreen', 'DoveHomeScreen', 'DoveStoreScreen', 'DoveMenuScreen'];
const table = fs.readFileSync(path.join(__dirname, '../../app/navigation/routes.ts'), 'utf8');

/** What calls, captures or plays by itself, the developer's screens, the login's own, and lists that are built in. */
const ELSEWHERE =
  /^(Test|Stage)|CallScreen$|Login|Onboarding|ForgotPassword|WelcomeUser|^MiniApp$|HomeNavigate|WebView|^DoveFAQ$|^DoveSearchSubscriberScreen$/;

/** Steps and stories that are one picture and its button share a screen: none of them says anything of the user. */
const rows = [...table.matchAll(/^ {2}(\w+): \{(?! load: load(?:Step|Story|Handbook))/gm)];
/** Whose subject a screen shows; without one it has nothing to tell. */
const SUBJECTS: Record<string, object> = {
  DovePackageDetailScreen: { code: 'VK90' },
  CommunityPackageDetailScreen: { code: 'VK90' },
};
/** `ROUTES=DoveStoreScreen,DoveMenuScreen` takes only these. */
const wanted = process.env.ROUTES?.split(',');
const names = [...TABS, ...rows.map(([, name]) => name)].filter(
  (name) => !ELSEWHERE.test(name) && (!wanted || wanted.includes(name)),
);

/** Words that wait or offer another try, and what moves by itself: the time, a carousel. */
const UNSURE = /…|^Thử lại|^Đang tải|\d\d:\d\d|^Trang \d/;
/** What a guest must not read while the line is good. */
const BLAMES = /Chưa tải được|Chưa xem được|kiểm tra mạng/;

interface Seen {
  buttons: string[];
  figures: string[];
  words: string;
}

interface Velkor {
  store: { dispatch: (action: object) => void };
  navigation: { isReady: () => boolean; reset: (state: object) => void; getRootState: () => object };
}
declare const velkor: Velkor;
const hasStarted = () => typeof velkor !== 'undefined' && velkor.navigation.isReady();

const look = (page: Page): Promise<Seen> =>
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
    .newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, locale: 'vi-VN' });
  const page = await phone.newPage();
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

/** Opens one route after the other and notes what it shows once nothing more is asked, or after `patience`. */
async function tour(stage: Stage, routes: string[], isGuest: boolean, patience: number) {
  const { phone, page, open } = await newPhone(stage, isGuest);
  const seen = new Map<string, Seen>();
  for (const name of routes) {
    await page.evaluate(
      (to) => velkor.navigation.reset({ index: 0, routes: [to] }),
      TABS.includes(name)
        ? { name: 'DoveHomeNavigateScreen', params: { screen: name } }
        : { name, params: SUBJECTS[name] },
    );
    const end = Date.now() + patience;
    let since = Date.now();
    while (Date.now() < end && Date.now() - since < 300) {
      await page.waitForTimeout(50);
      if (open.size) since = Date.now();
    }
    seen.set(name, await look(page));
    // What a screen has asked would stand over all that follow.
    await page.evaluate(() =>
      [...document.querySelectorAll<HTMLElement>('[role=dialog] [role=button]')].at(-1)?.click(),
    );
  }
  await phone.close();
  return seen;
}

const PARTS = 4;

export default Array.from({ length: PARTS }, (_, part) =>
  flow(
    `tells and offers nothing that the server hasn't said, on any route (${part + 1} of ${PARTS})`,
    async (stage) => {
      const routes = names.filter((_name, i) => i % PARTS === part);
      const release = stage.standin.hold();
      const before = await tour(stage, routes, false, 450);
      release();
      const after = await tour(stage, routes, false, 2500);
      const guest = await tour(stage, routes, true, 2500);
      const faults = routes.flatMap((name) => {
        const [first, then] = [before.get(name)!, after.get(name)!];
        const lost = (['buttons', 'figures'] as const).flatMap((kind) =>
          first[kind].filter(
            (one) => !UNSURE.test(one) && !then[kind].some((other) => other.startsWith(one)),
          ),
        );
        const blames = BLAMES.exec(guest.get(name)!.words);
        return [
          ...(lost.length
            ? [`${name}: ${[...new Set(lost)].map((one) => one.slice(0, 50)).join(' | ')}`]
            : []),
          ...(blames ? [`${name} as a guest: ${blames[0]}`] : []),
        ];
      });
      assert.deepEqual(faults, []);
    },
  ),
);
