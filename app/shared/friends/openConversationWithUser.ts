import { appBridge } from '@/services/appBridge';
import { threadWith } from '@/store/chat/conversations';
import { createTempThread } from '@/store/chat/operations';
import type { ChatProfile } from '@/store/chat/records';
import { sameId } from '@/utils/sameId';

/** Opens the conversation with somebody, a friend or not. With nobody's conversation yet, one begins. */
export function openConversationWithUser(profile: ChatProfile) {
  const { store, NavigatorUtil } = appBridge;
  if (!store) return;
  const { chat, account } = store.getState();
  const me = account.userInfo.userId;
  const held = threadWith(chat.threads, me, profile.id);
  // Until the conversations have been loaded, one with a friend may exist all the same: the screen looks for it.
  if (!held && chat.friends.some(({ basicProfile }) => sameId(basicProfile?.id, profile.id))) {
    NavigatorUtil?.gotoDoveThreadDetailSrceen({ partnerId: profile.id });
    return;
  }
  const { threadId } = held ?? store.dispatch(createTempThread({ ...profile, userId1: me ?? '' })).payload;
  NavigatorUtil?.gotoDoveThreadDetailSrceen({ threadId });
}
