import { sendHttp } from '../network/sendHttp';
import type { ReadPage } from './types';

const SIGNS: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'", apos: "'" };
const plain = (text: string | undefined) =>
  text?.replace(/&(amp|lt|gt|quot|#39|apos);/g, (_, sign: string) => SIGNS[sign]).trim() || undefined;

/** The content of a page's tag `<meta property="og:title" content="...">`, whatever the order of its fields. */
function meta(page: string, name: string) {
  const tag = new RegExp(`<meta[^>]+(?:property|name)=["'](?:og:)?${name}["'][^>]*>`, 'i').exec(page)?.[0];
  return plain(
    /content=(?:"([^"]*)"|'([^']*)')/i
      .exec(tag ?? '')
      ?.slice(1)
      .find(Boolean),
  );
}

export const readPage: ReadPage = async (url) => {
  try {
    const { data } = await sendHttp({ method: 'get', url });
    const page = typeof data === 'string' ? data.slice(0, 200_000) : '';
    const title = meta(page, 'title') ?? plain(/<title[^>]*>([^<]*)/i.exec(page)?.[1]);
    if (!title) return null;
    const image = meta(page, 'image');
    return {
      title,
      description: meta(page, 'description'),
      image: image && /^https?:/.test(image) ? image : undefined,
    };
  } catch {
    return null;
  }
};
