import { useEffect, useMemo, useRef } from 'react';
import { t } from '@/i18n/i18n';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { nameOf } from '@/shared/components/chat/Quote';
import { useSay } from '@/shared/components/text/useSaid';
import { useUserId } from '@/store/account/selectors';
import { kindOf, type Partner } from '@/store/chat/conversations';
import { messageWords } from '@/store/chat/messageWords';
import type { ChatMessage, Id } from '@/store/chat/records';
import { elapsed } from '@/utils/elapsed';
import { sameId } from '@/utils/sameId';

/** Messages are told together: so long after the last one, and at the latest so long after the first (ms). */
const PAUSE = 1000;
const LATEST = 5000;

/** Who can't see the screen hears what others write while it is open, and what of their own hasn't been sent. */
export function useHearing(chats: ChatMessage[], partners: Partner[], isLoaded: boolean) {
  const me = useUserId();
  const say = useSay();
  const others = useMemo(() => chats.filter(({ userId }) => !sameId(userId, me)), [chats, me]);
  const newest = others.at(-1);
  const newestId = newest?.chatId;
  /** The last one that is no news. What the conversation opens with never is. */
  const heard = useRef<Id>(undefined);
  const hasOpened = useRef(false);
  const since = useRef<number>(undefined);

  const tell = useEffectEvent(() => {
    const came = others.length - 1 - others.findIndex(({ chatId }) => sameId(chatId, heard.current));
    heard.current = newestId;
    since.current = undefined;
    const words = `${nameOf(partners, newest!)}: ${messageWords[kindOf(newest!)].heard(newest!)}`;
    say(came > 1 ? `${came} tin nhắn mới. ${words}` : words);
  });
  useEffect(() => {
    if (!hasOpened.current) {
      heard.current = newestId;
      hasOpened.current = isLoaded;
    }
    if (newestId === undefined || sameId(newestId, heard.current)) return undefined;
    since.current ??= elapsed();
    const timer = setTimeout(() => tell(), Math.min(PAUSE, since.current + LATEST - elapsed()));
    return () => clearTimeout(timer);
  }, [newestId, isLoaded]);

  const unsent = chats.filter(({ sendStatus }) => sendStatus === 'failed').length;
  const before = useRef(unsent);
  useEffect(() => {
    if (unsent > before.current) say(t('not_sent'));
    before.current = unsent;
  }, [unsent, say]);
}
