import type { LoadInOrder, WhenGone } from './types';

declare global {
  var __loadBundleAsync: ((addresses: string) => Promise<void>) | undefined;
}

/** Both files travel at once; only their running waits. */
function preload(address: string) {
  const link = document.createElement('link');
  link.rel = 'preload';
  link.as = 'script';
  link.href = address;
  document.head.append(link);
}

const KEY = 'velkor-start-files';
/** Browsers that keep nothing of a page throw when asked. */
const kept = {
  read() {
    try {
      return localStorage.getItem(KEY) ?? '';
    } catch {
      return '';
    }
  },
  write(files: string[]) {
    try {
      localStorage.setItem(KEY, files.join(' '));
    } catch {}
  },
};

/**
 * What the last start asked for before anything was seen travels at once in the next one, while the stored state is
 * still being read. Each release has a start script of its own, and its own files. Gives what notes a file.
 */
function bringSameAgain() {
  const release = document.querySelector<HTMLScriptElement>('script[src*="/_expo/"]')?.src ?? '';
  const [last, ...files] = kept.read().split(' ');
  if (last === release) new Set(files).forEach(preload);
  const asked = [release];
  return (addresses: string) => {
    if (document.getElementById('start')) kept.write([...asked, addresses]);
    asked.push(addresses);
  };
}

/** So soon after a press its code is asked for (ms). */
const SOON = 1000;
let press = { on: null as Element | null, at: -Infinity };
/** What has been pressed, by the files that it needs. On a dead line they are asked for again until they come. */
const wanted = new Map<string, Element | null>();
/** Controls that have needed what is gone. What they open still waits for it: another press alone would ask for nothing. */
const unserved = new WeakSet<Element>();
let tell = () => {};

function followPresses() {
  const note = ({ target, timeStamp }: MouseEvent) => {
    press = { on: (target as Element).closest('[role],[tabindex]'), at: timeStamp };
  };
  // Tabs open before the finger is lifted.
  document.addEventListener('pointerdown', note, true);
  const onPress = (event: MouseEvent) => {
    note(event);
    if (press.on && unserved.has(press.on)) tell();
  };
  document.addEventListener('click', onPress, true);
}

/** For a file that is gone some servers send the app's page: the browser finds no script in it, and calls it loaded. */
async function run(load: (address: string) => Promise<void>, address: string) {
  let isScript = true;
  const onError = ({ error, filename }: ErrorEvent) => {
    if (error instanceof SyntaxError && filename.endsWith(address)) isScript = false;
  };
  window.addEventListener('error', onError);
  await load(address).finally(() => window.removeEventListener('error', onError));
  if (!isScript) throw new Error(`${address} is no script`);
}

const ask = (address: string, method = 'GET') =>
  fetch(address, { method, cache: 'no-store' }).catch(() => null);

/**
 * Whether these files went with an older release. The app's own page names the script that it starts with; each release
 * has another one. A dead line says nothing.
 */
async function areGone(addresses: string) {
  const files = await Promise.all(addresses.split(' ').map((address) => ask(address, 'HEAD')));
  const isMissing = ({ status, headers }: Response) =>
    (status >= 400 && status < 500) || (status === 200 && headers.get('content-type')?.includes('html'));
  if (!files.some((reply) => reply && isMissing(reply))) return false;
  const reply = await ask('/');
  const page = reply?.ok ? await reply.text() : '';
  const isKnown = [...document.scripts].some(({ src }) => src && page.includes(new URL(src).pathname));
  return page.includes('/_expo/') && !isKnown;
}

export const loadInOrder: LoadInOrder = () => {
  const load = globalThis.__loadBundleAsync;
  if (!load) return;
  followPresses();
  const remember = bringSameAgain();
  const ready = new Set<string>();
  // Browsers that have kept a page for a file say nothing of it a second time.
  const gone = new Set<string>();
  const bring = async (addresses: string) => {
    const [first, second] = addresses.split(' ');
    if (second && !ready.has(first)) {
      preload(second);
      await run(load, first);
      ready.add(first);
    }
    await run(load, second ?? first);
  };
  globalThis.__loadBundleAsync = async (addresses) => {
    remember(addresses);
    if (performance.now() - press.at < SOON) wanted.set(addresses, press.on);
    if (!gone.has(addresses)) {
      try {
        return await bring(addresses);
      } catch (error) {
        if (!(await areGone(addresses))) throw error;
        gone.add(addresses);
      }
    }
    const on = wanted.get(addresses);
    if (on) unserved.add(on);
    if (wanted.delete(addresses)) tell();
    throw Object.assign(new Error(`${addresses} went with an older release`), { isGone: true });
  };
};

export const whenGone: WhenGone = (listener) => {
  tell = () => listener(() => location.reload());
};
