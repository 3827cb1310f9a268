import { until } from '../../../tests/until';
import type { ForgetTraces } from './types';

const mockFiles = new Set<string>();
const mockDismiss = jest.fn();
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  Directory: function Folder(_cache: string, folder: string) {
    const files = [...mockFiles].filter((one) => one.startsWith(folder));
    const list = () => files.map((one) => ({ name: one.split('/')[1], delete: () => mockFiles.delete(one) }));
    return { exists: files.length > 0, list };
  },
}));
jest.mock('expo-notifications', () => ({
  dismissAllNotificationsAsync: async () => void mockDismiss(),
  setBadgeCountAsync: async () => true,
}));

// The phones' half by its types would be read with a browser's libraries.
const { forgetTraces } = jest.requireActual<{ forgetTraces: ForgetTraces }>('./index.native');

test('pictures and notices go with their user, except for the photos that still wait to be sent', async () => {
  for (const one of ['Camera/card.jpg', 'ImagePicker/sent.jpg', 'ImagePicker/waits.jpg']) mockFiles.add(one);
  forgetTraces(['file:///before/an/update/ImagePicker/waits.jpg', 'Chào bạn']);
  await until(() => mockFiles.size === 1 && mockDismiss.mock.calls.length === 1);
  expect([...mockFiles]).toEqual(['ImagePicker/waits.jpg']);
});
