import { cleanup, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import Portrait from './Portrait';

test.each([
  ['linh', 'L'],
  ['🐣 Ánh', 'Á'],
  ['"Huy"', 'H'],
  [' 7 chú lùn', '7'],
  ['🐣', ''],
  [null, ''],
])('%j without a picture is shown as %j', (name, letter) => {
  const { container } = render(
    <Provider store={store}>
      <ThemeContextProvider>
        <Portrait name={name} />
      </ThemeContextProvider>
    </Provider>,
  );
  expect(container.textContent).toBe(letter);
  cleanup();
});
