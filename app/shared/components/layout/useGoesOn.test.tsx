import { act, fireEvent, render, screen } from '@testing-library/react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Provider } from 'react-redux';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import { useGoesOn } from './useGoesOn';

const scrollTo = jest.fn();

function play() {
  let page!: ReturnType<typeof useGoesOn>['page'];
  let drawn = 0;
  function Page() {
    const goesOn = useGoesOn();
    page = goesOn.page;
    drawn++;
    return goesOn.sign;
  }
  render(
    <Provider store={store}>
      <ThemeContextProvider>
        <Page />
      </ThemeContextProvider>
    </Provider>,
  );
  const before = drawn;
  page.ref({ getScrollResponder: () => ({ scrollTo }) });
  return {
    drawings: () => drawn - before,
    room: (height: number) => page.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent),
    length: (height: number) => page.onContentSizeChange(360, height),
    at: (y: number) =>
      page.onScroll({ nativeEvent: { contentOffset: { y } } } as NativeSyntheticEvent<NativeScrollEvent>),
  };
}

it('says so as long as words lie below the edge, whatever becomes of the page, and draws only the sign for it', () => {
  const page = play();
  const steps: ['room' | 'length' | 'at', number, boolean][] = [
    ['length', 900, false],
    ['room', 400, true],
    ['at', 470, true],
    // Only its empty end is left.
    ['at', 480, false],
    ['length', 1000, true],
    ['at', 600, false],
    // In a browser another screen has lain above.
    ['length', 0, false],
    ['length', 1000, false],
    // An answer closes: not every phone tells that the page has moved.
    ['length', 500, false],
    ['length', 700, true],
    ['length', 420, false],
    ['length', 700, true],
    ['room', 690, false],
  ];
  for (const [what, value, goesOn] of steps) {
    act(() => page[what](value));
    expect([what, value, Boolean(screen.queryByRole('button', { name: 'Xem tiếp' }))]).toEqual([
      what,
      value,
      goesOn,
    ]);
  }
  expect(page.drawings()).toBe(0);
});

it('leads on by what is in view, less some lines', () => {
  const page = play();
  act(() => {
    page.length(2000);
    page.room(400);
    page.at(100);
  });
  fireEvent.click(screen.getByRole('button', { name: 'Xem tiếp' }));
  expect(scrollTo).toHaveBeenCalledWith({ y: 452 });
});
