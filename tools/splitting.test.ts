import path from 'node:path';

interface Module {
  path: string;
  output: { data: { code: string } }[];
  dependencies: Map<string, { absolutePath?: string; data: { data: { asyncType: 'async' | null } } }>;
}
interface File {
  entries: Set<Module>;
  deps: Set<Module>;
  isAsync: boolean;
  before?: File;
}

const { plan } = jest.requireActual('./splitting.cjs') as {
  plan: (entry: string, pre: Module[], graph: object, options: object) => File[];
};

const LOGIN = path.normalize('/app/screens/dove/login/DoveHomeLoginScreen.tsx');
const PICTURES = path.normalize('/app/screens/dove/login/DoveOnboardingScreen.tsx');

/** A row names what a module imports; `~` marks a lazy import, and a missing package has no file. */
function build(rows: Record<string, string[]>, length = 10_000) {
  const named = (name: string) => ({ login: LOGIN, pictures: PICTURES })[name] ?? `/${name}`;
  const dependencies = new Map<string, Module>();
  for (const [name, needs] of Object.entries(rows)) {
    const module: Module = {
      path: named(name),
      output: [{ data: { code: 'x'.repeat(length) } }],
      dependencies: new Map(
        needs.map((need) => [
          need,
          {
            absolutePath: need === 'missing' ? undefined : named(need.replace('~', '')),
            data: { data: { asyncType: need.startsWith('~') ? 'async' : null } },
          },
        ]),
      ),
    };
    dependencies.set(module.path, module);
  }
  const files = plan('/entry', [], { dependencies }, { projectRoot: '/' });
  const names = (modules: Set<Module>) => [...modules].map(({ path }) => path.slice(1)).sort();
  const fileOf = (name: string) => files.find(({ entries }) => names(entries)[0] === name)!;
  // Whatever is opened first, everything it runs must have arrived.
  for (const file of files) {
    const there = new Set([...file.deps, ...(file.before?.deps ?? []), ...files[0].deps]);
    for (const module of file.deps) {
      for (const { absolutePath, data } of module.dependencies.values()) {
        if (absolutePath && !data.data.asyncType) {
          expect([...there].map(({ path }) => path)).toContain(absolutePath);
        }
      }
    }
  }
  return { files, start: names(files[0].deps), holds: (name: string) => names(fileOf(name).deps), fileOf };
}

const screens = (count: number) => Array.from({ length: count }, (_, i) => `screen${i}`);
const rowsOf = (count: number): Record<string, string[]> => ({
  entry: ['~login', ...screens(count).map((name) => `~${name}`)],
  login: ['field', '~pictures'],
  pictures: [],
  field: ['missing'],
  list: ['row', 'field'],
  row: ['list'],
  ...Object.fromEntries(screens(count).map((name) => [name, ['list']])),
});

test('what few lazy screens share is copied into each, and the start holds what the login needs', () => {
  const { start, holds } = build(rowsOf(7));
  expect(start).toEqual([LOGIN.slice(1), PICTURES.slice(1), 'entry', 'field']);
  expect(holds('screen0')).toEqual(['list', 'row', 'screen0']);
  expect(holds('screen6')).toEqual(['list', 'row', 'screen6']);
});

test('what many share is one file, which comes before theirs', () => {
  const { start, holds, fileOf } = build({ ...rowsOf(8), screen0: ['list', '~page'], page: [] });
  expect(start).not.toContain('list');
  expect(holds('screen7')).toEqual(['screen7']);
  expect([...fileOf('screen7').before!.deps].map(({ path }) => path)).toEqual(['/list', '/row']);
  expect(fileOf('page').before).toBeUndefined();
});

test('little that many share is worth no file of its own', () => {
  expect(build(rowsOf(8), 100).holds('screen7')).toEqual(['list', 'row', 'screen7']);
});

test('a start without its login is no build', () => {
  expect(() => build({ entry: [] })).toThrow('DoveHomeLoginScreen');
});
