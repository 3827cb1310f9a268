import { GlobalSettings } from '@/constants/GlobalSettings';
import { rootNavigation } from './rootNavigation';
import { whenFree } from './whenFree';

let top = 'DoveHomeScreen';
let move = () => {};
const stop = jest.fn();
const go = (name: string) => {
  top = name;
  move();
  jest.advanceTimersByTime(1000);
};
beforeEach(() => {
  jest.useFakeTimers();
  stop.mockClear();
  jest.spyOn(rootNavigation, 'isReady').mockReturnValue(true);
  jest
    .spyOn(rootNavigation, 'getRootState')
    .mockImplementation(() => ({ routes: [{ key: top, name: top }] }) as never);
  jest.spyOn(rootNavigation, 'addListener').mockImplementation(((_: string, heard: () => void) => {
    move = heard;
    return stop;
  }) as never);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['DoveDetailPetScreen', 'DoveBadgeScreen', 1],
  ['DovePaymentWebviewScreen', 'DovePaymentWebviewScreen', 0],
  ['DoveCompleteMissionScreen', 'DoveCompleteMissionScreen', 0],
  ['DoveCompleteMissionScreen', 'DoveHomeNavigateScreen', 1],
  ['DialCallScreen', 'DoveQuizJourneyScreen', 0],
  ['DoveQuizJourneyScreen', 'DoveHomeNavigateScreen', 1],
])('a reward over %s, then %s, has opened %d times', (first, second, times) => {
  const open = jest.fn();
  top = first;
  whenFree(open);
  go(second);
  expect(open).toHaveBeenCalledTimes(times);
});

test('two rewards that have waited for the same end come one after the other', () => {
  const moves: (() => void)[] = [];
  jest.spyOn(rootNavigation, 'addListener').mockImplementation(((_: string, heard: () => void) => {
    moves.push(heard);
    return stop;
  }) as never);
  top = 'DialCallScreen';
  const opened: string[] = [];
  const reward = (name: string) => () => {
    opened.push(name);
    // As screens open: on the next frame.
    setTimeout(() => (top = 'DoveCompleteMissionScreen'), 16);
  };
  for (const name of ['first', 'second']) whenFree(reward(name));
  const home = () => {
    top = 'DoveHomeNavigateScreen';
    moves.splice(0).forEach((heard) => heard());
    jest.advanceTimersByTime(2000);
  };
  home();
  expect(opened).toEqual(['first']);
  home();
  expect(opened).toEqual(['first', 'second']);
});

test('a reward is for nobody else', () => {
  const open = jest.fn();
  top = 'DovePaymentWebviewScreen';
  whenFree(open);
  GlobalSettings.UserId = 'somebody else';
  go('DoveHomeNavigateScreen');
  expect([open.mock.calls.length, stop.mock.calls.length]).toEqual([0, 1]);
});
