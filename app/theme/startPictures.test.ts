import fs from 'node:fs';
import path from 'node:path';
import { moreIcons } from './MoreIcons';
import { moreImages } from './MoreImages';

const app = path.join(__dirname, '..');
const read = (file: string) => fs.readFileSync(path.join(app, file), 'utf8');

/** The file below app/ that an import names, if it is one of ours. */
function fileOf(from: string, name: string) {
  const base = name.startsWith('@/') ? name.slice(2) : path.posix.join(path.posix.dirname(from), name);
  if (!/^(@\/|\.)/.test(name)) return undefined;
  return ['.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts', '/index.web.ts', '/index.web.tsx']
    .map((end) => base + end)
    .find((file) => fs.existsSync(path.join(app, file)));
}

/** Everything that runs before the other pictures have come. */
function startFiles() {
  const early = [...read('navigation/routes.ts').matchAll(/import\('@\/([^']+)'\)[^{}]*early: true/g)];
  const files = new Set(['index.ts', ...early.map(([, name]) => `${name}.tsx`)]);
  expect(files.size).toBeGreaterThan(3);
  for (const file of files) {
    // What these bring waits for the other pictures.
    const lazy = /(routes\.ts|tabs\.ts|GlobalParts\.tsx|stage\.web\.ts)$/.test(file)
      ? ''
      : '|(?<!withPictures\\(\\(\\) => )import\\(';
    const imports = new RegExp(
      `(?:^(?:import|export) (?!type)[^;]*?from |^import |require\\(${lazy})'([^']+)'`,
      'gm',
    );
    for (const [, name] of read(file).matchAll(imports)) {
      const next = fileOf(file, name);
      if (next) files.add(next);
    }
  }
  return [...files].filter((file) => !file.startsWith('theme/') && !file.endsWith('.generated.ts'));
}

test('the login and the home show only pictures that come with the start', () => {
  const later = Object.keys({ ...moreIcons, ...moreImages });
  const known = new Set(later);
  const wrong = startFiles().flatMap((file) => {
    const source = read(file);
    const named = [...source.matchAll(/\b(?:icons|images|BaseIcons|BaseImages)\.(\w+)|: '(ic\w+)'/g)]
      .map(([, key, text]) => key ?? text)
      .filter((key) => known.has(key));
    const composed = [...source.matchAll(/(?:icons|images)\[`(\w+)\$\{/g)].flatMap(([, begin]) =>
      later.filter((key) => key.startsWith(begin)),
    );
    return [...named, ...composed].map((key) => `${key} in ${file}`);
  });
  // Each of these belongs into BaseIcons.ts or BaseImages.ts.
  expect(wrong.filter((text) => !text.endsWith('DefaultConfig.ts'))).toEqual([]);
});
