import { act, renderHook } from '@testing-library/react';
import { gapOf, useRowGap, widthOf } from './rowGap';

/** How much of the last one in view shows, from 0 to 1. */
function shown(widths: number[], gap: number, room: number) {
  let at = 0;
  for (const width of widths) {
    if (at + width > room) return Math.max(0, (room - at) / width);
    at += width + gap;
  }
  return 'all';
}

const icons = Array.from({ length: 12 }, () => 64);
const titles = [62, 92, 142, 90, 88, 102];

it.each([360, 384, 390, 393, 412, 430])('cuts the last of a row near its middle at %i', (width) => {
  const room = width - 20;
  for (const [widths, wish] of [
    [icons, 12],
    [icons, 40],
    [titles, 0],
    [titles, 8],
  ] as const) {
    const gap = gapOf(widths, wish, room);
    const part = shown([...widths], gap, room);
    expect(part).toBeGreaterThan(0.29);
    expect(part).toBeLessThan(0.71);
    expect(gap).toBeGreaterThanOrEqual(Math.min(wish, 5));
  }
  const tile = widthOf(160, 12, room);
  expect(shown([tile, tile, tile, tile], 12, room)).toBeCloseTo(0.5);
});

it('rather shows less of the last one than tearing the others apart', () => {
  expect(gapOf([150, 140, 160], 8, 340)).toBe(5);
  // One long chip makes no row of cards: the next one seemed to be the last.
  expect(gapOf([180, 160, 181, 127], 12, 340)).toBe(36);
});

it('leaves rows alone that fit, and cards that are wider than half of the page', () => {
  expect(gapOf([66, 158, 60], 0, 340)).toBe(0);
  // They share 350 points, and each is measured in whole ones.
  expect(gapOf([88, 88, 88, 88], 0, 350)).toBe(0);
  expect(gapOf([300, 300, 300], 12, 340)).toBe(12);
  expect(gapOf([], 12, 340)).toBe(12);
});

it('knows where each one lies after the gap has changed, though browsers tell only of new sizes', () => {
  const keys = titles.map(String);
  const row = renderHook(() => useRowGap(keys, 0));
  act(() => {
    let x = 20;
    for (const width of titles) {
      row.result.current.place(String(width), { x, width });
      x += width;
    }
    row.result.current.setRoom(400);
  });
  const { gap, places } = row.result.current;
  expect(gap).toBeGreaterThan(0);
  expect(places.map((place) => place?.x)).toEqual(
    titles.map((_, i) => titles.slice(0, i).reduce((sum, width) => sum + width + gap, 20)),
  );
});
