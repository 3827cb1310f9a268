/*
 * Runs the music panel against the real store and player, with only the chart request mocked. The
 * first test follows the player's queue as new charts arrive before, during and after listening;
 * the second sends Escape and looks at whether a handler registered earlier hears it. Both work on
 * the shared store, so its state carries over from one step to the next.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { onBackKey } from '@/platform/backKey';
import { NctApi } from '@/services/api/NctApi';
import { player } from '@/services/music/player';
import { NctActions } from '@/store/nct/NctSlice';
import { thunkGetNct } from '@/store/nct/operations';
import { store } from '@/store/store';
import { showScreen } from '../../../../tests/showScreen';
import ZuroVazModal from './ZuroVazModal';

const track = (key: string) => ({ key, name: key, streamURL: [{ stream: `http://a/${key}.mp3` }] });
const charts = (...keys: string[]) => ({ status: 0, data: [{ items: keys.map(track) }] }) as never;
const ask = jest.spyOn(NctApi, 'getPlayListV2');
const panel = (more: { inReview?: boolean } = {}) =>
  showScreen(() => <ZuroVazModal idleHeight={40} idleWidth={300} {...more} />);
/**
 * The keys in the player's queue, in order: what would be heard, not what the store last received.
 */
const playing = () => player.state().queue.map(({ key }) => key);

test('new charts wait while somebody listens, and come with the next panel', async () => {
  ask.mockResolvedValue(charts('a'));
  const first = panel();
  await waitFor(() => expect(playing()).toEqual(['a']));
  ask.mockResolvedValue(charts('b'));
  await act(() => store.dispatch(thunkGetNct()));
  await waitFor(() => expect(playing()).toEqual(['b']));

  act(() => player.play());
  ask.mockResolvedValue(charts('c'));
  await act(() => store.dispatch(thunkGetNct()));
  // The store has 'c' by now, yet the queue stays at 'b' and the music isn't interrupted.
  expect([playing(), player.state().isPlaying]).toEqual([['b'], true]);
  // A pause keeps its place, too.
  act(() => player.pause());
  await act(() => store.dispatch(thunkGetNct()));
  expect(playing()).toEqual(['b']);
  // Unmounting clears the player, so the next panel starts with the latest charts.
  first.unmount();
  panel();
  await waitFor(() => expect(playing()).toEqual(['c']));
});

test.each([
  ['folds up the open panel', false, 0],
  ['is left to the app where the music is the whole screen', true, 1],
])('the back key %s', async (_, inReview, times) => {
  // Returns true as a handler that takes the key.
  const below = jest.fn(() => true);
  const forget = onBackKey(below);
  act(() => void store.dispatch(NctActions.setDisplayState('modal')));
  const shown = panel({ inReview });
  await screen.findByLabelText(/Phát nhạc|Tạm dừng/);
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(below).toHaveBeenCalledTimes(times);
  shown.unmount();
  forget();
});
