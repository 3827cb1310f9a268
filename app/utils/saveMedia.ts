import { serverNow } from './serverTime';
import { photoLibrary } from '@/platform/photoLibrary';
import type { MediaType } from '@/platform/photoLibrary/types';

const ENDINGS: Record<MediaType, string> = { photo: 'jpg', video: 'mp4' };

/**
 * Saves a web address or a file of this device among the user's pictures. Resolves with nothing when the user
 * refuses the permission; rejects when it can't be fetched or saved.
 */
export async function saveMedia(url: string, type: MediaType): Promise<unknown> {
  if (!(await photoLibrary.mayAdd())) return undefined;
  const name = `image_${serverNow()}.${ENDINGS[type]}`;
  return photoLibrary.add(url.startsWith('http') ? await photoLibrary.download(url, name) : url, name);
}
