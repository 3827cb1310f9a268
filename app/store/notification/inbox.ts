import { useCallback, useEffect, useRef, useState } from 'react';
import { analytics } from '@/platform/analytics';
import type { InboxContent, InboxMessage } from '@/platform/analytics/inbox';
import { device } from '@/platform/device';
import { rowsOf } from '@/services/http/rowsOf';
import type { NotificationRecord } from './NotificationSlice';

const EMPTY: Required<InboxContent> = { media: {}, icon: {}, title: {}, message: {}, action: {} };

/** A message of the analytics service in the form of our own notifications. */
export function readInboxMessage(message: InboxMessage): NotificationRecord {
  const [{ media, icon, title, message: words, action } = EMPTY] = rowsOf<Required<InboxContent>>(
    message.msg?.content,
    undefined,
    EMPTY,
  );
  const [first, link = first] = action.links ?? [];
  const seconds = Number(message.date);
  return {
    notificationId: (device.os === 'ios' ? message._id : message.id) ?? '',
    imageLink: media.url,
    icon: icon.url,
    title: title.text,
    body: words.text,
    contentText: words.text,
    createdAt: seconds ? new Date(seconds * 1000).toISOString() : undefined,
    read: Boolean(message.isRead),
    isCleverTap: true,
    // Of two links the second is the one that leads on, on both platforms.
    metadata: link
      ? JSON.stringify({ buttons: [{ type: 'primary', text: link.text, deepLink: link.url?.ios?.text }] })
      : '',
  };
}

/** The analytics service's own inbox. Without it there is nothing in it. */
export function useInbox() {
  const [messages, setMessages] = useState<NotificationRecord[]>([]);
  const newest = useRef(0);

  const load = useCallback(async () => {
    const mine = ++newest.current;
    const found = await analytics.inboxMessages().catch(() => []);
    if (mine === newest.current) setMessages(found.map(readInboxMessage));
  }, []);
  useEffect(() => {
    const numbers = newest;
    return () => {
      numbers.current++;
    };
  }, []);

  const markRead = useCallback((ids: string[]) => {
    if (!ids.length) return;
    analytics.markInboxRead(ids);
    setMessages((known) =>
      known.map((one) => (ids.includes(String(one.notificationId)) ? { ...one, read: true } : one)),
    );
  }, []);

  return { messages, load, markRead };
}
