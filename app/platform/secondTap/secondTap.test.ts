import { fireEvent } from '@testing-library/react';
import type { GestureResponderEvent } from 'react-native';
import { secondTap } from './index.native';
import './index.web';

test('in browsers a second click reaches only what the first one has pressed', () => {
  document.body.innerHTML = '<button><b>A</b><i>a</i></button><button>B</button>';
  const [a, b] = document.querySelectorAll('button');
  const heard: string[] = [];
  for (const one of [a, b]) one.addEventListener('click', () => heard.push(one.textContent));
  fireEvent.click(a.firstChild!, { detail: 1 });
  fireEvent.click(a.lastChild!, { detail: 2 });
  fireEvent.click(b, { detail: 3 });
  fireEvent.click(b, { detail: 4 });
  expect(heard).toEqual(['Aa', 'Aa']);
  fireEvent.click(b, { detail: 1 });
  expect(heard).toEqual(['Aa', 'Aa', 'B']);
});

test('in browsers the end of a held touch presses nothing that has come under the finger', async () => {
  document.body.innerHTML = '<button>A</button><button>B</button>';
  const [a, b] = document.querySelectorAll('button');
  const heard: string[] = [];
  for (const one of [a, b]) one.addEventListener('click', () => heard.push(one.textContent));
  const touch = async (from: Element, to: Element, time: number) => {
    fireEvent.touchStart(from);
    await new Promise((done) => setTimeout(done, time));
    fireEvent.touchEnd(from);
    fireEvent.click(to, { detail: 1 });
  };
  await touch(a, b, 400);
  expect(heard).toEqual([]);
  await touch(a, a, 400);
  await touch(a, b, 0);
  expect(heard).toEqual(['A', 'B']);
});

test.each([
  ['what has opened meanwhile', 250, 0, 'menu', 'badges', true],
  ['the same screen', 250, 0, 'menu', 'menu', false],
  ['another place', 250, 80, 'menu', 'badges', false],
  ['it later', 600, 0, 'menu', 'badges', false],
])('on phones a second tap on %s', (_, pause, far, first, then, isTaken) => {
  let place = first;
  const { onStartShouldSetResponderCapture: takes } = secondTap(() => place);
  const tap = (timestamp: number, pageX: number) =>
    takes?.({ nativeEvent: { timestamp, pageX, pageY: 50 } } as GestureResponderEvent);
  expect(tap(1000, 100)).toBe(false);
  place = then;
  expect(tap(1000 + pause, 100 + far)).toBe(isTaken);
  expect(tap(1000 + 2 * pause, 100 + far)).toBe(isTaken);
});
