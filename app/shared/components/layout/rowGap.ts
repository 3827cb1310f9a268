import { useState } from 'react';

/** Closer together, or further apart than wished by so much more, they would look like no row. */
const LEAST = 5;
const MORE = 24;
/** One that lacks no more than this is whole: those that share the width are measured in whole points. */
const HAIR = 4;
/** So far from its middle a tile may be cut and still show that there are others. */
const NEAR = 0.1;

/** How far from its middle the last tile in view is cut. */
function missOf(widths: readonly number[], gap: number, room: number) {
  let left = room;
  for (const width of widths) {
    if (width > left + HAIR) return Math.abs(Math.max(0, left / width) - 0.5);
    left -= width + gap;
  }
  return 0;
}

/**
 * Tabs or small tiles in a row that runs off the page: the gap between them, near the wish, at which the last one in
 * view is cut near its middle. `room` reaches from the first one to the page's edge. Those that fit keep the wish, and so
 * do cards that are wider than half of the room.
 */
export function gapOf(widths: readonly number[], wish: number, room: number) {
  const costOf = (gap: number) => Math.max(NEAR, missOf(widths, gap, room)) * 1000 + Math.abs(gap - wish);
  let best = wish;
  if (widths.every((width) => width > room / 2)) return best;
  for (let gap = Math.min(wish, LEAST); gap <= wish + MORE; gap++) if (costOf(gap) < costOf(best)) best = gap;
  return best;
}

/** The same for tiles that are all alike. */
export const tileGap = (count: number, width: number, wish: number, room: number) =>
  gapOf(Array<number>(count).fill(width), wish, room);

/** Of pictures, which can change their size instead: as wide as the last one in view is cut in its middle. */
export function widthOf(wish: number, gap: number, room: number) {
  const whole = Math.max(1, Math.round((room - wish / 2) / (wish + gap)));
  return (room - whole * gap) / (whole + 0.5);
}

export interface Place {
  x: number;
  width: number;
}

/**
 * The gap of a row whose tabs or chips are as wide as their words. `place` hears where each of them is, `setRoom` how
 * wide the row is; `places` are undefined until then.
 */
export function useRowGap(keys: readonly string[], wish: number) {
  const [known, setKnown] = useState<Record<string, Place>>({});
  const [room, setRoom] = useState(0);
  const measured = keys.map((key) => known[key] as Place | undefined);
  // Reckoned once for each row: what is chosen in it has bolder words, and nothing may move for that.
  const row = [room, ...keys].join('\n');
  const [cut, setCut] = useState({ of: '', gap: wish });
  const [first] = measured;
  if (first && room && row !== cut.of && measured.every(Boolean)) {
    const widths = measured.map((place) => place!.width);
    setCut({ of: row, gap: gapOf(widths, wish, room - first.x) });
  }
  // Browsers don't tell of one that has only moved, as all do when the gap changes.
  let x = first?.x ?? 0;
  const places = measured.map((one) => {
    const place = one && { x, width: one.width };
    x += (one?.width ?? 0) + cut.gap;
    return place;
  });
  return {
    gap: cut.gap,
    room,
    places,
    setRoom,
    place: (key: string, { x, width }: Place) => setKnown((before) => ({ ...before, [key]: { x, width } })),
  };
}
