import { act, renderHook } from '@testing-library/react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { useWish } from '@/hooks/useWish';
import { lastWish } from './lastWish';

let answers: Record<string, (reply: string) => void> = {};
let sent: string[] = [];
const wishFor = (wish: string, settles?: (reply: string) => boolean) =>
  lastWish({
    key: 'vote',
    wish,
    settles,
    send: () => {
      sent.push(wish);
      return new Promise<string>((done) => (answers[wish] = done));
    },
  });
const soon = () => new Promise((done) => setTimeout(done));
beforeEach(() => {
  answers = {};
  sent = [];
});

it.each([
  ['only the newest follows', ['yes', 'no', 'maybe'], ['yes', 'maybe'], [null, null, 'maybe: ok']],
  [
    'who returns to the first wish sends nothing more',
    ['yes', 'no', 'yes'],
    ['yes'],
    ['yes: ok', null, null],
  ],
  ['the same again sends nothing', ['yes', 'yes'], ['yes'], ['yes: ok', null]],
])('%s', async (_, wishes, onTheWay, told) => {
  const shown = renderHook(() => useWish('vote'));
  let replies: Promise<string | null>[] = [];
  act(() => void (replies = wishes.map((wish) => wishFor(wish))));
  for (const wish of onTheWay) {
    await act(soon);
    expect(shown.result.current).toBe(wishes.at(-1));
    await act(async () => answers[wish](`${wish}: ok`));
  }
  expect(await Promise.all(replies)).toEqual(told);
  expect(sent).toEqual(onTheWay);
  await act(soon);
  expect(shown.result.current).toBeUndefined();
});

it('lets a right code go on, whatever has been typed since', async () => {
  const replies = [wishFor('1234', (reply) => reply === 'right'), wishFor('12')];
  answers[1234]('right');
  expect(await Promise.all(replies)).toEqual(['right', null]);
  expect(sent).toEqual(['1234']);
});

it('tries the newest wish after one that broke, and sends nothing for who has left', async () => {
  const broken = lastWish({ key: 'vote', wish: 'no', send: () => Promise.reject(new Error('broke')) });
  const next = wishFor('yes');
  await expect(broken).rejects.toThrow('broke');
  await soon();
  const last = wishFor('maybe');
  GlobalSettings.UserId = 'somebody else';
  answers.yes('ok');
  expect(await Promise.all([next, last])).toEqual([null, null]);
  expect(sent).toEqual(['yes']);
});
