import type { PakoAIMessage } from '@/store/pakoAI/PakoAISlice';
import { isFilmAddress } from '@/utils/isFilmAddress';
import { isVideoMimeType } from '@/utils/isVideoMimeType';

/** "component" is an answer that is made for blocks, "all" a picture with words. */
export type ContentKind = 'text' | 'image' | 'all' | 'component' | 'file' | 'call';

const PICTURE = /^(https?|file):\/\/.*\.(png|jpg|webp|jpeg|gif)$/;
const isPictureAddress = (text: unknown): text is string => typeof text === 'string' && PICTURE.test(text);

export const pictureOf = ({ image, content }: PakoAIMessage) =>
  image || (isPictureAddress(content) ? content : undefined);

export function kindOf(message: PakoAIMessage, type?: string): ContentKind {
  if (type) return type as ContentKind;
  const { image, content } = message;
  if (isPictureAddress(content) || (!content && isPictureAddress(image))) return 'image';
  return pictureOf(message) && content ? 'all' : 'text';
}

/** Marks that a Markdown text has and a plain one hasn't. */
const MARKS = /\*\*|__|`|~|# |!?\[[^\]\n]*\]\([^)\n]*\)/;
export const isMarkdown = (text: string) => MARKS.test(text);

/** What its bubble shows: a picture, film, file or call, as in every other chat, and words below it. */
export function contentOf(message: PakoAIMessage, type?: string) {
  const kind = kindOf(message, type);
  const said = String(message.content ?? '');
  const picture = pictureOf(message);
  const isFilm = isFilmAddress(picture);
  const metadata = isFilm ? { type: 'video/mp4' } : message.metadata;
  if (kind === 'file' || kind === 'call')
    return { shown: { type: kind, content: said, metadata }, words: '' };
  const content = !isFilm && isVideoMimeType(metadata?.type) ? said : picture;
  if (!content || (kind !== 'image' && kind !== 'all')) return { words: said };
  return { shown: { type: 'image', content, metadata }, words: said.replace(content, '') };
}

/** The user's own words are one sender's, whichever of the user's ids they carry. */
const senderOf = ({ customerId, accountId }: PakoAIMessage) =>
  customerId ? 'own' : accountId ? `agent ${accountId}` : 'assistant';
export const isSameSender = (one: PakoAIMessage | undefined, other: PakoAIMessage) =>
  Boolean(one) && senderOf(one!) === senderOf(other);
