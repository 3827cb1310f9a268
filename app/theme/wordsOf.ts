const HEX = /^#[\dA-F]{6}$/i;

/** How light a colour is to the eye, from 0 to 1. */
const lightOf = (rgb: number[]) =>
  rgb.reduce((sum, part, i) => sum + [0.2126, 0.7152, 0.0722][i]! * (part / 255) ** 2.2, 0);

/** A colour for small words on white, or on its own faint ground: as dark as reading them takes. */
export function wordsOf(ink: string): string {
  if (!HEX.test(ink)) return ink;
  let rgb = [1, 3, 5].map((at) => parseInt(ink.slice(at, at + 2), 16));
  const ground = lightOf(rgb.map((part) => 255 - (255 - part) / 10)) + 0.05;
  while (ground / (lightOf(rgb) + 0.05) < 4.7) rgb = rgb.map((part) => Math.floor(part * 0.95));
  return `#${rgb.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
