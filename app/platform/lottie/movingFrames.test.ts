import { movingFrames } from './movingFrames';

const film = (k: unknown, more: object = {}) => ({
  ip: 0,
  op: 10,
  layers: [{ ip: 0, op: 10, ks: { p: { a: 1, k } } }],
  ...more,
});
const shown = (source: object) =>
  movingFrames(source)
    .map((moves, frame) => (moves ? frame : -1))
    .filter((frame) => frame >= 0);

test.each([
  [
    'a value that doesn’t change',
    film([
      { t: 0, s: [1] },
      { t: 9, s: [1] },
    ]),
    [0],
  ],
  [
    'a move between two frames',
    film([
      { t: 2, s: [1] },
      { t: 5, s: [2] },
      { t: 9, s: [2] },
    ]),
    [0, 3, 4, 5],
  ],
  [
    'a move that ends between frames',
    film([
      { t: 2.5, s: [1] },
      { t: 4.2, s: [2] },
    ]),
    [0, 3, 4, 5],
  ],
  ['an older document', film([{ t: 2, s: [1], e: [2] }, { t: 4 }]), [0, 3, 4]],
  [
    'a way that ends where it began',
    film([
      { t: 1, s: [1], to: [5, 0] },
      { t: 3, s: [1] },
    ]),
    [0, 2, 3],
  ],
  [
    'a value that jumps',
    film([
      { t: 0, s: [1], h: 1 },
      { t: 6, s: [2] },
    ]),
    [0, 6],
  ],
  ['a layer that comes and goes', { ip: 0, op: 10, layers: [{ ip: 3, op: 7 }] }, [0, 3, 7]],
  [
    'a film that begins later',
    {
      ...film([
        { t: 6, s: [1] },
        { t: 8, s: [2] },
      ]),
      ip: 5,
    },
    [0, 2, 3],
  ],
  ['a film within the film', film([], { assets: [{ layers: [] }], op: 3 }), [0, 1, 2]],
])('%s', (_, source, frames) => expect(shown(source)).toEqual(frames));
