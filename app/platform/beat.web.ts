/**
 * Drawing the page costs more than what has changed in it. So whatever needn't hurry changes together with a film's next
 * frame: `drawn` tells of each.
 */
const waiting = new Set<() => void>();

export const drawn = () => waiting.forEach((change) => change());

export function onDrawn(change: () => void) {
  waiting.add(change);
  return () => void waiting.delete(change);
}
