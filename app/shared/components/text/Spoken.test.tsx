import { render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { speech } from '@/platform/speech';
import { store } from '@/store/store';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import Spoken from './Spoken';

jest.mock('@/platform/speech', () => ({ speech: { say: jest.fn(), live: jest.fn() } }));

const said = () => jest.mocked(speech.say).mock.calls.map(([words]) => words);
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <ThemeContextProvider>{children}</ThemeContextProvider>
  </Provider>
);

it('says its words on phones once, when they come and when they change', () => {
  jest.mocked(speech.live).mockReturnValue(null);
  const { rerender } = render(<Spoken>Mã không đúng</Spoken>, { wrapper });
  rerender(<Spoken color="error01">Mã không đúng</Spoken>);
  rerender(<Spoken>{''}</Spoken>);
  rerender(<Spoken>Mã đã hết hạn</Spoken>);
  expect(said()).toEqual(['Mã không đúng', 'Mã đã hết hạn']);
});

it('leaves it to a browser, whose texts say themselves', () => {
  jest.mocked(speech.say).mockClear();
  jest.mocked(speech.live).mockReturnValue({ role: 'alert' });
  const { getByRole } = render(<Spoken>Mã không đúng</Spoken>, { wrapper });
  expect([getByRole('alert').textContent, said()]).toEqual(['Mã không đúng', []]);
});
