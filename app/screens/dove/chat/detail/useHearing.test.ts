import { renderHook } from '@testing-library/react';
import { speech } from '@/platform/speech';
import type { ChatMessage } from '@/store/chat/records';
import { useHearing } from './useHearing';

jest.mock('@/platform/speech', () => ({ speech: { say: jest.fn(), live: jest.fn() } }));
jest.mock('@/store/account/selectors', () => ({ useUserId: () => 1 }));

const said = () => jest.mocked(speech.say).mock.calls.splice(0).flat();
const HUY = [{ userId: 2, nickname: 'Huy' }];

/** A conversation with one message, and what brings others into it. */
function open() {
  let chats: ChatMessage[] = [];
  const { rerender } = renderHook(({ isLoaded }) => useHearing(chats, HUY, isLoaded), {
    initialProps: { isLoaded: false },
  });
  const change = (next: ChatMessage[]) => {
    chats = next;
    rerender({ isLoaded: true });
  };
  const write = (content: string, userId = 2) =>
    change([...chats, { chatId: chats.length + 1, userId, type: 'text', content }]);
  write('hôm qua');
  return { write, change, chats: () => chats };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('tells quick messages together, after a pause or after five seconds', () => {
  const { write } = open();
  for (let n = 1; n <= 12; n++) {
    write(`tin ${n}`);
    jest.advanceTimersByTime(600);
  }
  jest.advanceTimersByTime(2000);
  expect(said()).toEqual(['9 tin nhắn mới. Huy: tin 9', '3 tin nhắn mới. Huy: tin 12']);
});

it('tells the same words again, nothing of the user’s own, and nothing older that loads later', () => {
  const { write, change, chats } = open();
  for (const [words, who] of [['ok'], ['ok'], ['ừ', 1]] as [string, number?][]) {
    write(words, who);
    jest.advanceTimersByTime(1000);
  }
  change([{ chatId: 99, userId: 2, type: 'text', content: 'hôm kia' }, ...chats()]);
  jest.advanceTimersByTime(9000);
  write('ok');
  jest.advanceTimersByTime(1000);
  expect(said()).toEqual(['Huy: ok', 'Huy: ok', 'Huy: ok']);
});

it('tells each time that an own message can’t be sent', () => {
  const { write, change, chats } = open();
  write('alo', 1);
  for (const sendStatus of ['sending', 'failed', 'sending', 'failed'] as const)
    change([chats()[0], { ...chats()[1], sendStatus }]);
  expect(said()).toEqual(['Chưa gửi được', 'Chưa gửi được']);
});
