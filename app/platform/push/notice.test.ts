import { fireEvent, screen } from '@testing-library/react';
import { showNotice } from './notice';

const notices = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

test('a notice gives way to a newer one of its conversation, and to a push upwards that opens nothing', () => {
  const open = jest.fn();
  showNotice({ title: 'Lan', body: 'Ê', threadId: 1 }, open);
  showNotice({ title: 'Nhóm', body: 'Chào', groupId: 1 }, open);
  showNotice({ title: 'Lan', body: 'Đâu rồi?', threadId: 1 }, open);
  expect(notices()).toEqual(['NhómChào', 'LanĐâu rồi?']);

  const newest = screen.getByLabelText(/^Thông báo: Lan/);
  const at = (type: string, clientY: number, buttons = 1) =>
    fireEvent(newest, new MouseEvent(type, { clientY, buttons }));
  at('pointerdown', 40);
  at('pointermove', 0, 0);
  at('pointermove', 36);
  expect(notices()).toHaveLength(2);
  at('pointermove', 20);
  expect(notices()).toEqual(['NhómChào']);
  expect(open).not.toHaveBeenCalled();
});
