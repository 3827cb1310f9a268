import { storage } from '@/platform/storage';

/** Animations that ship with the app, by the key under which callers fall back to them. */
const builtIn: Record<string, () => Promise<{ default: object }>> = {
  DOVE_PAKO: () => import('@/assets/animations/dove_pako.json'),
  BLIND_BOX_1: () => import('@/assets/animations/blind_box_1.json'),
  BLIND_BOX_2: () => import('@/assets/animations/blind_box_2.json'),
  BLIND_BOX_3: () => import('@/assets/animations/blind_box_3.json'),
  DOVE_PET: () => import('@/assets/animations/dove_pet.json'),
};

/** Null also when its file got lost on the way. */
export const getDefaultLottie = async (key?: string): Promise<object | null> => {
  const load = key && Object.hasOwn(builtIn, key) ? builtIn[key] : null;
  return load
    ? load().then(
        (film) => film.default,
        () => null,
      )
    : null;
};

/** A server may also answer with a record that says why there is no film: kept, it would stand in its place for good. */
const asDocument = (value: unknown): object | null =>
  Array.isArray((value as { layers?: unknown } | null)?.layers) ? (value as object) : null;

const parse = (text: string | null) => {
  try {
    return asDocument(JSON.parse(text ?? 'null'));
  } catch {
    return null;
  }
};

/** A plain request: the address may be anybody's, so none of the app's headers go along. */
const fetchDocument = async (url: string) => {
  const reply = await fetch(url, { credentials: 'omit' });
  return reply.ok ? parse(await reply.text()) : null;
};

/** The documents asked for last, so that a mascot who goes from one to the other finds the same ones again. */
const recent = new Map<string, object>();
const RECENT = 6;

const remember = (url: string, document: object) => {
  recent.delete(url);
  recent.set(url, document);
  if (recent.size > RECENT) recent.delete(recent.keys().next().value!);
  return document;
};

/**
 * A vector animation by address: fetched once, then kept on this phone for good. Without an address, or when
 * nothing usable comes, the built-in one of the fallback key. It never rejects.
 */
export async function getLottieJsonObject(url?: string | null, fallback?: string): Promise<object | null> {
  if (!url) return getDefaultLottie(fallback);
  const known = recent.get(url);
  if (known) return remember(url, known);
  const key = `lottie_${url}`;
  const kept = parse(await storage.getItem(key).catch(() => null));
  if (kept) return remember(url, kept);
  const fetched = await fetchDocument(url).catch(() => null);
  if (!fetched) return getDefaultLottie(fallback);
  // Nobody waits for the keeping.
  void storage.setItem(key, JSON.stringify(fetched)).catch(() => {});
  return remember(url, fetched);
}
