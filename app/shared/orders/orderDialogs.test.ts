import type { ApiResponse } from '@/services/http/ApiResponse';
import { tellUnclear } from './orderDialogs';

const told: string[] = [];
jest.mock('@/shared/components/dialog/dialogs', () => ({
  showDoveConfirmDialog: ({ title }: { title: string }) => told.push(title),
}));
jest.mock('@/services/http/ResponseHandlers', () => ({
  showError: ({ text }: { text: string }) => told.push(text),
}));

const lost: ApiResponse = { status: 'error', answered: false, code: 503 };

test.each([
  ['a payment was begun', lost, true, [/^Chưa rõ kết quả/]],
  ['none was', lost, false, [/^Mất kết nối/]],
  ['the shop refuses', { errors: [{ message: 'Không tìm thấy đơn hàng' }] }, true, [/^Không tìm thấy/]],
  ['the session has ended, which has a dialog of its own', { errors: [] }, true, []],
])('nobody knows whether an order is paid, and %s', (_, reply, hasBegun, texts) => {
  told.length = 0;
  tellUnclear(reply, hasBegun ? () => {} : null);
  expect(told).toEqual(texts.map((text) => expect.stringMatching(text)));
});
