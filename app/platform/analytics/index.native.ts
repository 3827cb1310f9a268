// The package is a plain CommonJS module.
// oxlint-disable-next-line import/default
import CleverTap from 'clevertap-react-native';
import { device } from '../device';
import type { Analytics } from './types';

const HIGH = 5;
const VERBOSE = 3;

export const analytics: Analytics = {
  start(channel, group) {
    CleverTap.setDebugLevel(VERBOSE);
    CleverTap.enableDeviceNetworkInfoReporting(true);
    if (device.os === 'android') {
      CleverTap.createNotificationChannel(channel.id, channel.name, channel.description, HIGH, true);
      CleverTap.createNotificationChannelGroup(group.id, group.name);
    } else CleverTap.registerForPush();
  },
  openInbox: () => CleverTap.initializeInbox(),
  record: (name, properties = {}) => CleverTap.recordEvent(name, properties),
  userLogin: (profile) => CleverTap.onUserLogin(profile),
  setProfile: (properties) => CleverTap.profileSet(properties),
  recordCharge: (details, items) => CleverTap.recordChargedEvent(details, items),
  setMultiValues: (key, values) => CleverTap.profileSetMultiValuesForKey(values, key),
  addMultiValue: (key, value) => CleverTap.profileAddMultiValueForKey(value, key),
  removeMultiValue: (key, value) => CleverTap.profileRemoveMultiValueForKey(value, key),
  createNotification: (payload) => CleverTap.createNotification(payload),
  inboxUnreadCount: () =>
    new Promise((done, fail) =>
      CleverTap.getInboxMessageUnreadCount((error: object, count: object) =>
        error ? fail(new Error(JSON.stringify(error))) : done(Number(count) || 0),
      ),
    ),
  inboxMessages: () =>
    new Promise((done, fail) =>
      CleverTap.getAllInboxMessages((error: object, messages: object) =>
        error ? fail(new Error(JSON.stringify(error))) : done(Array.isArray(messages) ? messages : []),
      ),
    ),
  markInboxRead: (ids) =>
    ids.length === 1
      ? CleverTap.markReadInboxMessageForId(ids[0])
      : CleverTap.markReadInboxMessagesForIDs(ids),
  inboxViewed: (id) => CleverTap.pushInboxNotificationViewedEventForId(id),
  inboxClicked: (id) => CleverTap.pushInboxNotificationClickedEventForId(id),
  // An iPhone's token goes the same way, whatever the library calls it.
  setPushToken: (token) => CleverTap.setFCMPushToken(token),
};
