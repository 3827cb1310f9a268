import type { OtherTabs } from './types';

const channel = typeof BroadcastChannel === 'undefined' ? undefined : new BroadcastChannel('velkor-session');

export const otherTabs: OtherTabs = {
  tellLeft: (userId) => channel?.postMessage(userId),
  onLeft: (listener) =>
    channel?.addEventListener('message', ({ data }: MessageEvent<string>) => listener(data)),
  beginAnew: () => location.reload(),
};
