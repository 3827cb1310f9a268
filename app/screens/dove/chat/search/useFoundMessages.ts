import { useEffect, useState } from 'react';
import { ChatApi } from '@/services/api/ChatApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { readMessage } from '@/store/chat/conversations';
import { useAppSelector } from '@/store/hooks';
import type { FoundMessage } from './findFriends';

const PAUSE = 750;
const NONE: FoundMessage[] = [];

export interface MessageSearch {
  messages: FoundMessage[];
  state: 'still' | 'asking' | 'failed';
  again: () => void;
}

/** Messages with the typed words, from friends and groups. Only the newest words are answered. */
export function useFoundMessages(text: string): MessageSearch {
  const friends = useAppSelector(({ chat }) => chat.friends);
  const [found, setFound] = useState<Omit<MessageSearch, 'again'>>({ messages: NONE, state: 'still' });
  const [turn, setTurn] = useState(0);

  useEffect(() => {
    if (!text.trim()) {
      setFound({ messages: NONE, state: 'still' });
      return undefined;
    }
    let isNewest = true;
    const search = async () => {
      const replies = await Promise.all([ChatApi.searchChats(text), ChatApi.searchChatsInGroups(text)]);
      if (!isNewest) return;
      const counted = replies.filter((reply) => isSuccess(reply) && Array.isArray(reply.chats));
      const read = (one: FoundMessage) => ({ ...readMessage(one), thread: one?.thread, group: one?.group });
      const messages = counted.flatMap(({ chats }) => rowsOf<FoundMessage>(chats!.map(read), 'chatId'));
      // "None" holds only when both have answered.
      const isKnown = messages.length > 0 || counted.length === replies.length;
      setFound({ messages, state: isKnown ? 'still' : 'failed' });
    };
    setFound(({ messages }) => ({ messages, state: 'asking' }));
    const timer = setTimeout(() => void search(), PAUSE);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [text, friends, turn]);

  return { ...found, again: () => setTurn((one) => one + 1) };
}
