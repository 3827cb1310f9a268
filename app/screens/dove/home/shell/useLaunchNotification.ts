import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { push } from '@/platform/push';
import { NotificationApi } from '@/services/api/NotificationApi';

const numberOf = (id: string | undefined) => (id ? Number(id) : undefined);

/** Goes where the notification points whose tap started the app. */
export function useLaunchNotification() {
  useEffect(() => {
    let here = true;
    void push.launchPayload().then((payload) => {
      if (!here || !payload) return;
      void NotificationApi.statusNotifcation(payload);
      const { deepLink, threadId, groupId, chatId } = payload;
      if (deepLink) NavigatorUtil.gotoDeepLink(deepLink);
      else if (threadId === 'velkorGPT') NavigatorUtil.gotoDeepLink('velkor://?action=ChatGPTDetailScreen');
      else if (threadId || groupId) {
        NavigatorUtil.gotoDoveThreadDetailSrceen({
          groupId: numberOf(groupId),
          threadId: numberOf(threadId),
          scrollToChatId: chatId,
        });
      }
    });
    return () => {
      here = false;
    };
  }, []);
}
