import {
  chooseSkeleton,
  skeletonAnimation,
  vectorUrl,
  type Costume,
  type PakoLook,
} from './choosePakoDrawing';

const images = (...names: string[]) => names.map((name) => ({ name, url: `${name}.json` }));
const skeletons = (...names: string[]) =>
  names.map((name) => ({ name, jsonUrl: `${name}.json`, atlasUrl: 'a' }));
const stickers = images('IDLE_DECISION_MAKING', 'IDLE_WAVING', 'SLEEPY', 'SLEEPING', 'HUNGRY', 'EATING');
const Level = { pakoSticker: stickers, pakoSpine2d: { jsonUrl: 'level.json', atlasUrl: 'a' } };

test.each<[string, PakoLook, Costume | undefined, string | undefined]>([
  ['no costume: the level', { levelCode: 'LEVEL_1', Level }, undefined, 'level.json'],
  [
    'own level, not a longer code',
    { levelCode: 'LEVEL_1', Level },
    { spine2d: skeletons('LEVEL_10', 'LEVEL_1_A') },
    'LEVEL_1_A.json',
  ],
  [
    'a skeleton for every level',
    { levelCode: 'LEVEL_3' },
    { spine2d: skeletons('LEVEL_1', 'undefined_A') },
    'undefined_A.json',
  ],
  ['a costume without one', { levelCode: 'LEVEL_1', Level }, { image: images('LEVEL_1_EATING') }, undefined],
])('skeleton: %s', (_, pako, costume, expected) => {
  expect(chooseSkeleton(pako, costume)?.jsonUrl).toBe(expected);
});

test.each<[PakoLook, string, string]>([
  [{ SLEEP_STATUS: 'AWAKE', FEED_STATUS: 'FULL' }, 'IDLE_WAVING', 'IDLE_WAVING'],
  [{ SLEEP_STATUS: 'AWAKE', FEED_STATUS: 'HUNGRY' }, 'HUNGRY', 'HUNGRY'],
  [{ SLEEP_STATUS: 'SLEEPY', FEED_STATUS: 'EATING' }, 'SLEEPY', 'EATING'],
  [{ SLEEP_STATUS: 'SLEEPING', FEED_STATUS: 'HUNGRY' }, 'SLEEPING', 'SLEEPING'],
])('%j plays %s as a skeleton and %s as a vector animation', (status, skeleton, vector) => {
  expect(skeletonAnimation(status, 'WAVING')).toBe(skeleton);
  expect(vectorUrl({ ...status, Level }, null, 'WAVING')).toBe(`${vector}.json`);
});

test('a state that the costume lacks is drawn with the level’s sticker', () => {
  const costume = { image: images('LEVEL_1_IDLE_WAVING', 'LEVEL_1_EATING') };
  const pako = { levelCode: 'LEVEL_1', Level, SLEEP_STATUS: 'AWAKE' };
  expect(vectorUrl({ ...pako, FEED_STATUS: 'EATING' }, costume, 'WAVING')).toBe('LEVEL_1_EATING.json');
  expect(vectorUrl({ ...pako, FEED_STATUS: 'HUNGRY' }, costume, 'WAVING')).toBe('HUNGRY.json');
});
