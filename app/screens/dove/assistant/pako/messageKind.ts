import type { PakoAIMessage } from '@/store/pakoAI/PakoAISlice';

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

/** The user's own words are one sender's, whichever of the user's ids they carry. */
const senderOf = ({ customerId, accountId }: PakoAIMessage) =>
  customerId ? 'own' : accountId ? `agent ${accountId}` : 'assistant';
export const isSameSender = (one: PakoAIMessage | undefined, other: PakoAIMessage) =>
  Boolean(one) && senderOf(one!) === senderOf(other);
