import { useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { newestFirst } from '@/shared/components/chat/daySections';
import { folded } from '@/shared/components/chat/MessageText';
import type { ChatMessage, Id } from '@/store/chat/records';
import { sameId } from '@/utils/sameId';
import type { ConversationParams } from '../params';

const PAUSE = 250;

const find = (chats: ChatMessage[], text: string) =>
  newestFirst(
    chats.filter(({ type, content, chatId }) => {
      return type === 'text' && chatId !== undefined && folded(content ?? '').includes(folded(text));
    }),
  ).map(({ chatId }) => chatId!);

interface Options {
  /** All held messages of the conversation, in stored order. */
  chats: ChatMessage[];
  isLoaded: boolean;
  params: ConversationParams;
  /** Takes back a param that has been used. */
  clear: (param: keyof ConversationParams) => void;
}

/** The same at each new message: whoever doesn't search draws nothing anew for it. */
const NOTHING: { foundChatIds: Id[]; of?: ChatMessage[] } = { foundChatIds: [] };

/** The search inside one conversation: what was found, newest first, and which of it is in view. */
export function useChatSearch({ chats, isLoaded, params, clear }: Options) {
  const { searchText, focusChatId } = params;
  const [searchMode, setSearchMode] = useState(false);
  const [text, setText] = useState('');
  const [result, setResult] = useState(NOTHING);
  const [focused, setFocused] = useState<Id>();
  const { foundChatIds } = result;

  useEffect(() => {
    if (!text.trim()) {
      setResult(NOTHING);
      return undefined;
    }
    const timer = setTimeout(() => setResult({ foundChatIds: find(chats, text), of: chats }), PAUSE);
    return () => clearTimeout(timer);
  }, [text, chats]);

  const takeText = useEffectEvent((given: string) => {
    setText(given);
    clear('searchText');
  });
  useEffect(() => {
    if (searchText) takeText(searchText);
  }, [searchText]);

  const focus = useEffectEvent(() => {
    const wanted = focusChatId ? foundChatIds.find((id) => sameId(id, focusChatId)) : undefined;
    if (wanted !== undefined) {
      setFocused(wanted);
      setSearchMode(true);
      clear('focusChatId');
      return;
    }
    // It may still be on its way: only a loaded conversation can say that it isn't there.
    if (focusChatId && isLoaded && result.of === chats) clear('focusChatId');
    setFocused(foundChatIds[0]);
  });
  useEffect(() => focus(), [result, isLoaded]);

  const at = foundChatIds.findIndex((id) => sameId(id, focused));
  return {
    searchMode,
    text,
    setText,
    focused,
    /** Place of the focused one, -1 without any. */
    at,
    count: foundChatIds.length,
    step: (by: 1 | -1) => setFocused(foundChatIds[at + by]),
    start: () => setSearchMode(true),
    leave: () => {
      setText('');
      setSearchMode(false);
    },
  };
}
export type ChatSearch = ReturnType<typeof useChatSearch>;
