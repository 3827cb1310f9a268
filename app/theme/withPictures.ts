import { loadOnce } from '@/utils/loadOnce';

/** Most packaged pictures. They are hundreds of modules, so the start goes without them. */
export const morePictures = loadOnce(() => import('./morePictures'));

/** Brings a screen's module together with the pictures that it may show. */
export const withPictures =
  <T>(bring: () => Promise<T>) =>
  (): Promise<T> =>
    Promise.all([bring(), morePictures.load()]).then(([module]) => module);
