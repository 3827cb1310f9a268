import { render } from '@testing-library/react';
import { forwardRef, memo, useEffect, useLayoutEffect } from 'react';
import { useEffectEvent } from './useEffectEvent';

const heard: string[] = [];
const hear = (word: string) => void heard.push(word);
let ring = () => {};

function Bell({ word }: { word: string }) {
  const tell = useEffectEvent((when: string) => hear(`${when} ${word}`));
  useLayoutEffect(() => tell('drawn'), [word]);
  useEffect(() => {
    ring = () => tell('rung');
    return () => tell('gone');
  }, []);
  return null;
}

test.each([
  ['a plain part', Bell],
  ['a memoised part', memo(Bell)],
  [
    'a part that hands on its ref',
    forwardRef<HTMLElement, { word: string }>((props, ref) => <b ref={ref}>{Bell(props)}</b>),
  ],
])('what lasts goes by the latest picture in %s', (_, Part) => {
  heard.length = 0;
  const { rerender, unmount } = render(<Part word="a" />);
  ring();
  rerender(<Part word="b" />);
  ring();
  unmount();
  expect(heard).toEqual(['drawn a', 'rung a', 'drawn b', 'rung b', 'gone b']);
});
