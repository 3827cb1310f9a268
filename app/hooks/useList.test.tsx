import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import type { Page } from '@/utils/Pages';
import { useList } from './useList';

interface Gift {
  id: number;
}
type Answer = Page<Gift, number> | null;
const page = (ids: number[], next?: number): Answer => ({ rows: ids.map((id) => ({ id })), next });

/** A server whose answers come when the test says, in any order. */
function open(where: 'screen' | 'slice' | 'operation' = 'screen') {
  const asked: { word: string; next?: number; answer: (reply: Answer) => Promise<void> }[] = [];
  const view = renderHook(
    ({ word }) => {
      const [stored, store] = useState<Gift[]>([]);
      const slice = {
        screen: {},
        slice: { rows: stored, keep: store },
        operation: { rows: stored },
      }[where];
      const ask = (next?: number) =>
        new Promise<Answer>((resolve) => {
          const answer = (reply: Answer) =>
            act(async () => {
              if (where === 'operation' && reply) store((known) => [...(next ? known : []), ...reply.rows]);
              resolve(reply);
            });
          asked.push({ word, next, answer });
        });
      return useList(ask, { question: word, ...slice });
    },
    { initialProps: { word: 'a' } },
  );
  return {
    asked,
    last: () => asked[asked.length - 1],
    search: (word: string) => view.rerender({ word }),
    leave: view.unmount,
    get list() {
      return view.result.current;
    },
    shows: () => [view.result.current.rows.map(({ id }) => id).join(' '), view.result.current.status],
    will: (what: 'more' | 'again' | 'refresh' | 'reload') =>
      act(async () => void view.result.current[what]()),
  };
}

test.each(['screen', 'slice', 'operation'] as const)(
  'pages follow each other, rows living with the %s: none twice, and on by itself after one without news',
  async (where) => {
    const gifts = open(where);
    expect(gifts.shows()).toEqual(['', 'loading']);
    await gifts.last().answer(page([1, 2], 2));
    expect(gifts.shows()).toEqual(['1 2', 'more']);
    await gifts.will('more');
    await gifts.will('more');
    expect(gifts.asked).toHaveLength(2);
    if (where !== 'operation') {
      await gifts.last().answer(page([1, 2], 3));
      expect(gifts.shows()).toEqual(['1 2', 'loading']);
    }
    await gifts.last().answer(page([3]));
    expect(gifts.shows()).toEqual(['1 2 3', 'all']);
  },
);

test('a failed page is asked for again, and stays known as the next one', async () => {
  const gifts = open();
  await gifts.last().answer(null);
  expect(gifts.shows()).toEqual(['', 'failed']);
  await gifts.will('again');
  await gifts.last().answer(page([1], 7));
  await gifts.will('more');
  await gifts.last().answer(null);
  expect(gifts.shows()).toEqual(['1', 'failed']);
  await gifts.will('again');
  expect(gifts.last().next).toBe(7);
  await gifts.last().answer(page([2]));
  expect(gifts.shows()).toEqual(['1 2', 'all']);
});

test('the newest question wins, however late the older ones are answered', async () => {
  const gifts = open();
  const [first] = gifts.asked;
  gifts.search('b');
  await gifts.last().answer(page([5]));
  await first.answer(page([1], 2));
  expect(gifts.shows()).toEqual(['5', 'all']);
  gifts.search('c');
  expect(gifts.shows()).toEqual(['', 'loading']);
});

test('rows stay in sight while newer ones are asked for, and a refresh that fails costs nothing', async () => {
  const gifts = open();
  await gifts.last().answer(page([1, 2], 2));
  await gifts.will('refresh');
  expect(gifts.list.refreshing).toBe(true);
  expect(gifts.shows()).toEqual(['1 2', 'more']);
  await gifts.last().answer(null);
  expect(gifts.list.refreshing).toBe(false);
  expect(gifts.shows()).toEqual(['1 2', 'more']);
  await gifts.will('refresh');
  await gifts.last().answer(page([3, 1]));
  expect(gifts.shows()).toEqual(['3 1', 'all']);
});

test('rows of another question say when their own answer got lost, and that it is asked for again', async () => {
  const gifts = open('slice');
  await gifts.last().answer(page([1]));
  gifts.search('b');
  await gifts.last().answer(null);
  expect(gifts.shows()).toEqual(['1', 'failed']);
  await gifts.will('again');
  expect(gifts.shows()).toEqual(['1', 'loading']);
  await gifts.last().answer(page([2]));
  expect(gifts.shows()).toEqual(['2', 'all']);
});

test('a page that a refresh overtakes comes after it: the end of the list is reported only once', async () => {
  const gifts = open();
  await gifts.last().answer(page([1, 2], 2));
  await gifts.will('more');
  const overtaken = gifts.last();
  await gifts.will('refresh');
  await overtaken.answer(page([3]));
  await gifts.last().answer(page([1, 2], 2));
  expect(gifts.last().next).toBe(2);
  await gifts.last().answer(page([3]));
  expect(gifts.shows()).toEqual(['1 2 3', 'all']);
});

test('a reload renews as many rows as were there at once, and the user can take one out meanwhile', async () => {
  const gifts = open();
  await gifts.last().answer(page([1, 2], 2));
  await gifts.will('more');
  act(() => gifts.list.change((rows) => rows.filter(({ id }) => id !== 1)));
  await gifts.last().answer(page([3, 4], 3));
  expect(gifts.shows()).toEqual(['2 3 4', 'more']);
  await gifts.will('reload');
  await gifts.last().answer(page([2, 3], 2));
  expect(gifts.shows()).toEqual(['2 3 4', 'more']);
  await gifts.last().answer(page([4, 5], 3));
  expect(gifts.shows()).toEqual(['2 3 4 5', 'more']);
});

test('a server that goes on without ever sending anything new is left alone', async () => {
  const gifts = open();
  for (let next = 2; next < 12 && gifts.asked.length < next; next++)
    await gifts.last().answer(page([], next));
  expect(gifts.shows()).toEqual(['', 'all']);
  expect(gifts.asked.length).toBeLessThan(8);
});
