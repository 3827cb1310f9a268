import type { NctTrack } from '@/store/nct/NctSlice';
import { shuffled } from '@/utils/shuffled';
import { addressOf } from './player';

/** What can be played, by chance; the track that was heard last comes first. */
export function queueOrder(tracks: NctTrack[], current?: NctTrack): NctTrack[] {
  const playable = tracks.filter(addressOf);
  const at = current ? playable.findIndex(({ key }) => key === current.key) : -1;
  const rest = shuffled(playable.filter((_, i) => i !== at));
  return at < 0 ? rest : [playable[at], ...rest];
}
