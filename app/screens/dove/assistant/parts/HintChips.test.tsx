import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import HintChips from './HintChips';

test('a double tap asks once, however soon the answer is there', () => {
  const asked: string[] = [];
  render(
    <Provider store={store}>
      <ThemeContextProvider>
        <HintChips hints={['Xu', 'Gói']} disabled={false} onPress={(hint) => asked.push(hint)} />
      </ThemeContextProvider>
    </Provider>,
  );
  for (const name of ['Xu', 'Xu', 'Gói']) fireEvent.click(screen.getByRole('button', { name }));
  expect(asked).toEqual(['Xu', 'Gói']);
});
