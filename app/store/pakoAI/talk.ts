import { GlobalSettings } from '@/constants/GlobalSettings';
import { appEvents } from '@/services/appEvents';
import { parsed } from '@/utils/parsed';
import { store } from '../store';
import { answer } from './answer';
import { isWithAgent } from './pages';
import { PakoAIActions, type PakoAIMessage, type PakoAIState } from './PakoAISlice';
import { PakoAISocketRef } from './PakoAISocketRef';

/** The bot that the chat talks to, whatever the configuration names for the link. */
export const CHATBOT = 15;

export interface Outgoing {
  message?: string;
  messageType?: 'text' | 'image';
  /** Address of a picture that has been uploaded. */
  image?: string | null;
}

const OPEN = 1;
const state = () => store.getState().pakoAI;

/** Pako answers one question at a time, people take what they are told. */
export const mayTell = ({ state: now, conversation }: PakoAIState) =>
  now === 'idle' || (now === 'sent' && isWithAgent(conversation?.messages));

/** Only a socket that has logged in may be written to: it speaks for whom it has logged in. */
const isLinked = () => state().isLoggedIn && PakoAISocketRef.current?.readyState === OPEN;

/** Makes the link ready, unless it is. */
export function needLink() {
  if (!isLinked()) appEvents.emit('PAKO_AI_LINK', null);
}

/** False when there is no link: nothing has been sent or written down, and the link is asked for once more. */
export function tellPako(items: Outgoing[]): boolean {
  if (!isLinked()) {
    needLink();
    return false;
  }
  const myUserId = GlobalSettings.UserId ?? GlobalSettings.deviceId ?? '';
  const words = items.map(({ message = '', messageType = 'text', image = null }) => ({
    content: message,
    messageType,
    image,
  }));
  store.dispatch(
    PakoAIActions.appendChatGPTChat(
      words.map(({ image, ...one }) => ({ ...one, image: image ?? undefined, myUserId })),
    ),
  );
  for (const { content, messageType, image } of words) {
    const frame = { content, messageType, chatbotId: CHATBOT, command: 'customer_message', image };
    PakoAISocketRef.current?.send(JSON.stringify(frame));
  }
  return true;
}

/** What the service says; whatever else it names changes nothing. */
interface PakoAISocketFrame extends Pick<
  PakoAIMessage,
  'messageType' | 'account' | 'accountId' | 'tempChatId'
> {
  command?: string;
  /** Of the answer: "text" or "component". */
  type?: unknown;
  /** Its next piece. */
  chunk?: unknown;
  /** Of a message by one of the people who help. */
  content?: unknown;
}

/** Sends words that never arrived once more; they stay where they are when there is no link. */
export function tellAgain({ content, messageType, image, bubbleId }: PakoAIMessage) {
  const type = messageType === 'image' ? 'image' : 'text';
  if (mayTell(state()) && tellPako([{ message: content, messageType: type, image }]))
    store.dispatch(PakoAIActions.dropOwn(bubbleId));
}

const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** What has been said so far becomes a message; the turn is over. */
function keepAnswer(isCut = false) {
  const said = answer.take();
  if (said.content) store.dispatch(PakoAIActions.appendChatGPTChat({ ...said, ...(isCut && { isCut }) }));
  else store.dispatch(PakoAIActions.setChatGPTState('idle'));
}

function receive({ data }: { data?: unknown }) {
  const frame = parsed(String(data)) as PakoAISocketFrame | string;
  if (typeof frame === 'string') return;
  if (frame.type) answer.setKind(textOf(frame.type));
  if (frame.command === 'bot_message_chunk') {
    // An answer that is made of blocks shows when it is whole.
    if (frame.type !== 'component' && state().state !== 'streaming')
      store.dispatch(PakoAIActions.setChatGPTState('streaming'));
    answer.add(textOf(frame.chunk));
  } else if (frame.command === 'bot_message_complete') {
    keepAnswer();
  } else if (frame.command === 'agent_message') {
    // Who takes over in the middle of an answer doesn't wipe it away.
    if (answer.isGrowing()) keepAnswer();
    const { messageType, account, accountId, tempChatId } = frame;
    store.dispatch(
      PakoAIActions.appendChatGPTChat({
        content: textOf(frame.content),
        messageType,
        account,
        accountId,
        tempChatId,
      }),
    );
  }
}

let viewers = 0;
let heard: WebSocket | null = null;
let before = 'idle';
let unsubscribe: (() => void) | undefined;

/** Listens to the socket that is logged in, and to no other. */
function follow() {
  const { isLoggedIn, state: now } = state();
  const isEnded = before !== 'idle' && now === 'idle';
  before = now;
  // Ended from outside, such as by a logout: what was being said is nobody's.
  if (isEnded && answer.isGrowing()) answer.take();
  const socket = isLoggedIn && (viewers > 0 || now !== 'idle') ? PakoAISocketRef.current : null;
  if (socket !== heard) {
    const wasCut = Boolean(heard) && now !== 'idle';
    heard?.removeEventListener('message', receive as never);
    heard = socket;
    heard?.addEventListener('message', receive as never);
    if (wasCut) keepAnswer(true);
  }
  if (!viewers && !heard) {
    unsubscribe?.();
    unsubscribe = undefined;
  }
}

/** Takes what the assistant says while its screen is there, and until a running answer has ended. Gives the way to stop. */
export function hearPako() {
  viewers++;
  unsubscribe ??= store.subscribe(follow);
  follow();
  return () => {
    viewers--;
    follow();
  };
}
