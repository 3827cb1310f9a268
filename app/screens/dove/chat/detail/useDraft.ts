import { useEffect, useEffectEvent, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { ChatActions } from '@/store/chat/actions';
import type { ChatMessage } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';

/** What is being written to somebody. It stays theirs when the screen shows another conversation, or is closed. */
export function useDraft(key: string) {
  const dispatch = useAppDispatch();
  const [draft] = useState(() => store.getState().chat.drafts?.[key]);
  const [text, setText] = useState(draft?.text ?? '');
  const [replyTo, setReplyTo] = useState<ChatMessage | undefined>(draft?.replyTo);
  const inView = useInView();

  const keep = useEffectEvent(() => {
    // Whoever has logged out takes what they were writing along.
    if (!store.getState().account.userInfo.apiSecret) return;
    const held = store.getState().chat.drafts?.[key];
    if (text.trim() || replyTo) dispatch(ChatActions.keepDraft({ key, draft: { text, replyTo } }));
    else if (held) dispatch(ChatActions.keepDraft({ key, draft: null }));
  });
  useEffect(() => {
    if (!inView) keep();
  }, [inView]);
  useEffect(() => () => keep(), []);

  return { text, setText, replyTo, setReplyTo };
}
