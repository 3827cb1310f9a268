import { mediaControls } from '@/platform/audio';
import type { NctTrack } from '@/store/nct/NctSlice';

export type PlayerSetupState = 'idle' | 'pending' | 'success' | 'error';

export interface PlayerState {
  queue: NctTrack[];
  /** The track that plays, by its place in the queue. */
  index: number;
  isPlaying: boolean;
  /** Seconds into the track. */
  position: number;
  /** Counts the sounds: each is begun anew, at `startAt`. */
  take: number;
  startAt: number;
}

const EMPTY: NctTrack[] = [];
let state: PlayerState = { queue: EMPTY, index: 0, isPlaying: false, position: 0, take: 0, startAt: 0 };
let playerSetupState: PlayerSetupState = 'idle';
let ready: Promise<boolean> | undefined;
const watchers = new Set<() => void>();

/** The last real position: an emptied queue stands at 0, which nobody has listened to. */
let heard = 0;

/** The address that is played: the last one is the best. */
export const addressOf = ({ streamURL }: NctTrack) =>
  Array.isArray(streamURL) ? streamURL.findLast((one) => one?.stream)?.stream : undefined;

/** Music that nobody has started yet is no news for the lock screen. */
let isShown = false;

function show() {
  const { queue, index, isPlaying, position } = state;
  const track = queue[index];
  if (!track) {
    if (isShown) mediaControls.hide();
    isShown = false;
    return;
  }
  isShown ||= isPlaying;
  if (!isShown) return;
  const { name, artistName, image, duration } = track;
  mediaControls.show({ title: name, artist: artistName, artwork: image, duration, position, isPlaying });
}

function change(next: Partial<PlayerState>, isNews = true) {
  state = { ...state, ...next };
  if (isNews && playerSetupState === 'success') show();
  watchers.forEach((watcher) => watcher());
}

/** The present sound can't be played: it must be begun anew. */
let isBroken = false;

const begin = (index: number, startAt = 0) => {
  heard = startAt;
  isBroken = false;
  change({ index, startAt, position: startAt, take: state.take + 1 });
};
const has = () => state.queue.length > 0;

/** The queue is the app's own: after its last track comes the first. */
export const player = {
  state: () => state,
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
  heard: () => heard,
  isReady: () => playerSetupState === 'success',
  /** Somebody has pressed play since there was nothing to be heard: it is theirs to end. */
  isStarted: () => isShown,
  /** Once for the whole process. */
  setUp() {
    if (!ready) {
      playerSetupState = 'pending';
      ready = mediaControls.setUp().then(
        () => {
          playerSetupState = 'success';
          PlaybackService();
          return true;
        },
        () => {
          playerSetupState = 'error';
          return false;
        },
      );
    }
    return ready;
  },
  /** A new queue waits at its first track, at the given second. */
  load(queue: NctTrack[], startAt = 0) {
    change({ queue, isPlaying: false }, false);
    begin(0, queue.length ? startAt : 0);
  },
  /** Nothing is left to be played; what was heard last is remembered. */
  clear: () =>
    change({ queue: EMPTY, index: 0, isPlaying: false, position: 0, startAt: 0, take: state.take + 1 }),
  play() {
    if (!has()) return;
    if (isBroken) begin(state.index, heard);
    change({ isPlaying: true });
  },
  pause: () => change({ isPlaying: false }),
  next: () => has() && begin((state.index + 1) % state.queue.length),
  restart: () => has() && begin(state.index),
  /** Nothing can be reached. The music waits where it stood, and is tried again when somebody presses play. */
  fail(index: number, startAt: number) {
    isBroken = true;
    heard = startAt;
    change({ index, startAt, position: startAt, isPlaying: false });
  },
  moved(position: number) {
    heard = position;
    change({ position }, false);
  },
};

/** The lock screen and the keys of headphones do what the panel's buttons do. */
export function PlaybackService() {
  mediaControls.listen({
    play: player.play,
    pause: player.pause,
    previous: player.restart,
    next: player.next,
  });
}
