import { requireOptionalNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import RNCallKeep, { CONSTANTS } from 'react-native-callkeep';
import InCallManager from 'react-native-incall-manager';
import { RTCAudioSession } from 'react-native-webrtc';
import { device } from '../device';
import type { CallScreen, ShownCall } from './types';

/** What the phone is told of the app's calls. Whoever rings passes the same. */
export const callKeepingOptions = {
  ios: { appName: 'Velkor' },
  android: {
    alertTitle: 'Velkor xin cấp quyền',
    alertDescription: 'Velkor cần cấp quyền này để thực hiện cuộc gọi miễn phí. Đồng ý nhé!',
    cancelButton: 'Để sau',
    okButton: 'OK',
    additionalPermissions: ['android.permission.RECORD_AUDIO', 'android.permission.CAMERA'],
  },
};

/** Ours: it keeps the app above the phone's lock, and its timer runs while the app is behind others (Android). */
interface Native {
  unlock(): void;
  lock(): void;
  wait(ms: number): Promise<void>;
}
const native = requireOptionalNativeModule<Native>('RNUnlockDevice');

const isAndroid = device.os === 'android';

/** Some phones only bring an app forward when they are asked again. */
const TO_FRONT = 10;

/** Under this name `tools/callKeeping.ts` puts the ringtone among an Android app's sounds. */
const RINGTONE = 'incallmanager_ringtone.mp3';
const CHANNEL = 'velkor-call-channel-id';

/** By then (ms) the phone's settings have opened, or this phone has no such screen. */
const OPENS = 3000;

/** When the user has come back from the phone's settings. */
const nextReturn = () =>
  new Promise<void>((done) => {
    let hasLeft = false;
    const end = () => {
      listener.remove();
      done();
    };
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active' && hasLeft) end();
      hasLeft ||= state !== 'active';
    });
    setTimeout(() => hasLeft || end(), OPENS);
  });

async function ringWithNotice({ name, hasVideo }: ShownCall) {
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'Cuộc gọi đến',
    importance: Notifications.AndroidImportance.MAX,
    sound: RINGTONE,
    vibrationPattern: [0, 1000, 1000, 1000, 1000, 1000],
    lockscreenVisibility: Notifications.AndroidNotificationVisibility.PUBLIC,
    audioAttributes: {
      usage: Notifications.AndroidAudioUsage.NOTIFICATION_RINGTONE,
      contentType: Notifications.AndroidAudioContentType.SONIFICATION,
      flags: { enforceAudibility: false, requestHardwareAudioVideoSynchronization: false },
    },
  });
  return Notifications.scheduleNotificationAsync({
    content: {
      title: name,
      body: `${hasVideo ? 'Gọi video' : 'Gọi điện'} qua Velkor. Chạm để trả lời.`,
      priority: Notifications.AndroidNotificationPriority.MAX,
    },
    trigger: { channelId: CHANNEL },
  });
}

interface EarlyEvent {
  name: string;
  data: { callUUID: string };
}

/** An iPhone gives a call its sound when the user answers, and takes it back: whoever plays and records waits for that. */
const takeSound = () => RTCAudioSession.audioSessionDidActivate();
const returnSound = () => RTCAudioSession.audioSessionDidDeactivate();

const isAllowed = async () => Boolean(await RNCallKeep.checkPhoneAccountEnabled());

/** Calls begin in the app: one from the phone's own keypad or list would dial for ever. */
const refuse = ({ callUUID }: { callUUID?: string }) => {
  if (isAndroid && callUUID) RNCallKeep.endCall(callUUID);
};

export const callScreen: CallScreen = {
  isAllowed,
  async allow() {
    // It has opened the settings when it says yes.
    if (await RNCallKeep.setup(callKeepingOptions)) await nextReturn();
    return isAllowed();
  },

  listen({ onAnswer, onEnd, onMute }) {
    const listeners = [
      // First: it brings what happened before anybody listened.
      RNCallKeep.addEventListener('didLoadWithEvents', (events) => {
        for (const { name, data } of events as EarlyEvent[]) {
          if (name === 'RNCallKeepPerformAnswerCallAction') onAnswer(data.callUUID);
          if (name === 'RNCallKeepPerformEndCallAction') onEnd(data.callUUID);
          if (name === 'RNCallKeepDidReceiveStartCallAction') refuse(data);
          if (name === 'RNCallKeepDidActivateAudioSession') takeSound();
          if (name === 'RNCallKeepDidDeactivateAudioSession') returnSound();
        }
        RNCallKeep.clearInitialEvents();
      }),
      RNCallKeep.addEventListener('answerCall', ({ callUUID }) => onAnswer(callUUID)),
      RNCallKeep.addEventListener('endCall', ({ callUUID }) => onEnd(callUUID)),
      RNCallKeep.addEventListener('didReceiveStartCallAction', refuse),
      RNCallKeep.addEventListener('didActivateAudioSession', takeSound),
      RNCallKeep.addEventListener('didDeactivateAudioSession', returnSound),
      RNCallKeep.addEventListener('didPerformSetMutedCallAction', ({ callUUID, muted }) =>
        onMute(callUUID, muted),
      ),
    ];
    if (isAndroid) {
      // Asks nothing: the user is asked when the first call comes.
      RNCallKeep.registerPhoneAccount(callKeepingOptions);
      RNCallKeep.registerAndroidEvents();
      RNCallKeep.setAvailable(true);
    } else void RNCallKeep.setup(callKeepingOptions).catch((error) => console.warn('[call]', error));
    return () => listeners.forEach((one) => one.remove());
  },

  show: ({ uuid, phone, name, type, hasVideo }) =>
    RNCallKeep.displayIncomingCall(uuid, phone, name, type as 'generic', hasVideo),

  announce(call) {
    const notice = ringWithNotice(call);
    notice.catch((error) => console.warn('[call]', error));
    return () => void notice.then(Notifications.dismissNotificationAsync).catch(() => {});
  },

  handOver(uuid) {
    if (isAndroid) {
      native?.unlock();
      for (let i = 0; i < TO_FRONT; i++) RNCallKeep.backToForeground();
    }
    RNCallKeep.answerIncomingCall(uuid);
    RNCallKeep.setCurrentCallActive(uuid);
  },

  speaker(uuid, on) {
    if (isAndroid) RNCallKeep.setAudioRoute(uuid, on ? 'Speaker' : 'Phone').catch(() => {});
  },
  mute(uuid, muted) {
    if (isAndroid) InCallManager.setMicrophoneMute(muted);
    else RNCallKeep.setMutedCall(uuid, muted);
  },

  end: (uuid) => RNCallKeep.endCall(uuid),
  miss: (uuid) => RNCallKeep.reportEndCallWithUUID(uuid, CONSTANTS.END_CALL_REASONS.MISSED),
  endAll() {
    native?.lock();
    RNCallKeep.endAllCalls();
  },

  after(ms, run) {
    let isWanted = true;
    const later = () => {
      if (isWanted) run();
    };
    // JavaScript's own timers rest while an Android app is behind others.
    if (native) void native.wait(ms).then(later, later);
    else setTimeout(later, ms);
    return () => {
      isWanted = false;
    };
  },
};
