import { useEffect, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { ChatActions } from '@/store/chat/actions';
import type { ChatMessage } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';

const PAUSE = 1000;

/** What was left unfinished for somebody. */
export const draftOf = (key: string) => store.getState().chat.drafts?.[key];

/** What is being written to somebody. It stays theirs when the screen shows another conversation, or is closed. */
export function useDraft(key: string, replyTo: ChatMessage | undefined) {
  const dispatch = useAppDispatch();
  const [text, setText] = useState(() => draftOf(key)?.text ?? '');
  const inView = useInView();

  const keep = useEffectEvent(() => {
    // Whoever has logged out takes what they were writing along. Where the session has ended by itself it is still there.
    if (!store.getState().account.userInfo.apiSecret && !draftOf(key)) return;
    if (text.trim() || replyTo) dispatch(ChatActions.keepDraft({ key, draft: { text, replyTo } }));
    else if (draftOf(key)) dispatch(ChatActions.keepDraft({ key, draft: null }));
  });
  useEffect(() => {
    // The same conversation may have been open above: what was sent there waits here no more.
    if (inView) setText(draftOf(key)?.text ?? '');
    else keep();
  }, [inView, key]);
  useEffect(() => () => keep(), []);
  // Phones end an app without a word. What has been sent is no draft any more.
  useEffect(() => {
    const timer = setTimeout(() => keep(), text ? PAUSE : 0);
    return () => clearTimeout(timer);
  }, [text, replyTo]);

  return [text, setText] as const;
}
