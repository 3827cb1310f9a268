/*
 * Gets pictures from the sticker service and keeps the user's last ones in the device's storage.
 * Lists come page by page through loadMedia, whose 'recents' kind is answered from storage without
 * a request. A message's single picture goes through findPicture, which shares one promise per id
 * in memory.
 */
import { settings } from '@/constants/settings';
import { sendHttp } from '../network/sendHttp';
import { storage } from '../storage';
import type { GiphyContentType, GiphyMedia } from './types';

const PAGE = 24;
const KEPT = 24;
const RECENTS = 'giphy-recents';

interface Picture {
  id: string;
  title?: string;
  images: { fixed_width: { url: string } };
}

const folders: Record<Exclude<GiphyContentType, 'recents'>, string> = {
  emoji: 'v2/emoji',
  gif: 'v1/gifs',
  sticker: 'v1/stickers',
  text: 'v1/text',
};

/** What the user took last, newest first. */
async function recents(): Promise<GiphyMedia[]> {
  // Nothing stored, broken JSON or something other than a list all give an empty list.
  try {
    const list: unknown = JSON.parse((await storage.getItem(RECENTS)) ?? '[]');
    return Array.isArray(list) ? (list as GiphyMedia[]) : [];
  } catch {
    return [];
  }
}

export async function remember(media: GiphyMedia) {
  // The same picture taken again moves to the front instead of standing twice.
  const others = (await recents()).filter(({ id }) => id !== media.id);
  await storage.setItem(RECENTS, JSON.stringify([media, ...others].slice(0, KEPT))).catch(() => {});
}

/** The page that begins at `offset`, and whether it is the last. It rejects without a connection. */
export async function loadMedia(type: GiphyContentType, query: string, offset: number) {
  if (type === 'recents') return { media: await recents(), isLast: true };
  const { url, apiKey } = settings.giphy;
  // Emoji are one list that nobody searches.
  const list = type === 'emoji' ? '' : query ? '/search' : '/trending';
  const fields = {
    api_key: apiKey,
    limit: PAGE,
    offset,
    rating: 'pg-13',
    ...(query && { q: query, lang: 'vi' }),
  };
  const search = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  const { data } = await sendHttp({
    method: 'get',
    url: `${url}/${folders[type]}${list}?${search.join('&')}`,
  });
  const found = ((data?.data ?? []) as Picture[]).map(({ id, title = '', images }) => ({
    id: String(id),
    title,
    url: images.fixed_width.url,
  }));
  // A short page is the last: 10 of 24 ends the list. When exactly 48 exist, a third, empty page
  // ends it.
  return { media: found, isLast: found.length < PAGE };
}

const found = new Map<string, Promise<string | null>>();

/** Address of the picture that a message names; null when it can't be had now. */
export function findPicture(id: string): Promise<string | null> {
  const known = found.get(id);
  if (known) return known;
  const { url, apiKey } = settings.giphy;
  const address = sendHttp({
    method: 'get',
    url: `${url}/v1/gifs/${encodeURIComponent(id)}?api_key=${encodeURIComponent(apiKey)}`,
  }).then(
    ({ data }) => (data?.data as Picture | undefined)?.images?.fixed_width?.url ?? null,
    () => null,
  );
  // The promise is kept before it settles, so messages that show the same id at once share one
  // request.
  found.set(id, address);
  // A null is forgotten, so a later call asks again; an address stays as long as the app runs.
  void address.then((one) => one ?? found.delete(id));
  return address;
}
