import { act, render, screen } from '@testing-library/react';
import { storage } from '@/platform/storage';
import Boundary from './Boundary';

let odd = true;
const Part = () => {
  if (odd) throw new Error('odd');
  return <b>part</b>;
};

it('keeps what breaks from its neighbours, tells the next start, and tries again by itself', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.useFakeTimers();
  render(
    <>
      <Boundary>
        <Part />
      </Boundary>
      <i>neighbour</i>
    </>,
  );
  expect(document.body.textContent).toBe('neighbour');
  expect(await storage.getItem('broken')).toBeTruthy();
  odd = false;
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('part')).toBeTruthy();
  jest.useRealTimers();
});
