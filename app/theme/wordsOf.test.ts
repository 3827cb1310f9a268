import { wordsOf } from './wordsOf';

describe('wordsOf', () => {
  it.each([
    ['#7a3fe0', 'stays: it can be read as it is', '#7a3fe0'],
    ['primary', 'is no colour that could be darkened', 'primary'],
  ])('%s %s', (ink, _why, words) => expect(wordsOf(ink)).toBe(words));

  it.each(['#FFC93F', '#47DCD1', '#FFFFFF'])('darkens %s until it can be read', (ink) => {
    const light = (colour: string) =>
      [1, 3, 5]
        .map((at) => parseInt(colour.slice(at, at + 2), 16) / 255)
        .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
        .reduce((sum, part, i) => sum + part * [0.2126, 0.7152, 0.0722][i]!, 0);
    const ground = 0.9 + 0.1 * light(ink);
    expect((ground + 0.05) / (light(wordsOf(ink)) + 0.05)).toBeGreaterThan(4.5);
  });
});
