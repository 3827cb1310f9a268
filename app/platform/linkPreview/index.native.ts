import { sendHttp } from '../network/sendHttp';
import type { ReadPage } from './types';

const SIGNS: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'", apos: "'" };
const plain = (text: string | undefined) =>
  text?.replace(/&(amp|lt|gt|quot|#39|apos);/g, (_, sign: string) => SIGNS[sign]).trim() || undefined;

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

export const readPage: ReadPage = async (url) => {
  try {
    const { data } = await sendHttp({ method: 'get', url, anonymous: true });
    const page = typeof data === 'string' ? data.slice(0, 200_000) : '';
    // Anybody may have written it: a pattern that looks for the end of each tag in all the rest takes for ever.
    const tags = page
      .split(/<meta\s/i)
      .slice(1)
      .map((rest) => rest.split('>', 1)[0]);
    const title = meta(tags, 'title') ?? plain(/<title[^<>]*>([^<]*)/i.exec(page)?.[1]);
    if (!title) return null;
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
