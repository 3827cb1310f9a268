import { buttonsOf } from '@/shared/notifications/buttonsOf';
import { readInboxMessage } from '@/store/notification/inbox';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { toMillis } from '@/utils/toMillis';
import { mergeNotifications } from './useNotifications';

const NOON = Date.parse('2026-12-23T12:00:00Z');

test.each([
  [NOON / 1000, NOON],
  [NOON, NOON],
  [String(NOON / 1000), NOON],
  ['2026-12-23T12:00:00.000Z', NOON],
  [{ date: NOON / 1000 }, NOON],
  ['', 0],
  ['hôm qua', 0],
  [null, 0],
  [{}, 0],
  [true, 0],
])('%j is the moment %i', (value, moment) => expect(toMillis(value)).toBe(moment));

test('both sources are one list: the newest first, ours before the service’s, what has no time last', () => {
  const row = (notificationId: string, createdAt?: unknown) =>
    ({ notificationId, createdAt }) as NotificationRecord;
  const ours = [row('late', NOON), row('unknown'), row('early', NOON / 1000 - 60)];
  const inbox = [row('same', new Date(NOON).toISOString()), row('latest', NOON + 1)];
  expect(mergeNotifications(ours, inbox).map(({ notificationId }) => notificationId)).toEqual([
    'latest',
    'late',
    'same',
    'early',
    'unknown',
  ]);
});

test.each([
  ['second of two links', 2],
  ['only link', 1],
])('a message of the service leads on by the %s, and may lack everything', (_, count) => {
  const link = (text: string, address: string) => ({ text, url: { ios: { text: address } } });
  const message = {
    id: 'a1',
    date: NOON / 1000,
    msg: {
      content: [
        {
          message: { text: 'Xin chào' },
          action: { links: [link('Đóng', ''), link('Xem', 'velkor://?a=1')].slice(-count) },
        },
      ],
    },
  };
  const record = readInboxMessage(message);
  expect([record.notificationId, record.contentText, record.read, toMillis(record.createdAt)]).toEqual([
    'a1',
    'Xin chào',
    false,
    NOON,
  ]);
  expect(buttonsOf(record.metadata)).toEqual([{ title: 'Xem', type: 'primary', deepLink: 'velkor://?a=1' }]);
  expect([readInboxMessage({}).metadata, readInboxMessage({}).createdAt]).toEqual(['', undefined]);
});

test.each([
  [undefined, 0],
  ['không phải JSON', 0],
  ['{}', 0],
  ['{"buttons":[]}', 0],
  ['{"buttons":[null,{"text":"","title":"Đóng"}]}', 1],
])('the buttons of %j: %i', (metadata, count) => {
  const buttons = buttonsOf(metadata);
  expect(buttons).toHaveLength(count);
  if (count) expect(buttons[0].title).toBe('Đóng');
});
