import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { newestFirst } from '@/shared/components/chat/daySections';
import { useLogged } from '@/store/account/selectors';
import { useConfig } from '@/store/app/selectors';
import type { ChatMessage } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { thunkGetConverations } from '@/store/pakoAI/operations';
import type { PakoAIMessage } from '@/store/pakoAI/PakoAISlice';
import { CHATBOT, hearPako, mayTell, needLink, tellPako, type Outgoing } from '@/store/pakoAI/talk';
import type { FirstPage } from '../parts/AssistantFrame';

const PAGE = 20;
/** A line that is down for less than this is nobody's concern (ms). */
const SHORT = 2000;
const NONE: PakoAIMessage[] = [];

/** What the list draws: its rows are known by their time. */
export interface PakoRow extends ChatMessage {
  message: PakoAIMessage;
}

const rows = new WeakMap<PakoAIMessage, PakoRow>();
/** The same row for the same message, so that an unchanged one isn't drawn again. */
function rowOf(message: PakoAIMessage): PakoRow {
  const { datetime, bubbleId } = message;
  const row = rows.get(message) ?? { type: 'text', time: datetime, bubbleId, message };
  rows.set(message, row);
  return row;
}

/** The conversation with the newer assistant: its pages, its link, and what is said. */
export function usePakoTalk() {
  const dispatch = useAppDispatch();
  const url = String(useConfig().pakoAIGetConversationUrlV3);
  const pako = useAppSelector(({ pakoAI }) => pakoAI);
  const { conversation, token, customer, skip, doneLoadMessages, state, isLoggedIn } = pako;
  const isReady = mayTell(pako);
  // Without a token of their own a user would be taken for a visitor.
  const isKnown = !useLogged() || Boolean(token);
  const [first, setFirst] = useState<FirstPage>('loading');
  const messages = conversation?.messages ?? NONE;
  const chats = useMemo(() => newestFirst(messages.map(rowOf)) as PakoRow[], [messages]);

  useEffect(() => {
    const stop = hearPako();
    needLink();
    return stop;
  }, []);

  const load = async (from: number, again = false) => {
    const customerId = customer?.customerId;
    const older = { url, token, chatBotId: CHATBOT, take: PAGE, skip: from, customerId, again };
    const reply = await dispatch(thunkGetConverations(older)).unwrap();
    setFirst((now) => (now === 'loaded' || isSuccess(reply) ? 'loaded' : 'failed'));
  };
  const wasLoaded = useRef(false);
  const loadNewest = useEffectEvent(() => {
    const again = wasLoaded.current;
    wasLoaded.current = true;
    void load(0, again);
  });
  // Once more after a broken line: something may have been said meanwhile.
  useEffect(() => {
    if (isKnown && (isLoggedIn || !wasLoaded.current)) loadNewest();
  }, [isKnown, isLoggedIn]);

  const loading = useRef(false);
  const loadOlder = async () => {
    const isWhole = first === 'loaded' && (doneLoadMessages || skip === undefined);
    if (loading.current || first === 'loading' || isWhole || !isReady) return;
    loading.current = true;
    // The way back begins with the first page, if that hasn't come.
    await (first === 'loaded' ? load(skip! + PAGE) : load(0, true));
    loading.current = false;
  };

  const loadAgain = () => {
    if (!isKnown) return needLink();
    setFirst('loading');
    return void load(0, true);
  };

  const [isDown, setDown] = useState(false);
  useEffect(() => {
    if (isLoggedIn) {
      setDown(false);
      return undefined;
    }
    const timer = setTimeout(() => setDown(true), SHORT);
    return () => clearTimeout(timer);
  }, [isLoggedIn]);

  /** False when nothing could be sent. */
  const tell = useCallback((items: Outgoing[]) => {
    const isSent = tellPako(items);
    if (!isSent) setDown(true);
    return isSent;
  }, []);

  // Who isn't known to the service gets no page.
  const place = isDown && !isKnown ? 'failed' : first;
  return { chats, state, isReady, first: place, isDown, tell, loadOlder, loadAgain };
}
