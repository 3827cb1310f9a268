import { randomBytes } from 'node:crypto';
import dayjs from 'dayjs';
import { now } from '../clock';
import { failed, RawReply, success, textOf, type Routes, type StandinRequest } from '../http';
import { subscriberOf, type World } from '../world';
import { plainAnswerTo } from './assistantAnswers';

declare module '../world' {
  interface World {
    /** What the next answer is to be like. */
    assistantMood?: Mood;
    assistantTokens?: Record<string, string>;
    exchanges?: Record<string, Exchange[]>;
    conversations?: Record<string, { conversationId: string; messages: AssistantMessage[] }>;
  }
}

/** What the next answer is to be like, of either assistant; then all is well again. */
export type Mood = 'slow' | 'refuse' | 'break';
export function moodOf(world: World): Mood | undefined {
  const mood = world.assistantMood;
  world.assistantMood = undefined;
  return mood;
}

/** A visitor is known by the phone. */
const askerOf = ({ userId, headers }: StandinRequest) => userId ?? `visitor-${textOf(headers.uuid)}`;

interface Exchange {
  prompt: string;
  response: string;
  time: string;
  userId: string;
}

const QUESTIONS = [
  'Gói nào rẻ mà nhiều data?',
  'Nạp tiền bằng thẻ ngân hàng được không?',
  'Pako mấy tiếng ăn một lần?',
];

const exchangesOf = (world: World, asker: string): Exchange[] =>
  ((world.exchanges ??= {})[asker] ??= asker.startsWith('visitor')
    ? []
    : QUESTIONS.map((prompt, i) => ({
        prompt,
        // Older answers repeat their question.
        response: `(${prompt}) ${plainAnswerTo(prompt)}`,
        time: dayjs(now())
          .subtract(QUESTIONS.length - i, 'day')
          .toISOString(),
        userId: asker,
      })));

const PIECE = 13;
const PAUSE = 40;
export const rest = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** The answer as it comes into being. Networks cut between any two bytes, also within a Vietnamese letter. */
async function* speak(text: string, onEnd: () => void, mood?: Mood) {
  const bytes = Buffer.from(text);
  for (let at = 0; at < bytes.length; at += PIECE) {
    if (mood === 'slow') await rest(20 * PAUSE);
    if (mood === 'break' && at > bytes.length / 2) throw new Error('broken off');
    yield bytes.subarray(at, at + PIECE);
    await rest(PAUSE);
  }
  onEnd();
}

export interface AssistantMessage {
  messageType: string;
  content: string;
  datetime: string;
  conversationId: string;
  image?: string | null;
  customerId?: string;
  accountId?: number;
  account?: { name: string };
}

const LINES = [
  'Chào Pako, mình muốn đổi gói',
  'Chào bạn! Bạn dùng nhiều data hay gọi nhiều hơn?',
  'Data ạ, ngày nào mình cũng xem phim',
  'Vậy **Velkor Max** hợp với bạn đó: 7 GB mỗi ngày, 120.000 đ một tháng.',
  'Gói đó có gọi miễn phí không?',
  'Có nha, gọi nội mạng thoải mái và 50 phút ngoại mạng.',
];

/** So many questions with their answers, the first one more than a month ago. */
const ROUNDS = 25;
const APART = 32 * 3600_000;

export const conversationOf = (
  world: World,
  customerId: string,
): { conversationId: string; messages: AssistantMessage[] } =>
  ((world.conversations ??= {})[customerId] ??= {
    conversationId: `conversation-${customerId}`,
    messages: customerId.includes('visitor')
      ? []
      : Array.from({ length: 2 * ROUNDS }, (_, i): AssistantMessage => {
          const isOwn = i % 2 === 0;
          const asked = now() - (ROUNDS - Math.floor(i / 2)) * APART;
          return {
            messageType: 'text',
            content: LINES[i % LINES.length],
            datetime: new Date(asked + (isOwn ? 0 : 20_000)).toISOString(),
            conversationId: `conversation-${customerId}`,
            ...(isOwn && { customerId }),
          };
        }),
  });

/** Whose conversation a token or, for visitors, a customer id opens; null when it is nobody's. */
export function customerOf(world: World, token: string, customerId: string, visitor: string): string | null {
  if (token) {
    const userId = world.assistantTokens?.[token];
    return userId ? `customer-${userId}` : null;
  }
  return customerId.includes('visitor') ? customerId : `customer-visitor-${visitor}`;
}

export const routes: Routes = {
  'GET /api/v1/gpt': (request, world) => {
    const [page, limit] = [Number(request.query.get('page')), Number(request.query.get('limit')) || 100];
    const newestFirst = exchangesOf(world, askerOf(request)).toReversed();
    return success({ page, chats: newestFirst.slice(page * limit, (page + 1) * limit).toReversed() });
  },
  'POST /api/v1/gpt/prompt': (request, world) => {
    const mood = moodOf(world);
    if (mood === 'refuse') return failed('Pako đang bận quá, bạn hỏi lại sau ít phút nhé.');
    const asker = askerOf(request);
    const prompt = textOf(request.body?.prompt);
    const response = plainAnswerTo(prompt);
    const time = new Date(now()).toISOString();
    const keep = () => void exchangesOf(world, asker).push({ prompt, response, time, userId: asker });
    if (request.body?.mode === 'streaming')
      return new RawReply(200, speak(response, keep, mood), { 'content-type': 'text/plain; charset=utf-8' });
    keep();
    return success({ response });
  },

  // The token that tells the newer assistant who is there.
  'GET /api/v1/lifestyle/app/open': ({ userId }, world) => {
    const person = subscriberOf(world, userId);
    if (!person) return failed('Vui lòng đăng nhập để tiếp tục');
    const verifyToken = randomBytes(16).toString('hex');
    (world.assistantTokens ??= {})[verifyToken] = person.userId;
    return success({ token: { verifyToken, phone: person.phone, name: person.name } });
  },
  'GET /api/v3/chatbot/conversation': (request, world) => {
    const of = (name: string) => request.query.get(name) ?? '';
    const customerId = customerOf(world, of('token'), of('customerId'), textOf(request.headers.uuid));
    if (!customerId) return failed('Phiên trò chuyện đã hết hạn');
    const [take, skip] = [Number(of('take')), Number(of('skip'))];
    const { conversationId, messages } = conversationOf(world, customerId);
    const end = messages.length - skip;
    return success({
      conversation: { conversationId, messages: messages.slice(Math.max(0, end - take), Math.max(0, end)) },
      customer: { customerId },
      chatbot: { chatbotId: Number(of('chatbotId')), chatbotName: 'Pako AI' },
    });
  },
};
