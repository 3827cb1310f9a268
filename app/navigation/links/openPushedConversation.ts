import type { PushPayload } from '@/platform/push/types';
import { appBridge } from '@/services/appBridge';
import { fromOutside } from '../moves';

const numberOf = (id: unknown) => (id ? Number(id) : undefined);

/** Opens the conversation that a push is about, at its message. */
export function openPushedConversation({ threadId, groupId, chatId }: PushPayload) {
  const params = { groupId: numberOf(groupId), threadId: numberOf(threadId), scrollToChatId: chatId };
  const { NavigatorUtil, store } = appBridge;
  fromOutside(() => {
    if (store?.getState().app.isDoveVersion) NavigatorUtil?.gotoDoveThreadDetailSrceen(params);
    else NavigatorUtil?.gotoThreadDetailSrceen(params);
  });
}
