import { act, renderHook, waitFor } from '@testing-library/react';
import type { ChatMessage } from '@/store/chat/records';
import { useChatSearch } from './useChatSearch';

test('what was found is gone through as it stands on the screen, whatever arrived first', async () => {
  const said = (chatId: number, time: string): ChatMessage => ({
    chatId,
    content: 'Cà phê không?',
    type: 'text',
    time: `2026-01-02 ${time}`,
  });
  const chats = [said(1, '08:00:00'), said(3, '08:02:00'), said(2, '08:01:00')];
  const params = { searchText: 'ca phe' };
  const { result } = renderHook(() => useChatSearch({ chats, isLoaded: true, params, clear: () => {} }));
  await waitFor(() => expect(result.current.focused).toBe(3));
  act(() => result.current.step(1));
  expect(result.current.focused).toBe(2);
});
