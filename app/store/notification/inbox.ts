import { useCallback, useEffect, useRef, useState } from 'react';
import { analytics } from '@/platform/analytics';
import type { InboxMessage } from '@/platform/analytics/inbox';
import { device } from '@/platform/device';
import type { NotificationRecord } from './NotificationSlice';

/** A message of the analytics service in the form of our own notifications. */
export function readInboxMessage(message: InboxMessage): NotificationRecord {
  const content = message.msg?.content?.[0];
  const text = content?.message?.text;
  const links = content?.action?.links;
  const seconds = Number(message.date);
  return {
    notificationId: (device.os === 'ios' ? message._id : message.id) ?? '',
    imageLink: content?.media?.url,
    icon: content?.icon?.url,
    title: content?.title?.text,
    body: text,
    contentText: text,
    createdAt: seconds ? new Date(seconds * 1000).toISOString() : undefined,
    read: Boolean(message.isRead),
    isCleverTap: true,
    // The second link is the one that leads on, on both platforms.
    metadata: links?.length
      ? JSON.stringify({
          buttons: [{ type: 'primary', text: links[1]?.text, deepLink: links[1]?.url?.ios?.text }],
        })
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
