import type { NctTrack } from '@/store/nct/NctSlice';
import { addressOf } from './player';

/** What can be played, by chance; the track that was heard last comes first. */
export function queueOrder(tracks: NctTrack[], current?: NctTrack): NctTrack[] {
  const playable = tracks.filter(addressOf);
  const at = current ? playable.findIndex(({ key }) => key === current.key) : -1;
  const rest = playable.filter((_, i) => i !== at);
  for (let i = rest.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [rest[i], rest[j]] = [rest[j], rest[i]];
  }
  return at < 0 ? rest : [playable[at], ...rest];
}
