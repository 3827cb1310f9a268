import { screen } from '@testing-library/react';
import { AccountActions } from '@/store/account/AccountSlice';
import type { ChatMessage } from '@/store/chat/records';
import { store } from '@/store/store';
import { showScreen } from '../../../../tests/showScreen';
import ChatRow from './ChatRow';

it('says of each message that it has failed, whatever follows it', () => {
  store.dispatch(AccountActions.enter({ userId: '7', apiSecret: 'own' }));
  const say = (content: string, sendStatus: ChatMessage['sendStatus']) =>
    ({ userId: '7', type: 'text', content, sendStatus, time: '2026-12-22 10:00:00' }) as ChatMessage;
  const data = [say('three', 'sent'), say('two', 'failed'), say('one', 'sent')];
  showScreen(() =>
    data.map((item, index) => <ChatRow key={index} item={item} index={index} section={{ data }} />),
  );
  expect(screen.getAllByText(/^10:00/).map((stamp) => stamp.textContent)).toEqual([
    '10:00 • Đã gửi',
    '10:00 • Chưa gửi được',
  ]);
});
