/** Points in gold, lit across their middle. */
export const GOLDEN = {
  colors: ['#DEAA26', '#FFF5D3', '#E4AC34'],
  locations: [0, 0.5, 1],
  start: { x: 0, y: 0 },
  end: { x: 0, y: 1 },
};
