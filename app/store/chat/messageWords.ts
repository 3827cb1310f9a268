import { t } from '@/i18n/i18n';
import type { ChatMessage } from './records';

type Said = Pick<ChatMessage, 'content'>;

interface Words {
  /** In the list of conversations. */
  list: (said: Said) => string;
  /** In a notice, and among what a search has found. */
  short: (said: Said) => string;
  /** While it is being answered, beside its picture; and above its answer, if it has none. */
  answered: (said: Said) => string;
  /** Read aloud, after the name of who says it. */
  heard: (said: Said) => string;
  /** What a press on its bubble does. */
  press?: string;
}

const nothing = () => '';
const text = ({ content = '' }: Said) => content;
const image = () => `[${t('Image')}]`;
const file = () => `[${t('File')}]`;

export const isMissed = ({ content }: Said) => content === 'FAILED';
const callWords = (said: Said) => (isMissed(said) ? 'Cuộc gọi nhỡ' : 'Cuộc gọi');

/** The kinds of messages, and what each says in one line, at each place that has words of its own. */
const kinds = {
  text: { list: text, short: text, answered: text, heard: text },
  sticker: { list: text, short: text, answered: nothing, heard: () => 'Sticker' },
  photo: {
    list: image,
    short: image,
    answered: () => t('Photo'),
    heard: () => 'Ảnh',
    press: 'Xem ảnh',
  },
  video: {
    list: image,
    short: image,
    answered: () => 'Video',
    heard: () => 'Video',
    press: 'Xem video',
  },
  file: {
    list: ({ content }) => content?.split('/').at(-1) || file(),
    short: file,
    answered: () => t('Attachment File'),
    heard: () => t('File'),
  },
  call: {
    list: callWords,
    short: nothing,
    answered: nothing,
    heard: callWords,
    press: 'Gọi lại',
  },
  /** What this build doesn't know. */
  other: { list: nothing, short: nothing, answered: nothing, heard: nothing },
} satisfies Record<string, Words>;

export type MessageKind = keyof typeof kinds;
export const messageWords: Record<MessageKind, Words> = kinds;
