import { act, renderHook } from '@testing-library/react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { useWish } from '@/hooks/useWish';
import { lastWish } from './lastWish';

let answers: Record<string, (reply: string) => void> = {};
let sent: string[] = [];
const wishFor = (wish: string) =>
  lastWish({
    key: 'vote',
    wish,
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

it('prepares all of them at once, and sends only the newest, whatever is ready first', async () => {
  const ready: Record<string, () => void> = {};
  const send = jest.fn((_isWanted: () => boolean, photo: string) => Promise.resolve(photo));
  const choose = (photo: string) =>
    lastWish({
      key: 'picture',
      wish: photo,
      prepare: () => new Promise<string>((done) => (ready[photo] = () => done(`${photo} stored`))),
      send,
    });
  const replies = ['first', 'second', 'third'].map(choose);
  ready.second();
  ready.third();
  await soon();
  ready.first();
  expect(await Promise.all(replies)).toEqual([null, null, 'third stored']);
  expect(send).toHaveBeenCalledTimes(1);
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
