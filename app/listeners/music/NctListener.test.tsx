import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { SoundProps } from '@/platform/audio/types';
import { player } from '@/services/music/player';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { store } from '@/store/store';
import NctListener from './NctListener';

let mockSound: SoundProps | undefined;
jest.mock('@/platform/audio', () => ({
  ...jest.requireActual<object>('@/platform/audio'),
  Sound(props: SoundProps) {
    mockSound = props;
    return null;
  },
}));

test('music rests during a call of the app and goes on after it', async () => {
  render(
    <Provider store={store}>
      <NctListener />
    </Provider>,
  );
  await act(async () => {
    await player.setUp();
    const streamURL = [{ stream: 'http://a/a.mp3' }];
    player.load([{ key: 'a', name: 'a', artistName: '', duration: 100, streamURL }]);
    player.play();
  });
  const isHeard = (localStream: object | null) => {
    act(() => void store.dispatch(WebRTCActions.setLocalStream(localStream)));
    return mockSound?.isPlaying;
  };
  expect([isHeard(null), isHeard({}), isHeard(null)]).toEqual([true, false, true]);
});
