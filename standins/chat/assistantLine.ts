import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { now } from '../clock';
import { textOf } from '../http';
import type { World } from '../world';
import { conversationOf, customerOf, moodOf, rest, type AssistantMessage } from './assistant';
import { answerTo } from './assistantAnswers';
import type { Frame } from './line';

declare module '../world' {
  interface World {
    agentsAreSilent?: boolean;
  }
}

const PIECE = 9;
const PAUSE = 30;
const THINKING = 700;
const SLOW = 4000;

const AGENT = { accountId: 71, account: { name: 'Thảo My' } };

/**
 * The newer assistant's socket. `world.assistantMood` makes the next answer "slow" or "break" off in the middle, or
 * "refuse" the next login; `world.agentsAreSilent` lets people wait for an agent. `close(1000)` ends every connection
 * with a code, `cut()` and `mend()` take the line away, and `fade()` leaves the connections open and dead.
 */
export function makeAssistantLine(world: World, withAddresses: (text: string, domain: string) => string) {
  const server = new WebSocketServer({ noServer: true });
  const sockets = new Set<WebSocket>();
  const frames: (Frame & { from: string | null })[] = [];
  /** With whom a person talks. */
  const withAgent = new Set<string>();
  let isCut = false;
  const faded = new WeakSet<WebSocket>();

  server.on('connection', (socket: WebSocket, request: IncomingMessage) => {
    const host = request.headers.host ?? '';
    const address = (content: string) => withAddresses(content, host.slice(host.indexOf('.') + 1));
    const say = (frame: Frame) => {
      if (!faded.has(socket)) socket.send(JSON.stringify(frame));
    };
    let customer: string | null = null;
    /** One answer after the other: their pieces name no question. */
    let answers = Promise.resolve();
    sockets.add(socket);
    socket.on('close', () => sockets.delete(socket));

    const keep = (of: string, message: Omit<AssistantMessage, 'datetime' | 'conversationId'>) => {
      const { conversationId, messages } = conversationOf(world, of);
      messages.push({ ...message, conversationId, datetime: new Date(now()).toISOString() });
    };

    const sayAsAgent = async (of: string, content: string) => {
      if (world.agentsAreSilent) return;
      await rest(THINKING);
      keep(of, { messageType: 'text', content, ...AGENT });
      say({ command: 'agent_message', messageType: 'text', content, tempChatId: `a${now()}`, ...AGENT });
    };

    async function reply(of: string, question: string, hasPicture: boolean) {
      if (withAgent.has(of)) {
        if (!/cảm ơn|tạm biệt/i.test(question))
          return sayAsAgent(of, 'Dạ em kiểm tra rồi, thuê bao của mình vẫn bình thường ạ.');
        withAgent.delete(of);
        return sayAsAgent(of, 'Dạ không có chi, chúc bạn một ngày vui!');
      }
      const mood = moodOf(world);
      const answer = hasPicture
        ? {
            type: 'text',
            content:
              'Mình xem ảnh rồi nè. Nhìn giống **màn hình cài đặt mạng**: bạn bật *Dữ liệu di động* là lướt được liền!',
          }
        : answerTo(question);
      const [type, content] = [answer.type, address(answer.content)];
      await rest(mood === 'slow' ? SLOW : THINKING);
      for (let at = 0; at < content.length; at += PIECE) {
        if (mood === 'break' && at > content.length / 2) {
          keep(of, { messageType: type, content });
          return socket.terminate();
        }
        say({ command: 'bot_message_chunk', chunk: content.slice(at, at + PIECE), messageId: 'm1', type });
        await rest(mood === 'slow' ? 10 * PAUSE : PAUSE);
      }
      keep(of, { messageType: type, content });
      say({ command: 'bot_message_complete', type });
      if (!('agent' in answer) || !answer.agent) return undefined;
      withAgent.add(of);
      return sayAsAgent(of, 'Chào bạn, mình là Thảo My. Mình hỗ trợ gì cho bạn ạ?');
    }

    socket.on('message', (data: Buffer) => {
      if (faded.has(socket)) return undefined;
      const frame = JSON.parse(data.toString()) as Frame;
      frames.push({ ...frame, from: customer });
      if (frame.command === 'customer_login') {
        if (world.assistantMood === 'refuse' && moodOf(world)) return socket.close(4001, 'refused');
        const token = textOf(frame.token);
        customer = customerOf(world, token, textOf(frame.customerId), textOf(frame.deviceId));
        return customer ? say({ command: 'customer_login' }) : socket.close(4001, 'unknown');
      }
      if (frame.command !== 'customer_message' || !customer) return undefined;
      const [content, image] = [textOf(frame.content), textOf(frame.image)];
      keep(customer, { messageType: frame.messageType, content, image: image || null, customerId: customer });
      const of = customer;
      // A closed socket takes nothing more: what was left to say is in the conversation.
      answers = answers.then(() => reply(of, content, Boolean(image))).catch(() => {});
      return undefined;
    });
  });

  return {
    /** Every frame since the start, with whose conversation it went into, oldest first. */
    frames,
    accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
      if (isCut) return void socket.destroy();
      server.handleUpgrade(request, socket, head, (ws) => server.emit('connection', ws, request));
    },
    close: (code: number) => sockets.forEach((one) => one.close(code)),
    fade: () => sockets.forEach((one) => faded.add(one)),
    cut() {
      isCut = true;
      for (const one of sockets) one.terminate();
    },
    mend: () => void (isCut = false),
  };
}
