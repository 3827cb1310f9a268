import { isPending, isPreview, kindOf } from '@/store/chat/conversations';
import type { ChatMessage } from '@/store/chat/records';
import { messageLooks } from './MessageContent';

/** What can be done with a message: that goes by its kind, and by whether the server has it. */
export function actsOf(chat: ChatMessage) {
  const kind = kindOf(chat);
  const waits = isPending(chat);
  const hasArrived = !waits && kind !== 'call';
  return {
    /** A press asks its writer what becomes of it: it has failed, or is a photo or film that has yet to leave. */
    decide: chat.sendStatus === 'failed' || (waits && !chat.tries && (kind === 'photo' || kind === 'video')),
    hold: hasArrived || kind === 'text',
    answer: hasArrived && !isPreview(chat.chatId),
    share: hasArrived && Boolean(messageLooks[kind].isFile),
  };
}
