import { act, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboard } from '@/platform/keyboard';
import AboveKeyboard, { GivesWay } from './AboveKeyboard';

const BARS = { top: 24, right: 0, bottom: 48, left: 0 };
const KEYBOARD = 260;

const Bar = ({ of }: { of: string }) => <b>{`${of} ${useSafeAreaInsets().bottom}`}</b>;

/** Opens and closes the keyboard under `children`. */
function play(children: React.ReactNode) {
  const heard = new Set<Parameters<typeof keyboard.listen>[0]>();
  jest.spyOn(keyboard, 'listen').mockImplementation((listener) => {
    heard.add(listener);
    return () => heard.delete(listener);
  });
  render(<SafeAreaInsetsContext value={BARS}>{children}</SafeAreaInsetsContext>);
  return (height: number) => act(() => heard.forEach((tell) => tell(height ? 'didShow' : 'didHide', height)));
}

const roomOf = (name: string) => getComputedStyle(screen.getByTestId(name)).paddingBottom || '0px';

it('makes room once, in the screen and anew in a window above it, and counts the bar with the keyboard', () => {
  const type = play(
    <AboveKeyboard testID="screen">
      <Bar of="screen" />
      <GivesWay>
        <i>picture</i>
      </GivesWay>
      <AboveKeyboard testID="part" />
      <AboveKeyboard inWindow testID="window">
        <Bar of="window" />
      </AboveKeyboard>
    </AboveKeyboard>,
  );
  screen.getByText('screen 48');
  type(KEYBOARD);
  // Android counts from the phone's own bar.
  expect([roomOf('screen'), roomOf('part'), roomOf('window')]).toEqual(['308px', '0px', '308px']);
  screen.getByText('screen 0');
  screen.getByText('window 0');
  expect(screen.queryByText('picture')).toBeNull();
  type(0);
  screen.getByText('picture');
  screen.getByText('screen 48');
});
