import { settings } from '@/constants/settings';
import { askBackEnd } from '../askBackEnd';
import type { InboxMessage } from './inbox';
import type { Analytics, EventProperties } from './types';

interface Call {
  call: string;
  name?: string;
  properties?: unknown;
}

/** What was reported, oldest first: `window.velkorAnalytics`, for developers and tests. It tells who the user is. */
const calls: Call[] = [];
const MOST = 500;
if (typeof window !== 'undefined' && !settings.secure) Object.assign(window, { velkorAnalytics: calls });

const note = (call: string, properties?: unknown, name?: string) => {
  if (settings.secure) return;
  calls.push({ call, name, properties });
  if (calls.length > MOST) calls.shift();
};

const messages = () => askBackEnd<InboxMessage[]>('inbox');

export const analytics: Analytics = {
  start: (channel, group) => note('start', { channel, group }),
  openInbox: () => note('openInbox'),
  record: (name, properties: EventProperties = {}) => note('event', properties, name),
  userLogin: (profile) => note('userLogin', profile),
  setProfile: (properties) => note('profile', properties),
  recordCharge: (details, items) => note('charge', { details, items }),
  setMultiValues: (key, values) => note('setMultiValues', { key, values }),
  addMultiValue: (key, value) => note('addMultiValue', { key, value }),
  removeMultiValue: (key, value) => note('removeMultiValue', { key, value }),
  createNotification: (payload) => note('createNotification', payload),
  inboxUnreadCount: async () => (await messages()).filter(({ isRead }) => !isRead).length,
  inboxMessages: messages,
  markInboxRead(ids) {
    note('markInboxRead', ids);
    void askBackEnd(`inbox/read/${ids.join(',')}`).catch(() => {});
  },
  inboxViewed: (id) => note('inboxViewed', id),
  inboxClicked: (id) => note('inboxClicked', id),
  setPushToken: () => note('setPushToken'),
};
