import { useEffect, useRef } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { player } from '@/services/music/player';
import { useAppDispatch } from '@/store/hooks';
import { NctActions, type NctTrack } from '@/store/nct/NctSlice';
import { usePlayer } from './usePlayer';

/** Plays the given tracks for as long as its caller is there. A new queue waits to be started. */
export function useAudioHelper({
  listSounds,
  currentTime = 0,
}: {
  listSounds: NctTrack[];
  currentTime?: number;
}) {
  const dispatch = useAppDispatch();
  const isPlaying = usePlayer((state) => state.isPlaying);
  const current = usePlayer(({ queue, index }) => queue[index]);

  /** Somebody has pressed play, and there is nothing to be played yet. */
  const isAwaited = useRef(false);

  const load = useEffectEvent((isWanted: () => boolean) =>
    player.setUp().then((isReady) => {
      if (!isReady || !isWanted()) return;
      player.load(listSounds, currentTime);
      if (isAwaited.current && listSounds.length) {
        isAwaited.current = false;
        player.play();
      }
      dispatch(NctActions.setStatus(player.state().isPlaying ? 'play' : 'pause'));
    }),
  );
  useEffect(() => {
    let isWanted = true;
    void load(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [listSounds]);
  useEffect(() => {
    if (!current) return;
    dispatch(NctActions.setCurrentAudio(current));
    // The place of one track says nothing about the next.
    dispatch(NctActions.setCurrentTime(player.heard()));
  }, [dispatch, current]);
  useEffect(
    () => () => {
      player.clear();
      dispatch(NctActions.setStatus('pause'));
    },
    [dispatch],
  );

  return {
    playbackState: isPlaying ? ('playing' as const) : ('paused' as const),
    play() {
      // On a new phone the first press may come before the first list.
      isAwaited.current = !player.isReady() || !listSounds.length;
      if (isAwaited.current) return;
      player.play();
      dispatch(NctActions.setStatus('play'));
    },
    pause() {
      isAwaited.current = false;
      player.pause();
      dispatch(NctActions.setStatus('pause'));
    },
    next: player.next,
    previous: player.restart,
  };
}
