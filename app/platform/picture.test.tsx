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
