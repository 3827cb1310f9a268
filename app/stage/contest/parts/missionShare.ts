const BANDS: [upTo: number, colour: string][] = [
  [0.2, '#D091FF'],
  [0.4, '#E797FF'],
  [0.6, '#FFA6D4'],
  [0.8, '#FFA5B1'],
  [1, '#E9673C'],
];
const NONE = ['#B172C3', '#9757EC'];
const MARKS = [1, 2, 3, 4, 5];

/** How much of the contest a student has done. More missions done than there are have the colours of none. */
export function missionShare(done: number, total: number) {
  const progress = total ? done / total : 0;
  const band = progress > 0 ? BANDS.find(([upTo]) => progress <= upTo) : undefined;
  return {
    progress,
    gradient: band ? ['#9757EC', band[1]] : NONE,
    marks: MARKS.map((mark) => {
      const value = (total * mark) / MARKS.length;
      return { mark, value, reached: done >= value };
    }),
  };
}
