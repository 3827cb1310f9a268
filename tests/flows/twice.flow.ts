import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { changesIn } from '../changesIn';
import { arrive, enter, sent } from '../enter';
import { flow, type Stage } from '../flow';

/**
 * An impatient finger taps each button of a route twice at the same spot, those of the dialogs that open, too. Nothing
 * that changes anything may be sent twice. `ROUTES=all` goes through every route of the app, a new one by itself;
 * `ROUTES=DoveStoreScreen,DoveMenuScreen` takes only these.
 */

const TABS = ['DovePassportScreen', 'DoveClanScreen', 'DoveHomeScreen', 'DoveStoreScreen', 'DoveMenuScreen'];
const table = fs.readFileSync(path.join(__dirname, '../../app/navigation/routes.ts'), 'utf8');
/** Calls, captures, the developer's screens, and what belongs to no subscriber. */
const ELSEWHERE =
  /^(Test|Stage)|CallScreen$|Login|Onboarding|ForgotPassword|WelcomeUser|^MiniApp$|HomeNavigate/;
const STRANGER = { id: '100310', phone: '0795123190', fullname: 'Lý Gia Hân' };
/** What a screen is about; the others show something without. */
const SUBJECTS: Record<string, object> = {
  DovePackageDetailScreen: { code: 'VK120', register: true },
  DoveEditMyEventScreen: { clanEventId: 31 },
  DoveMyEventDetailScreen: { clanEventId: 31 },
  DoveDetailTicketScreen: { transactionId: '601' },
  DoveThreadDetailScreen: { partnerId: '100202' },
  DoveDetailPetScreen: { petUserId: 1 },
  DoveAddFriendScreen: STRANGER,
  CommunityAddFriendScreen: STRANGER,
  DoveGainActionSheet: { type: 'DIEM_DANH', showWeekStatuses: true },
};
/** Where a single tap sends something. */
const SENDING = [
  'DoveMenuScreen',
  'CommunityMyMissionScreen',
  'DoveDailyMissionScreen',
  'DoveJourneyMissionScreen',
  'CommunityLuckyCardScreen',
  'DoveFriendRequestScreen',
  'DoveTopUpJourney1Screen',
  'DoveAddFriendScreen',
  'CommunityAddFriendScreen',
  'DoveSeasonSaoThuyLastJourneyScreen',
  'DoveGainActionSheet',
  'DoveNotificationListScreen',
  'DoveChatGPTDetailScreen',
];
const { ROUTES } = process.env;
const wanted = ROUTES === 'all' ? null : (ROUTES?.split(',') ?? SENDING);
const names = [...TABS, ...[...table.matchAll(/^ {2}(\w+): \{/gm)].map(([, name]) => name)].filter(
  (name) => !ELSEWHERE.test(name) && (!wanted || wanted.includes(name)),
);

const IMPATIENCE = 250;

/** One tap may begin and count something; nothing of it comes again. */
const isTwice = (paths: string[]) => new Set(paths).size < paths.length;

interface Spot {
  label: string;
  x: number;
  y: number;
}

/** The buttons that a finger can reach now; those of the dialog on top, if there is one. */
const spots = (page: Page): Promise<Spot[]> =>
  page.evaluate(() => {
    const dialog = [...document.querySelectorAll('[role=dialog]')].at(-1);
    const found = [
      ...(dialog ?? document).querySelectorAll<HTMLElement>('[role=button],[role=radio],button'),
    ];
    return found.flatMap((one) => {
      const { left, top, width, height } = one.getBoundingClientRect();
      const [x, y] = [left + width / 2, top + height / 2];
      const hit = document.elementFromPoint(x, y);
      const label = (one.ariaLabel ?? one.textContent).trim().slice(0, 50);
      const isFree = one.ariaDisabled !== 'true' && hit && (one.contains(hit) || hit.contains(one));
      return isFree && label && !/^(Quay lại|Đóng)/.test(label) ? [{ label, x, y }] : [];
    });
  });

const where = (page: Page) =>
  page.evaluate(
    () => `${velkor.navigation.getCurrentRoute()?.key} ${document.querySelectorAll('[role=dialog]').length}`,
  );

async function open(page: Page, name: string) {
  await page.evaluate(
    (to) => velkor.navigation.reset({ index: 0, routes: [to as never] }),
    TABS.includes(name)
      ? { name: 'DoveHomeNavigateScreen', params: { screen: name } }
      : { name, params: SUBJECTS[name] },
  );
  await page.waitForTimeout(500);
  for (let n = 0; n < 3 && (await page.locator('[role=dialog]').count()); n++) {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(500);
  }
}

async function tapTwice({ page, standin }: Stage, { x, y }: Spot) {
  const before = standin.requests.length;
  const from = performance.now();
  await page.mouse.click(x, y);
  await page.waitForTimeout(IMPATIENCE);
  // Browsers count the clicks that follow each other at one spot.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  // On a busy machine the second one comes so late that it is meant: Pako has answered, and is asked again.
  const isMeant = performance.now() - from > 2 * IMPATIENCE;
  await page.waitForTimeout(500);
  const changes = changesIn(standin.requests.slice(before));
  return isMeant ? [...new Set(changes)] : changes;
}

const PARTS = Math.ceil(names.length / 8);

const parts = Array.from({ length: PARTS }, (_, part) =>
  flow(
    `an impatient finger sends nothing twice (${part + 1} of ${PARTS})`,
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      const log = (text: string) =>
        process.env.ROUTES_LOG && fs.appendFileSync(process.env.ROUTES_LOG, `${text}\n`);
      const faults: string[] = [];
      for (const name of names.filter((_name, i) => i % PARTS === part)) {
        await open(page, name);
        const home = await where(page);
        const done = new Set<string>();
        for (let n = 0; n < 12; n++) {
          const next = (await spots(page)).find(({ label }) => !done.has(label));
          if (!next) break;
          done.add(next.label);
          const changes = await tapTwice(stage, next);
          if (changes.length) log(`${name} | ${next.label} | ${changes.join(', ')}`);
          if (isTwice(changes)) faults.push(`${name}, "${next.label}": ${changes.join(', ')}`);
          if ((await where(page)) === home) continue;
          const [answer] = (await page.locator('[role=dialog]').count()) ? await spots(page) : [];
          const more = answer ? await tapTwice(stage, answer) : [];
          if (more.length) log(`${name} | ${next.label} > ${answer.label} | ${more.join(', ')}`);
          if (isTwice(more)) faults.push(`${name}, "${next.label}", "${answer.label}": ${more.join(', ')}`);
          await open(page, name);
        }
        log(`done ${name}`);
      }
      assert.deepEqual(faults, []);
    },
    { expectErrors: /./, isLong: true },
  ),
);

export default [
  ...parts,
  flow('a second tap presses nothing on the screen that has just opened', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await open(page, 'DoveMenuScreen');
    const badges = (await spots(page)).find(({ label }) => label === 'Huy hiệu')!;
    await tapTwice(stage, badges);
    // A badge that is touched is shown off, and leads back.
    await arrive(page, 'DoveBadgeScreen');
    assert.equal(sent(standin, '/flex-badge').length, 0);
  }),
];
