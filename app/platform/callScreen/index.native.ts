import RNCallKeep from 'react-native-callkeep';
import { settings } from '@/constants/settings';
import type { CallScreen } from './types';

/** What the phone is told of the app's calls. Whoever rings passes the same. */
export const callKeepingOptions = {
  ios: { appName: 'Velkor' },
  android: {
    alertTitle: 'Velkor xin cấp quyền',
    alertDescription: 'Velkor cần cấp quyền này để thực hiện cuộc gọi miễn phí. Đồng ý nhé!',
    cancelButton: 'Để sau',
    okButton: 'OK',
    additionalPermissions: ['android.permission.RECORD_AUDIO', 'android.permission.CAMERA'],
    foregroundService: {
      channelId: `${settings.chatHost.replace(/:\d+$/, '')}.call`,
      channelName: 'Foreground service for Velkor call',
      notificationTitle: 'Velkor is running on background',
      notificationIcon: '',
    },
  },
};

export const callScreen: CallScreen = {
  isAllowed: async () => Boolean(await RNCallKeep.checkPhoneAccountEnabled()),
  allow: async () => Boolean(await RNCallKeep.setup(callKeepingOptions)),
};
