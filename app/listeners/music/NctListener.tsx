import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { Sound } from '@/platform/audio';
import { addressOf, player } from '@/services/music/player';
import { usePlayer } from '@/shared/components/music/usePlayer';
import { useLogged } from '@/store/account/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { NctActions } from '@/store/nct/NctSlice';

/** Between two notes of where the music stands (ms). */
const OFTEN = 3000;

/** The sound itself, apart from the panel that steers it. */
function Output() {
  const { queue, index, take, startAt, isPlaying } = usePlayer((state) => state);
  // Phones stop the music of other apps for a call, and not always that of the app which calls.
  const isCalling = useAppSelector(({ webRTC }) => Boolean(webRTC.localStream));
  const url = queue[index] && addressOf(queue[index]);
  // A queue of which nothing can be played would turn round for ever: so many failures, and where the music stood.
  const failed = useRef<{ count: number; index: number; at: number }>(undefined);
  if (!url) return null;
  return (
    <Sound
      key={take}
      url={url}
      isPlaying={isPlaying && !isCalling}
      startAt={startAt}
      onPosition={(seconds) => {
        if (seconds > 0) failed.current = undefined;
        player.moved(seconds);
      }}
      onEnd={player.next}
      // Only music that plays goes on to the next track: what waits keeps its place, also without a connection.
      onError={() => {
        failed.current ??= { count: 0, index, at: player.heard() };
        const { count, ...before } = failed.current;
        failed.current.count++;
        if (isPlaying && count + 1 < queue.length) return player.next();
        failed.current = undefined;
        player.fail(before.index, before.at);
      }}
      onInterrupt={(mayPlay) => (mayPlay ? player.play() : player.pause())}
    />
  );
}

/** Plays what the panel asks for, and remembers where the music stood. */
export default function NctListener() {
  const dispatch = useAppDispatch();
  const displayState = useAppSelector(({ nct }) => nct.displayState);
  const logged = useLogged();
  const before = useRef(displayState);

  useEffect(() => {
    const wasShown = before.current !== 'hidden';
    before.current = displayState;
    if (displayState === 'hidden' && wasShown) dispatch(NctActions.setCurrentTime(player.heard()));
  }, [dispatch, displayState]);
  useEffect(() => {
    const keep = () => {
      if (before.current !== 'hidden') dispatch(NctActions.setCurrentTime(player.heard()));
    };
    // Whoever closes the app gives it no time for a last word.
    const timer = setInterval(() => player.state().isPlaying && keep(), OFTEN);
    const watch = AppState.addEventListener('change', (state) => state !== 'active' && keep());
    return () => {
      clearInterval(timer);
      watch.remove();
    };
  }, [dispatch]);
  // The next user begins without the panel of the last one.
  useEffect(() => {
    if (!logged) dispatch(NctActions.setDisplayState('hidden'));
  }, [dispatch, logged]);
  return <Output />;
}
