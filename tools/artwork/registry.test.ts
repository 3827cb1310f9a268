/*
 * Checks the theme's picture tables against the files on disk, and the season's picture names
 * against its scenes. The icon and image tables are read once, when the module loads, and the
 * tests share them without changing them. Most checks gather the offenders in a list and expect it
 * to be empty, so a failure prints the names.
 */
import fs from 'node:fs';
import path from 'node:path';
import { seasonPages, seasonPictures } from '../../standins/data/seasonPictures';
import { appFolder, registry } from './registry';
import { seasonScenes } from './scenes';

const assets = path.join(appFolder, 'assets');
const icons = registry('BaseIcons');
const images = registry('BaseImages');

const filesBelow = (folder: string): string[] =>
  fs.readdirSync(path.join(assets, folder), { withFileTypes: true }).flatMap((entry) => {
    // Joined with a plain slash instead of `path.join`, so that the names equal those in the
    // tables on Windows too.
    const name = `${folder}/${entry.name}`;
    return entry.isDirectory() ? filesBelow(name) : [name];
  });

test('every icon key has a picture of its own, but for the pairs that callers rely on', () => {
  // 551 plain keys and the seven levels of the loyalty mascot.
  expect(icons.size).toBe(558);
  const keysOf = new Map<string, string[]>();
  for (const [key, file] of icons) keysOf.set(file, [...(keysOf.get(file) ?? []), key]);
  const shared = [...keysOf.values()].filter((keys) => keys.length > 1).map((keys) => keys.sort().join(' '));
  expect(shared.sort()).toEqual([
    'icAquarius icZodiacDefault',
    'icBts2024MissionMarkRound_LEVEL_1 icBts2024MissionMarkRound_default',
    'icDoveAppIcon_AppIcon icDoveAppIcon_Culture icDoveAppIcon_Default',
    'icEyeInactive icEyeOff',
    'icNoChangeTheme test',
  ]);
});

test('no two icon files hold the same picture', () => {
  const seen = new Map<string, string>();
  const twice: string[] = [];
  // The set reads a file once even if several keys share it; otherwise it would count as its own
  // double.
  for (const file of new Set(icons.values())) {
    // Latin-1 gives every byte its own character, so different files can't become equal strings.
    const bytes = fs.readFileSync(path.join(assets, file), 'latin1');
    if (seen.has(bytes)) twice.push(`${file} = ${seen.get(bytes)}`);
    seen.set(bytes, file);
  }
  expect(twice).toEqual([]);
});

test('the registries and the packaged files name each other', () => {
  const named = new Set([...icons.values(), ...images.values(), ...registry('Images').values()]);
  const packaged = new Set([...filesBelow('icons'), ...filesBelow('images')]);
  expect([...named].filter((file) => !packaged.has(file))).toEqual([]);
  expect([...packaged].filter((file) => !named.has(file))).toEqual([]);
});

test('every picture that the local season names can be drawn', () => {
  // A count of 3 yields the names ending in 1, 2 and 3.
  const pages = Object.entries(seasonPages).flatMap(([name, count]) =>
    Array.from({ length: count }, (_, i) => `${name}${i + 1}`),
  );
  expect([...seasonPictures, ...pages].filter((name) => !Object.hasOwn(seasonScenes, name))).toEqual([]);
});
