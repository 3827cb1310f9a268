import type { LoadInOrder, RenewOutdated } from './types';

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

export const loadInOrder: LoadInOrder = () => {
  const load = globalThis.__loadBundleAsync;
  if (!load) return;
  const remember = bringSameAgain();
  const ready = new Set<string>();
  globalThis.__loadBundleAsync = async (addresses) => {
    remember(addresses);
    const [first, second] = addresses.split(' ');
    if (second && !ready.has(first)) {
      preload(second);
      await load(first);
      ready.add(first);
    }
    await load(second ?? first);
  };
};

/** The app's own page names the script that it starts with; each release has another one. */
export const renewOutdated: RenewOutdated = async () => {
  const reply = await fetch('/', { cache: 'no-store' }).catch(() => null);
  const page = reply?.ok ? await reply.text() : '';
  const isKnown = [...document.scripts].some(({ src }) => src && page.includes(new URL(src).pathname));
  if (page.includes('/_expo/') && !isKnown) location.reload();
};
