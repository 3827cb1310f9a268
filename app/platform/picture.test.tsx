import { act, fireEvent, render, screen } from '@testing-library/react';
import Picture from './picture.web';

test('a picture stands in the first drawing; a lost one shows no sign of that, and is asked for again', () => {
  jest.useFakeTimers();
  const onLoad = jest.fn();
  render(
    <Picture
      source={{ uri: 'https://pictures/one.png' }}
      resizeMode="stretch"
      aria-label="Pako"
      onLoad={onLoad}
    />,
  );
  const picture = () => screen.getByAltText<HTMLImageElement>('Pako');
  expect([picture().src, picture().style.objectFit]).toEqual(['https://pictures/one.png', 'fill']);

  const lost = picture();
  fireEvent.error(lost);
  expect(lost.style.visibility).toBe('hidden');
  act(() => jest.advanceTimersByTime(3000));
  expect([picture() === lost, picture().style.visibility]).toEqual([false, '']);
  // The server has more than a hiccup: it gets a little longer each time.
  fireEvent.error(picture());
  act(() => jest.advanceTimersByTime(5000));
  expect(picture().style.visibility).toBe('hidden');
  act(() => jest.advanceTimersByTime(1000));
  expect(picture().style.visibility).toBe('');
  fireEvent.load(picture());
  expect(onLoad).toHaveBeenCalledTimes(1);
});

test('a picture that is gone for good is asked for seldom, however often the line has come back', () => {
  jest.useFakeTimers();
  const wait = jest.spyOn(globalThis, 'setTimeout');
  render(<Picture source={{ uri: 'https://pictures/gone.png' }} aria-label="Pako" />);
  const picture = () => screen.getByAltText<HTMLImageElement>('Pako');
  for (let i = 0; i < 30; i++) {
    fireEvent.error(picture());
    act(() => void window.dispatchEvent(new Event('online')));
    expect(picture().style.visibility).toBe('');
  }
  wait.mockClear();
  fireEvent.error(picture());
  // Beyond 24 days a browser's timer ends at once: the picture would be asked for without a pause.
  expect(wait.mock.calls.map(([, pause]) => pause)).toEqual([3600_000]);
});
