import { t } from '@/i18n/i18n';
import { openPushedConversation } from '@/navigation/links/openPushedConversation';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { fromOutside, rootRoutes } from '@/navigation/moves';
import { rootNavigation } from '@/navigation/rootNavigation';
import { analytics } from '@/platform/analytics';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';
import type { Presentation, PushPayload } from '@/platform/push/types';
import { NotificationApi } from '@/services/api/NotificationApi';
import { handleWSMessage } from '@/services/calls/receiveCall';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { thunkGetGroups, thunkGetThreads } from '@/store/chat/operations';
import { viewedConversation } from '@/store/chat/viewing';
import { askForMeetings } from '@/store/dove/askForMeetings';
import { NotificationActions } from '@/store/notification/NotificationSlice';
import { thunkGetNotifications } from '@/store/notification/operations';
import { store } from '@/store/store';
import { askSteadily } from '@/store/known/askSteadily';
import { sameId } from '@/utils/sameId';
import { callSignalOf } from './callSignal';
import { ringBehind } from './ringBehind';
import { VoipNotificationStarter } from './VoipNotificationStarter';
import { elapsed } from '@/utils/elapsed';
import { sameLogin } from '@/utils/sameLogin';

const CHANNEL = {
  id: 'velkor-channel-id',
  name: 'Thông báo từ Velkor',
  description: 'Thông báo KM, trò chuyện',
  vibration: [200, 500, 500],
};
const GPT = 'velkorGPT';
const SHOWN: Presentation = { alert: true, sound: true, badge: false };
const HIDDEN: Presentation = { alert: false, sound: false, badge: false };

const isAndroid = device.os === 'android';

/** Whether the user is reading the very conversation. A one-to-one conversation decides when both are named. */
function isOpen({ threadId, groupId }: PushPayload) {
  const viewed = viewedConversation();
  return threadId ? sameId(viewed?.threadId, threadId) : sameId(viewed?.groupId, groupId);
}

export function onForeground(payload: PushPayload): Presentation {
  askSteadily(thunkGetNotifications, { page: 0, limit: 10 });
  const call = callSignalOf(payload.data);
  if (call) {
    handleWSMessage(call);
    return HIDDEN;
  }
  // Its card stands on the Clan tab before the notice is opened.
  if (payload.deepLink?.includes('clanEventId')) askForMeetings();
  if (payload.threadId === GPT) return SHOWN;
  if ((payload.threadId || payload.groupId) && isOpen(payload)) return HIDDEN;

  const channel = payload.android_channel_id || payload['gcm.notification.android_channel_id'];
  if (isAndroid && !channel) {
    Object.assign(payload, {
      android_channel_id: CHANNEL.id,
      channelId: CHANNEL.id,
      'gcm.notification.android_channel_id': CHANNEL.id,
    });
    push.post(payload);
  }
  analytics.createNotification(payload);
  return SHOWN;
}

let opened = 0;
/** Whoever has moved on after this long (ms) isn't led away from there. */
const SOON = 5000;

/** An Android app that is swiped away during a call or a song may go on without screens: a tap draws them anew. */
const screens = () =>
  new Promise<void>((done) => {
    if (rootNavigation.isReady()) return done();
    const stop = rootNavigation.addListener('ready', () => {
      stop();
      done();
    });
  });

export async function onOpened(payload: PushPayload) {
  const mine = ++opened;
  void NotificationApi.statusNotifcation(payload);
  await screens();
  if (payload.deepLink) NavigatorUtil.gotoDeepLink(payload.deepLink);
  const { threadId, groupId } = payload;
  if (!threadId && !groupId) return;
  if (threadId !== GPT) {
    const isHere = sameLogin();
    const top = () => rootRoutes().at(-1)?.key;
    const [from, since] = [top(), elapsed()];
    await (threadId ? store.dispatch(thunkGetThreads()) : store.dispatch(thunkGetGroups()));
    // Of two notices the one tapped last counts.
    const isWanted = mine === opened && (elapsed() - since < SOON || top() === from);
    if (isHere() && isWanted) openPushedConversation(payload);
  } else
    fromOutside(() => {
      if (store.getState().app.isDoveVersion) NavigatorUtil.gotoDoveChatGPTDetailScreen();
      else NavigatorUtil.gotoChatGPTDetailScreen();
    });
}

export function onBackground(payload: PushPayload) {
  push.bringToFront();
  // The analytics service's own pushes have no text that the phone would show.
  analytics.createNotification(payload);
  const call = isAndroid && callSignalOf(payload.data);
  return call ? ringBehind(call) : undefined;
}

async function askPermission() {
  const state = await permissions.request('notifications');
  if (['granted', 'limited', 'unavailable'].includes(state)) return;
  showDoveConfirmDialog({
    title: t('Notification blocked'),
    message: t('Allow Velkor✨ to show notification'),
    options: [{ title: t('Open setting'), onPress: () => permissions.openSettings() }],
  });
}

let started = false;

export const NotificationStarter = {
  /** Once for each start of the app: what it installs lives as long. */
  start_notification() {
    if (started) return;
    started = true;
    const onToken = (token: string) => {
      store.dispatch(NotificationActions.setDeviceToken(token));
      analytics.setPushToken(token);
    };
    push.start(CHANNEL, {
      onToken,
      onForeground,
      onOpened: (payload) => void onOpened(payload),
      onBackground,
    });
    if (isAndroid) void askPermission();
    else VoipNotificationStarter.start_VoIP_notification();
  },
};
