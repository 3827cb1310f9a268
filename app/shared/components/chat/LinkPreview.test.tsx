import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { readPage } from '@/platform/linkPreview';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import { LinkPreview } from './MessageText';

jest.mock('@/platform/linkPreview', () => ({ readPage: jest.fn() }));

test('a page is read once for all looks at its link, and again only if that has failed', async () => {
  const read = jest.mocked(readPage).mockResolvedValueOnce(null).mockResolvedValue({ title: 'Velkor' });
  const look = async (times: number) => {
    render(
      <Provider store={store}>
        <ThemeContextProvider>
          <LinkPreview url="https://velkor.vn" />
        </ThemeContextProvider>
      </Provider>,
    );
    await waitFor(() => expect(read).toHaveBeenCalledTimes(times));
    if (times > 1) await screen.findByText('Velkor');
    cleanup();
  };
  for (const times of [1, 2, 2]) await look(times);
});
