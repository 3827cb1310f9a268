import * as Notifications from 'expo-notifications';
import { Linking } from 'react-native';
import { backgroundPush } from '../backgroundPush';
import { device } from '../device';
import { permissions } from '../permissions';
import { isAbout } from './isAbout';
import type { Push, PushHandlers, PushPayload } from './types';

type Request = Notifications.NotificationRequest;

const isAndroid = device.os === 'android';

/** Each phone keeps what a push carried in a place of its own; our own notifications hold it in their content. */
function payloadOf({ content, trigger }: Request): PushPayload {
  const pushed = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : null;
  const fields = pushed && ('payload' in pushed ? pushed.payload : pushed.remoteMessage?.data);
  const { title, body } = content;
  return { ...(title && { title }), ...(body && { body }), ...(fields ?? content.data) };
}

let launch: Notifications.NotificationResponse | null | undefined;

/**
 * The tap that started the app. Looked for when a screen first asks, since a push may have started the app's code before
 * the tap, and once: taps that come later must not pass for it, nor this one return after the code has been loaded anew.
 */
function takeLaunch() {
  if (launch === undefined) {
    launch = Notifications.getLastNotificationResponse();
    if (launch) Notifications.clearLastNotificationResponse();
  }
  return launch?.notification;
}

const HIDDEN = {
  shouldShowBanner: false,
  shouldShowList: false,
  shouldPlaySound: false,
  shouldSetBadge: false,
};
const posted = new WeakSet<PushPayload>();

const quietly = (work: Promise<unknown>) => void work.catch((error) => console.warn('[push]', error));

async function register(onToken: PushHandlers['onToken']) {
  // Without a question an iPhone would only take silent pushes.
  if (!isAndroid) await permissions.request('notifications');
  Notifications.addPushTokenListener(({ data }) => onToken(String(data)));
  onToken(String((await Notifications.getDevicePushTokenAsync()).data));
}

const show = (payload: PushPayload) => {
  const { title, body = payload.message, channelId } = payload;
  // A signal for the app alone.
  if (!title && !body) return;
  quietly(
    Notifications.scheduleNotificationAsync({
      content: { title: title ? String(title) : null, body: body ? String(body) : null, data: payload },
      trigger: { channelId: String(channelId) },
    }),
  );
};

export const push: Push = {
  async launchPayload() {
    const started = takeLaunch();
    return started ? payloadOf(started.request) : null;
  },

  start(channel, given) {
    const started = takeLaunch();
    backgroundPush.whenRunning(given.onBackground, given.onForeground);
    const { id, name, description, vibration: vibrationPattern } = channel;
    if (isAndroid) {
      quietly(
        Notifications.setNotificationChannelAsync(id, {
          name,
          description,
          importance: Notifications.AndroidImportance.MAX,
          enableLights: true,
          enableVibrate: true,
          vibrationPattern,
          showBadge: true,
        }),
      );
    }
    quietly(register(given.onToken));

    Notifications.setNotificationHandler({
      async handleNotification({ request }) {
        const { trigger } = request;
        const isPush = trigger && 'type' in trigger && trigger.type === 'push';
        if (!isPush)
          return { ...HIDDEN, shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true };
        const payload = payloadOf(request);
        const { alert, sound, badge } = given.onForeground(payload);
        // Posted again as our own, it must not show twice.
        if (posted.has(payload)) return HIDDEN;
        return {
          shouldShowBanner: alert,
          shouldShowList: alert,
          shouldPlaySound: sound,
          shouldSetBadge: badge,
        };
      },
    });
    Notifications.addNotificationResponseReceivedListener(({ notification }) => {
      const { date, request } = notification;
      // The next push about the same thing may bear the same name.
      const isLaunch = date === started?.date && request.identifier === started.request.identifier;
      if (!isLaunch) given.onOpened(payloadOf(request));
    });
  },

  post(payload) {
    posted.add(payload);
    show(payload);
  },
  notify: show,

  takeBack(conversation) {
    const withdraw = async () => {
      for (const { request } of await Notifications.getPresentedNotificationsAsync())
        if (isAbout(payloadOf(request), conversation))
          await Notifications.dismissNotificationAsync(request.identifier);
    };
    quietly(withdraw());
  },

  setBadge(count) {
    if (!isAndroid) quietly(Notifications.setBadgeCountAsync(count));
  },

  // The app's own link without an action leads nowhere but to the app.
  bringToFront: () => {
    if (isAndroid) quietly(Linking.openURL('velkor://'));
  },
};
