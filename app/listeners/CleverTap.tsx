import { useEffect } from 'react';
import { analytics } from '@/platform/analytics';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { useUserId } from '@/store/account/selectors';
import { store } from '@/store/store';
import { reported } from '@/utils/recordCTEvent';
import { cleverTapUserProfile } from './cleverTapUserProfile';

const FAILED = 'OnMessageCT_Error';
const CHANNEL = {
  id: 'clevertap.vn.velkor.android',
  name: 'CleverTap for Velkor',
  description: 'Kênh thông báo của CleverTap cho Velkor',
};
const GROUP = { id: 'group.clevertap.vn.velkor.android', name: 'CleverTap group for Velkor' };

/** Tells the analytics service who uses the app: at every start, and when somebody logs in. */
export default function CleverTap() {
  const userId = useUserId();

  useEffect(() => reported(() => analytics.start(CHANNEL, GROUP), FAILED), []);

  useEffect(() => {
    reported(() => analytics.openInbox(), FAILED);
    if (!userId) return;
    const before = store.getState();
    let current = true;
    void SubscriberApi.listOrder().then((reply) => {
      // The orders of one user don't belong into the profile of the next.
      if (!current) return;
      const orders = isSuccess(reply) && Array.isArray(reply.data) ? reply.data : [];
      reported(() => analytics.userLogin(cleverTapUserProfile(before, orders)), FAILED);
    });
    return () => {
      current = false;
    };
  }, [userId]);

  return null;
}
