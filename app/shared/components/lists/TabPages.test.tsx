import { act, render } from '@testing-library/react';
import { Animated, Text } from 'react-native';
import TabPages from './TabPages';

jest.useFakeTimers();
const WIDTH = 300;
let width = WIDTH;
/** Where the pages were sent, and how. */
let ways: [left?: number, behavior?: string][];

let layOut = () => {};
globalThis.ResizeObserver = class {
  constructor(tell: ResizeObserverCallback) {
    const seen: ResizeObserverEntry[] = [];
    this.observe = (target) => void seen.push({ target } as ResizeObserverEntry);
    layOut = () => tell(seen, this);
  }
  observe: (target: Element) => void;
  unobserve() {}
  disconnect() {}
};

beforeEach(() => {
  ways = [];
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockImplementation(() => width);
  HTMLElement.prototype.scroll = (to?: number | ScrollToOptions) => {
    if (typeof to === 'object') ways.push([to.left, to.behavior]);
  };
});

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

test('who taps a tab and at once the one before stays there', () => {
  const { rerender } = render(open(0));
  rerender(open(2));
  rerender(open(0));
  expect(ways.filter(([, behavior]) => behavior === 'smooth').map(([left]) => left)).toEqual([2 * WIDTH, 0]);
});

test('a tab that was tapped just before another screen came is open when that has gone', () => {
  const { rerender } = render(open(0));
  // There nothing scrolls, however long it takes.
  width = 0;
  rerender(open(2));
  const pass = () => act(() => jest.advanceTimersByTime(5000));
  pass();
  ways = [];
  width = WIDTH;
  layOut();
  pass();
  expect(ways).toEqual([[2 * WIDTH, 'auto']]);
});
