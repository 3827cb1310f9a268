import { streamHttp } from '../network/streamHttp';
import type { ReadPage } from './types';

const SIGNS: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'", apos: "'" };
/** More than a title or an address holds. Thousands of accents on one letter would hold the phone up. */
const LONGEST_TEXT = 5000;
const plain = (text: string | undefined) =>
  text
    ?.replace(/&(amp|lt|gt|quot|#39|apos);/g, (_, sign: string) => SIGNS[sign])
    .trim()
    .slice(0, LONGEST_TEXT) || undefined;

/** The content of a page's tag `<meta property="og:title" content="...">`, whatever the order of its fields. */
function meta(tags: string[], name: string) {
  const named = new RegExp(`\\b(?:property|name)=["'](?:og:)?${name}["']`, 'i');
  return plain(
    /content=(?:"([^"]*)"|'([^']*)')/i
      .exec(tags.find((tag) => named.test(tag)) ?? '')
      ?.slice(1)
      .find(Boolean),
  );
}

/** So much of a page holds its head (characters). */
const MOST = 200_000;
/** So long it may take from the server's first word on (ms). */
const LONGEST = 10_000;

/** A link may lead to a film, or to a page without an end: the phone would fetch all of it for each look at the message. */
async function beginningOf(url: string) {
  const page = await streamHttp({ method: 'get', url, anonymous: true, patience: 30 });
  // Phones leave out what they can't read as text: a page full of that never gets any longer.
  const end = setTimeout(page.cancel, LONGEST);
  let text = '';
  let isCut = page.status >= 300;
  try {
    while (!isCut && /html/i.test(page.type ?? 'html') && text.length < MOST) {
      const { done, value = '' } = await page.read();
      if (done) break;
      text += value;
    }
  } catch {
    // On a slow line the title has come long before the rest.
    isCut = true;
  }
  clearTimeout(end);
  page.cancel();
  return { text: text.slice(0, MOST), isCut };
}

export const readPage: ReadPage = async (url) => {
  try {
    const { text: page, isCut } = await beginningOf(url);
    // Anybody may have written it: a pattern that looks for the end of each tag in all the rest takes for ever.
    const tags = page
      .split(/<meta\s/i)
      .slice(1)
      .map((rest) => rest.split('>', 1)[0]);
    const title = meta(tags, 'title') ?? plain(/<title[^<>]*>([^<]*)</i.exec(page)?.[1]);
    if (!title) return isCut ? null : {};
    const image = meta(tags, 'image');
    return {
      title,
      description: meta(tags, 'description'),
      image: image && /^https?:/.test(image) ? image : undefined,
    };
  } catch {
    return null;
  }
};
