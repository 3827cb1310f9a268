import { sceneUrl } from '../game/art';
import type { World } from '../world';
import type { Message } from './conversations';

declare module '../world' {
  interface World {
    friendsAreSilent?: boolean;
    /** So many answers so far. */
    friendAnswers?: number;
  }
}

const PAUSE = 1500;

type Answer = Pick<Message, 'type' | 'content' | 'metadata'>;

/** One of every kind, in turn. */
const ANSWERS: ((asked: Message) => Answer)[] = [
  ({ chatId, type, content, userId, metadata }) => ({
    type: 'text',
    content: 'Ừ, mình thấy rồi nè!',
    metadata: { replyFrom: { chatId, type, content, userId, metadata } },
  }),
  () => ({
    type: 'image',
    content: sceneUrl('photo-sunrise'),
    metadata: { type: 'image/webp', name: 'binh-minh.webp' },
  }),
  () => ({ type: 'text', content: '[Sticker]', metadata: { gif: { id: 'emoji-1f973' } } }),
  () => ({
    type: 'image',
    content: 'chat://files/binh-minh.mp4',
    metadata: { type: 'video/mp4', name: 'binh-minh.mp4', duration: 4, size: 9000 },
  }),
  () => ({
    type: 'file',
    content: 'chat://files/de-cuong-xac-suat.txt',
    metadata: { type: 'text/plain', name: 'de-cuong-xac-suat.txt', size: 4210 },
  }),
  () => ({ type: 'call', content: 'FAILED', metadata: { duration: 0 } }),
  () => ({ type: 'text', content: 'Coi nè, hay lắm: https://velkor.example/pako và rủ thêm bạn nha' }),
  () => ({
    type: 'text',
    content: 'Thứ Bảy này offline nha mọi người!',
    metadata: { forwardFrom: { type: 'text', content: 'Thứ Bảy này offline nha mọi người!' } },
  }),
];

/** The friend answers a moment later, each time in another way; never while `world.friendsAreSilent`. */
export function answerAsFriend(
  world: World,
  userId: string,
  asked: Message,
  answer: (words: Answer & { userId: string }) => void,
) {
  if (world.friendsAreSilent) return;
  const turn = (world.friendAnswers = (world.friendAnswers ?? -1) + 1);
  const words = ANSWERS[turn % ANSWERS.length](asked);
  setTimeout(() => answer({ userId, ...words }), PAUSE);
}
