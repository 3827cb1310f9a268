import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Package } from '@/services/api/PackageApi';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import PackageHead from './PackageHead';

test('the promotion of a yellow package can be read as well as its price', () => {
  const pack = { code: 'VK90', price: 90000, promotionContent: 'Tặng 10%', contentColor: '#FFD400' };
  render(
    <Provider store={store}>
      <ThemeContextProvider>
        <PackageHead pack={pack as unknown as Package} />
      </ThemeContextProvider>
    </Provider>,
  );
  const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;
  expect(colorOf('90K')).not.toBe('rgb(255, 212, 0)');
  expect(colorOf('Tặng 10%')).toBe(colorOf('90K'));
});
