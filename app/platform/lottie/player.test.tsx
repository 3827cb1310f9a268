import { act, render } from '@testing-library/react';
import player from 'lottie-web/build/player/lottie_light';
import Lottie from '.';

jest.mock('lottie-web/build/player/lottie_light', () => ({ loadAnimation: jest.fn() }));

const film = {
  ip: 0,
  op: 10,
  layers: [
    {
      ip: 0,
      op: 10,
      ks: {
        k: [
          { t: 0, s: [1] },
          { t: 10, s: [2] },
        ],
      },
    },
  ],
};
const goToAndStop = jest.fn();
const load = jest.mocked(player.loadAnimation);

let tellSeen: (...seen: boolean[]) => void;
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  load.mockReturnValue({ frameRate: 10, goToAndStop, destroy: jest.fn() } as never);
  global.IntersectionObserver = class {
    constructor(tell: IntersectionObserverCallback) {
      tellSeen = (...seen) =>
        tell(seen.map((isIntersecting) => ({ isIntersecting })) as never, this as never);
    }
    observe = () => {};
    disconnect = () => {};
  } as never;
  // The tests' page lacks both.
  global.structuredClone = (one: unknown) => one as never;
  global.matchMedia = () => ({ matches: false }) as MediaQueryList;
});
afterEach(() => jest.useRealTimers());
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a film that can’t be played leaves the rest of the screen as it is', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  load.mockImplementation(() => {
    throw new TypeError('no layers');
  });
  const { container } = render(
    <>
      <Lottie source={{ message: 'Not found' }} autoPlay />
      balance
    </>,
  );
  expect(container.textContent).toBe('balance');
  expect(load).toHaveBeenCalled();
  warn.mockRestore();
});

test('a film goes on when the last that was heard is that it can be seen', async () => {
  render(<Lottie source={film} autoPlay loop />);
  tellSeen(false);
  goToAndStop.mockClear();
  await pass(500);
  expect(goToAndStop).not.toHaveBeenCalled();
  tellSeen(false, true);
  await pass(500);
  expect(goToAndStop).toHaveBeenCalled();
});

test('a film ends once, however often it comes into view again', async () => {
  const ended = jest.fn();
  render(<Lottie source={film} autoPlay loop={false} onAnimationFinish={ended} />);
  await pass(2000);
  tellSeen(false);
  tellSeen(true);
  await pass(2000);
  expect(ended).toHaveBeenCalledTimes(1);
});
