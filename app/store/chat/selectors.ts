import { useAppSelector } from '@/store/hooks';

const unread = (conversations: { isUnread?: boolean }[] | undefined) =>
  (conversations ?? []).filter(({ isUnread }) => isUnread).length;

/** How many conversations, with one friend or with many, hold something new. */
export const useUnreadThreadsCount = () =>
  useAppSelector(({ chat }) => unread(chat.threads) + unread(chat.groups));
