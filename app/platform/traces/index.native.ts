import { requireOptionalNativeModule } from 'expo';
import type { ForgetTraces } from './types';

/** Ours: no library clears all that pages keep. */
const webData = requireOptionalNativeModule<{ clear(): Promise<void> }>('VelkorWebData');

/** Where the camera, the picker and what shrinks their pictures put them. */
const PICTURES = ['Camera', 'ImagePicker', 'ImageManipulator'];

async function dropPictures() {
  const { Directory, Paths } = await import('expo-file-system');
  for (const name of PICTURES) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
}

export const forgetTraces: ForgetTraces = () => {
  // What can't be cleared now goes at the next logout.
  webData?.clear().catch(() => {});
  dropPictures().catch(() => {});
};
