import { render } from '@testing-library/react';
import { Animated, Text } from 'react-native';
import TabPages from './TabPages';

const WIDTH = 300;

test('who taps a tab and at once the one before stays there', () => {
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(WIDTH);
  const ways: (number | undefined)[] = [];
  HTMLElement.prototype.scroll = (to?: number | ScrollToOptions) => {
    if (typeof to === 'object' && to.behavior === 'smooth') ways.push(to.left);
  };
  const position = new Animated.Value(0);
  const open = (index: number) => (
    <TabPages
      keys={['a', 'b', 'c']}
      index={index}
      position={position}
      swipes
      page={(i) => <Text>{i}</Text>}
      placeholder={() => null}
      onSettle={() => {}}
    />
  );
  const { rerender } = render(open(0));
  rerender(open(2));
  rerender(open(0));
  expect(ways).toEqual([2 * WIDTH, 0]);
});
