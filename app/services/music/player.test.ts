import type { NctTrack } from '@/store/nct/NctSlice';
import { player } from './player';
import { queueOrder } from './queueOrder';

const track = (key: string, stream: string | null = `http://a/${key}.mp3`): NctTrack => ({
  key,
  name: key,
  artistName: '',
  duration: 100,
  streamURL: stream === null ? [] : [{ stream: 'http://a/low.mp3' }, { stream }],
});
const tracks = ['a', 'b', 'c', 'd'].map((key) => track(key));

it('plays what was heard last first, and leaves out what has no address', () => {
  const list = [...tracks, track('e', null), tracks[1]];
  const keys = queueOrder(list, tracks[1]).map(({ key }) => key);
  expect(keys[0]).toBe('b');
  expect([...keys].sort()).toEqual(['a', 'b', 'b', 'c', 'd']);
  expect(queueOrder(list, track('gone'))).toHaveLength(5);
});

it('waits at its place, goes round, and remembers what was heard after it has been emptied', async () => {
  await player.setUp();
  player.load(tracks.slice(0, 2), 42);
  expect(player.state()).toMatchObject({ index: 0, isPlaying: false, startAt: 42 });
  player.play();
  player.moved(50);
  player.next();
  expect(player.state()).toMatchObject({ index: 1, isPlaying: true, startAt: 0 });
  player.moved(7);
  player.next();
  expect(player.state().index).toBe(0);
  player.moved(9);
  const { take } = player.state();
  player.restart();
  expect(player.state()).toMatchObject({ index: 0, position: 0, take: take + 1 });
  player.moved(12);
  player.clear();
  expect([player.heard(), player.state().queue.length, player.state().isPlaying]).toEqual([12, 0, false]);
  player.play();
  expect(player.state().isPlaying).toBe(false);
});

it('goes back to where it stood when nothing can be reached, and tries again when it is wanted', () => {
  player.load(tracks, 42);
  player.play();
  player.next();
  const { take } = player.state();
  player.fail(0, 42);
  expect([player.heard(), player.state().isPlaying]).toEqual([42, false]);
  player.play();
  expect(player.state()).toMatchObject({ index: 0, startAt: 42, isPlaying: true, take: take + 1 });
  player.pause();
  player.play();
  expect(player.state().take).toBe(take + 1);
});
