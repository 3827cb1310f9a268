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

export const loadInOrder: LoadInOrder = () => {
  const load = globalThis.__loadBundleAsync;
  if (!load) return;
  const ready = new Set<string>();
  globalThis.__loadBundleAsync = async (addresses) => {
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
