import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { push } from '@/platform/push';
import { NotificationApi } from '@/services/api/NotificationApi';

const numberOf = (id: string | undefined) => (id ? Number(id) : undefined);

/** The home is built anew after every login; the notification that started the app is followed once. */
let followed = false;

/** Goes where the notification points whose tap started the app. */
export function useLaunchNotification() {
  useEffect(() => {
    let here = true;
    void push.launchPayload().then((payload) => {
      if (!here || !payload || followed) return;
      followed = true;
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
