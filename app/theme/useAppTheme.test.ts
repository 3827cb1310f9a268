import { barInk } from './AppTheme';
import { BaseColors } from './BaseColors';
import { mergeTheme } from './useAppTheme';

test('a season lays its colours over the gamified ones, for nobody else and only once', () => {
  const before = { ...BaseColors } as Record<string, unknown>;
  const season = { colorConfig: { primary: '#123456', backgroundSecondary1: '#654321' } } as never;
  const gamified = mergeTheme('base', season, true);
  expect(gamified.colors).toMatchObject({ primary: '#123456', backgroundSecondary1: '#654321' });
  expect(mergeTheme('base', season, true)).toBe(gamified);
  expect(mergeTheme('base', season, false).colors.primary).toBe(before.primary);
  expect(mergeTheme('base', null, true).colors.primary).not.toBe('#123456');
  expect(BaseColors).toEqual(before);
});

test('a season may turn the status bar dark, but never above a picture on black', () => {
  const { colors } = mergeTheme('base', { colorConfig: { phoneTabColor: 'dark' } } as never, true);
  const routes = ['DoveClanScreen', undefined, 'WebViewScreen', 'FullscreenImageViewer'];
  expect(routes.map((route) => barInk(colors, route))).toEqual(['dark', 'dark', 'light', 'light']);
});

test('a season replaces a colour whole, and what has another form stays as it is built in', () => {
  const built = mergeTheme('base', null, true).colors;
  const bts2024MarkGradient = { LEVEL_1: ['#111', '#222'], default: ['#555', '#666'] };
  const sent = { bts2024MarkGradient, closetItemBg: [], primary: null, backgroundGradient: '#777' };
  const { colors } = mergeTheme('base', { colorConfig: sent } as never, true);
  expect(colors).toEqual({ ...built, bts2024MarkGradient });
});
