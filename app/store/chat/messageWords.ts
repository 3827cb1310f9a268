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
  /** What a press on its bubble does, and what it says there when it couldn't be sent. */
  press?: string;
  failed?: string;
}

const nothing = () => '';
const text = ({ content = '' }: Said) => content;
const image = () => `[${t('Image')}]`;
const file = () => `[${t('File')}]`;

export const isMissed = ({ content }: Said) => content === 'FAILED';

/** The kinds of messages, and what each says in one line, at each place that has words of its own. */
const kinds = {
  text: { list: text, short: text, answered: text },
  sticker: { list: text, short: text, answered: nothing },
  photo: {
    list: image,
    short: image,
    answered: () => t('Photo'),
    press: 'Xem ảnh',
    failed: 'Ảnh chưa gửi được',
  },
  video: {
    list: image,
    short: image,
    answered: () => 'Video',
    press: 'Xem video',
    failed: 'Video chưa gửi được',
  },
  file: {
    list: ({ content }) => content?.split('/').at(-1) || file(),
    short: file,
    answered: () => t('Attachment File'),
  },
  call: {
    list: (said) => (isMissed(said) ? 'Cuộc gọi nhỡ' : 'Cuộc gọi'),
    short: nothing,
    answered: nothing,
  },
  /** What this build doesn't know. */
  other: { list: nothing, short: nothing, answered: nothing },
} satisfies Record<string, Words>;

export type MessageKind = keyof typeof kinds;
export const messageWords: Record<MessageKind, Words> = kinds;
