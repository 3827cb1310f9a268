import { entries } from '../storage/entries';
import type { OneTab } from './types';

/** Whose the app is. Another tab takes it away. */
const APP = 'velkor';
/** The storage stays with a tab until its page has gone, and all is written. */
const STORAGE = 'velkor storage';
/**
 * The tab that has the storage holds a lock whose name tells its own one, and what its user is doing. Others can read that
 * while it sleeps or hangs, and it is gone when the tab is.
 */
const SIGN = 'velkor sign ';
const LEAVING = '-';

/** A page that has just been closed, or loaded anew, holds nothing any more (ms). */
const CLOSED = 100;
/** A tab that is awake has shown by then that it leaves (ms), and has left when a renewal of its login has run out. */
const AWAKE = 1500;
const RENEWED = 40_000;
/** So often a tab looks what its user is doing (ms). */
const LOOK = 1000;

/** How a tab begins anew: another one has taken the app, or the user gives up what they were doing there. */
const MARK = 'velkor-tab';
const LEFT = '-';

/** Old browsers, and pages that came without encryption, have none: there each tab has an app. */
const locks = typeof navigator === 'undefined' ? undefined : (navigator as Partial<Navigator>).locks;
const me = Math.random().toString(36).slice(2);

let doing = (): string | undefined => undefined;
let finish = (): Promise<unknown> => Promise.resolve();

/** Nothing of this run is left then, as after closing the app. */
function beginAnew(how = '') {
  sessionStorage.setItem(MARK, how);
  location.reload();
}

const within = (ms: number) => {
  const waiting = new AbortController();
  setTimeout(() => waiting.abort(), ms);
  return { signal: waiting.signal };
};

/** Whether this tab has got it, to keep it until its page goes or another tab takes it away. */
const take = (what: string, options: LockOptions, onLoss: () => void) =>
  new Promise<boolean>((done) => {
    let isOurs = false;
    const keep = () => {
      isOurs = true;
      done(true);
      return new Promise(() => {});
    };
    locks!.request(what, options, keep).catch(() => (isOurs ? onLoss() : done(false)));
  });

let said: string | undefined;
let unsay = () => {};

function say(what = '') {
  if (what === said) return;
  said = what;
  const last = unsay;
  const isOver = new Promise<void>((done) => (unsay = done));
  void locks!.request(`${SIGN}${me} ${what}`, () => isOver);
  last();
}

/** Whether a tab has the app, and what the one that has the storage says of itself. */
async function lookAround() {
  const { held = [] } = await locks!.query();
  const names = held.map(({ name = '' }) => name);
  const sign = names.find((one) => one.startsWith(SIGN)) ?? '';
  const [name, ...words] = sign.slice(SIGN.length).split(' ');
  return { isOpen: names.includes(APP), name, words: words.join(' ') };
}

/** Draws on the page's own picture (public/index.html). */
function tell(title: string, words: string, choice: string, onChoice: () => void) {
  const cover = document.getElementById('start')!;
  const add = (tag: string, text: string) => {
    const element = document.createElement(tag);
    element.textContent = text;
    cover.append(element);
    return element;
  };
  for (const part of cover.querySelectorAll('div, p')) part.remove();
  cover.className = 'still';
  cover.role = 'alertdialog';
  cover.ariaLabel = `${title}. ${words}`.trim();
  add('h1', title);
  if (words) add('p', words);
  add('button', choice).onclick = onChoice;
  cover.tabIndex = -1;
  cover.focus();
}

const isSeen = () => document.visibilityState === 'visible';
const seen = () =>
  new Promise<void>((done) => {
    const look = () => isSeen() && done();
    document.addEventListener('visibilitychange', look);
    look();
  });

/** The app is open in another tab, and stays there until the user wants it here, or looks here once that tab is closed. */
async function rest(work: string): Promise<never> {
  const words = work && `Bạn đang ${work} ở đó. Dùng ở đây thì việc này sẽ dừng lại.`;
  tell('Velkor đang mở ở một thẻ khác', words, 'Dùng ở đây', () => beginAnew(work));
  do {
    await seen();
    await locks!.request(APP, () => {});
  } while (!isSeen());
  beginAnew(LEFT);
  return new Promise(() => {});
}

/** Another tab has taken the app. */
async function leave() {
  if (said !== undefined) say(LEAVING);
  await finish().catch(() => {});
  beginAnew(LEFT);
}

/** Gives this tab's name once the storage is its own. */
async function turn() {
  const how = sessionStorage.getItem(MARK);
  sessionStorage.removeItem(MARK);
  // Whoever comes back from the bank wants to know here how it ended.
  const isReturn = new URLSearchParams(location.search).has('orderType');
  if (!(await take(APP, within(CLOSED), () => void leave()))) {
    await seen();
    const { isOpen, words } = await lookAround();
    const work = words === LEAVING ? '' : words;
    if (isOpen && !isReturn && (how === LEFT || (work && work !== how))) return rest(work);
    await take(APP, { steal: true }, () => void leave());
  }

  const shutOut = () => beginAnew(LEFT);
  const wait = (ms: number) => take(STORAGE, within(ms), shutOut);
  const isLeaving = async () => (await lookAround()).words === LEAVING;
  if (!(await wait(AWAKE)) && !((await isLeaving()) && (await wait(RENEWED)))) {
    await entries.shutOut((await lookAround()).name);
    await take(STORAGE, { steal: true }, shutOut);
  }
  const look = () => said !== LEAVING && say(doing());
  look();
  setInterval(look, LOOK);
  document.addEventListener('visibilitychange', look);
  return me;
}

export const oneTab: OneTab = {
  begin() {
    try {
      // Where a browser blocks cookies, these throw when they are only named.
      if (!sessionStorage || !indexedDB) return true;
    } catch {
      const words = 'Bạn cho phép Velkor lưu dữ liệu rồi tải lại trang nhé.';
      tell('Trình duyệt đang chặn cookie', words, 'Tải lại', () => location.reload());
      return false;
    }
    // What "Back" brings from the browser's memory has lost its turn.
    window.addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
    if (locks) entries.waitFor(turn().catch(() => undefined));
    return true;
  },
  onLeave(what, done) {
    doing = what;
    finish = done;
  },
};
