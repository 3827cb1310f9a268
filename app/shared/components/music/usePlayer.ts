import { useSyncExternalStore } from 'react';
import { player, type PlayerState } from '@/services/music/player';

/** What of the player a part shows; it is drawn anew when that changes. */
export const usePlayer = <Value>(select: (state: PlayerState) => Value): Value =>
  useSyncExternalStore(player.watch, () => select(player.state()));
