import dayjs from 'dayjs';
import { RawReply, success, textOf, type Routes, type StandinRequest } from '../http';
import type { World } from '../world';

/** What both assistants know, by words of the question. */
const KNOWN: [words: RegExp, answer: string][] = [
  [
    /gói|data|mạng/i,
    'Bạn hay lướt mạng thì thử Velkor Vibe nhé: 90.000 đ một tháng, 4 GB mỗi ngày và gọi nội mạng miễn phí.',
  ],
  [
    /nạp|thẻ|tiền/i,
    'Vào mục Nạp tiền, chọn thẻ cào hoặc thẻ ngân hàng. Nạp từ 100.000 đ còn được tặng Zorbit.',
  ],
  [
    /sim|kích hoạt/i,
    'Bạn chuẩn bị căn cước và số serial trên SIM, rồi mở mục Kích hoạt SIM. Khoảng năm phút là xong.',
  ],
  [
    /pako|ăn|ngủ/i,
    'Pako cần ăn khoảng sáu tiếng một lần và ngủ đủ tám tiếng. Chăm đều là lên cấp nhanh lắm!',
  ],
];
const UNKNOWN = 'Câu này Pako chưa rành. Bạn hỏi về gói cước, nạp tiền hoặc SIM nhé, Pako trả lời liền!';
export const answerTo = (question: string) => KNOWN.find(([words]) => words.test(question))?.[1] ?? UNKNOWN;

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
        response: `(${prompt}) ${answerTo(prompt)}`,
        time: dayjs()
          .subtract(QUESTIONS.length - i, 'day')
          .toISOString(),
        userId: asker,
      })));

const PIECE = 12;
const PAUSE = 40;

/** The answer as it comes into being. */
async function* speak(text: string) {
  for (let at = 0; at < text.length; at += PIECE) {
    yield text.slice(at, at + PIECE);
    await new Promise((done) => setTimeout(done, PAUSE));
  }
}

interface AssistantMessage {
  messageType: 'text';
  content: string;
  datetime: string;
  conversationId: string;
  customerId?: string;
  account?: { name: string };
}

const LINES = [
  'Chào Pako, mình muốn đổi gói',
  'Chào bạn! Bạn dùng nhiều data hay gọi nhiều hơn?',
  'Data ạ, ngày nào mình cũng xem phim',
  'Vậy Velkor Max hợp với bạn đó: 6 GB mỗi ngày, 120.000 đ một tháng.',
  'Gói đó có gọi miễn phí không?',
  'Có nha, gọi nội mạng thoải mái và 50 phút ngoại mạng.',
];

/** Five rounds of the same talk, oldest first: enough to page through. */
const conversationOf = (world: World, customerId: string) =>
  ((world.conversations ??= {})[customerId] ??= {
    conversationId: `conversation-${customerId}`,
    messages: Array.from({ length: 30 }, (_, i): AssistantMessage => {
      const own = i % 2 === 0;
      return {
        messageType: 'text',
        content: LINES[i % LINES.length],
        datetime: new Date(Date.now() - (30 - i) * 7 * 3600_000).toISOString(),
        conversationId: `conversation-${customerId}`,
        ...(own ? { customerId } : { account: { name: 'Pako AI' } }),
      };
    }),
  });

export const routes: Routes = {
  'GET /api/v1/gpt': (request, world) => {
    const [page, limit] = [Number(request.query.get('page')), Number(request.query.get('limit')) || 100];
    const newestFirst = exchangesOf(world, askerOf(request)).toReversed();
    return success({ page, chats: newestFirst.slice(page * limit, (page + 1) * limit).toReversed() });
  },
  'POST /api/v1/gpt/prompt': (request, world) => {
    const asker = askerOf(request);
    const prompt = textOf(request.body?.prompt);
    const response = answerTo(prompt);
    exchangesOf(world, asker).push({ prompt, response, time: new Date().toISOString(), userId: asker });
    if (request.body?.mode !== 'streaming') return success({ response });
    return new RawReply(200, speak(response), { 'content-type': 'text/plain; charset=utf-8' });
  },

  'GET /api/v3/chatbot/conversation': (request, world) => {
    const customerId = request.query.get('customerId') || `customer-${askerOf(request)}`;
    const [take, skip] = [Number(request.query.get('take')), Number(request.query.get('skip'))];
    const { conversationId, messages } = conversationOf(world, customerId);
    const end = messages.length - skip;
    return success({
      conversation: { conversationId, messages: messages.slice(Math.max(0, end - take), Math.max(0, end)) },
      customer: { customerId },
      chatbot: { chatbotId: Number(request.query.get('chatbotId')), chatbotName: 'Pako AI' },
    });
  },
};
