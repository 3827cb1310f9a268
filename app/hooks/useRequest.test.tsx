import { act, render } from '@testing-library/react';
import { useLayoutEffect, useState } from 'react';
import { useRequest } from './useRequest';

const { flushSync } = jest.requireActual<{ flushSync: (work: () => void) => void }>('react-dom');

test('each request is followed, whatever its screen has been told before', async () => {
  const seen: number[] = [];
  let ask = (_request: { tab: number }) => {};
  let tell = (_tab: number) => {};
  let draw = () => {};
  function Screen() {
    const [params, setParams] = useState({ tab: 1 });
    const [open, setOpen] = useState(0);
    const [, setTurn] = useState(0);
    [ask, tell, draw] = [setParams, setOpen, () => setTurn((n) => n + 1)];
    useRequest(params, () => setOpen(params.tab));
    useLayoutEffect(() => void seen.push(open));
    return null;
  }
  render(<Screen />);
  expect(seen).toEqual([1]);
  for (const tab of [3, 4, 4]) {
    // Tabs tell of each one that opens, also of the one that was asked for.
    await act(async () => tell(seen.at(-1)!));
    await act(async () => flushSync(() => ask({ tab })));
    await act(async () => draw());
    expect(seen.at(-1)).toBe(tab);
  }
});
