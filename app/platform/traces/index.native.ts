import { requireOptionalNativeModule } from 'expo';
import type { ForgetTraces } from './types';

/** Ours: no library clears all that pages keep. */
const webData = requireOptionalNativeModule<{ clear(): Promise<void> }>('VelkorWebData');

/** Where the camera, the picker and what shrinks their pictures put them. */
const PICTURES = ['Camera', 'ImagePicker', 'ImageManipulator'];

async function dropPictures(kept: string[]) {
  const { Directory, Paths } = await import('expo-file-system');
  // An update moves an iPhone's folders: only the name stays.
  const isKept = (name: string) => kept.some((address) => address.endsWith(`/${name}`));
  for (const name of PICTURES) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) for (const one of folder.list()) if (!isKept(one.name)) one.delete();
  }
}

/** Friends' names and words stand in them. */
async function dropNotices() {
  const { dismissAllNotificationsAsync, setBadgeCountAsync } = await import('expo-notifications');
  await dismissAllNotificationsAsync();
  await setBadgeCountAsync(0);
}

export const forgetTraces: ForgetTraces = (kept) => {
  // What can't be cleared now goes at the next logout.
  webData?.clear().catch(() => {});
  dropPictures(kept).catch(() => {});
  dropNotices().catch(() => {});
};
