import { parsed } from '@/utils/parsed';
import type { SharedPet } from './socialRecords';

/** A pet's further pictures by name, also when the server sent them as text. */
export function petAssets(pet: SharedPet | undefined): Record<string, string | undefined> {
  const record = parsed(pet?.assets);
  return record && typeof record === 'object' ? (record as Record<string, string>) : {};
}

/** As it looks now: a tired pet has a picture of its own. */
export const petPicture = (pet: SharedPet | undefined) =>
  (pet?.state === 'TIRED' && petAssets(pet).tiredImage) || pet?.image;
