import { useEffect } from 'react';
import { openPushedConversation } from '@/navigation/links/openPushedConversation';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { push } from '@/platform/push';
import { NotificationApi } from '@/services/api/NotificationApi';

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
      const { deepLink, threadId, groupId } = payload;
      if (deepLink) NavigatorUtil.gotoDeepLink(deepLink);
      else if (threadId === 'velkorGPT') NavigatorUtil.gotoDeepLink('velkor://?action=ChatGPTDetailScreen');
      else if (threadId || groupId) openPushedConversation(payload);
    });
    return () => {
      here = false;
    };
  }, []);
}
