import { act, render, screen } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { lazyPart } from './lazyPart';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Hello = ({ name }: { name: string }) => <Text>Hello {name}</Text>;
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a part whose code got lost is asked for until it comes, and then for good', async () => {
  const bring = jest
    .fn<Promise<{ default: typeof Hello }>, []>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: Hello });
  const Part = lazyPart(bring, () => <Text>waiting</Text>);
  await Part.load();

  const first = render(<Part name="Pako" />);
  await pass(0);
  expect(screen.getByText('waiting')).toBeTruthy();
  await pass(1000);
  expect(screen.getByText('Hello Pako')).toBeTruthy();

  first.unmount();
  render(<Part name="again" />);
  expect(screen.getByText('Hello again')).toBeTruthy();
  expect(bring).toHaveBeenCalledTimes(3);
});

test('code that comes between the drawing and its effects is shown, too', async () => {
  const module = { default: Hello };
  const atOnce = Promise.resolve(module);
  jest.spyOn(atOnce, 'then').mockImplementation((done) => Promise.resolve(done!(module)) as never);
  const Part = lazyPart(() => atOnce);
  const Warming = () => {
    useLayoutEffect(() => void Part.load(), []);
    return null;
  };
  render(
    <>
      <Part name="Pako" />
      <Warming />
    </>,
  );
  await pass(0);
  expect(screen.getByText('Hello Pako')).toBeTruthy();
});

test('a part that has left the screen asks for nothing more', async () => {
  const bring = jest.fn(() => Promise.reject(new Error('offline')));
  const Part = lazyPart(bring);
  const { unmount } = render(<Part />);
  await pass(0);
  unmount();
  await pass(5000);
  expect(bring).toHaveBeenCalledTimes(1);
});
