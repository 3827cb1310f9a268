/**
 * Holds the layers of docs/architecture.md: an import leads to the same layer or down, never up, and never
 * into another feature's folder. Paths are relative to `app`.
 */
import path from 'node:path';

/** From the bottom. The longest matching start of a path counts. */
const layers = [
  ['assets', 'constants/settings', 'manifest', 'platform'],
  ['constants', 'theme', 'i18n', 'utils'],
  ['services', 'store', 'hooks'],
  ['shared'],
  ['navigation'],
  ['screens', 'listeners'],
  ['stage'],
];

/** What joins the layers: the tables through which lower code reaches higher, by type or when a call runs. */
const joints = [
  'services/appBridge.ts',
  'navigation/params.ts',
  'navigation/routes.ts',
  'navigation/GlobalParts.tsx',
  'navigation/stage.web.ts',
  'screens/dove/home/shell/tabs.ts',
];

const starts = layers.flatMap((names, level) => names.map((name) => ({ name, level })));
starts.sort((a, b) => b.name.length - a.name.length);
const lies = (file, folder) => file === folder || file.startsWith(`${folder}/`);
const layerOf = (file) => starts.find(({ name }) => lies(file, name))?.level ?? layers.length;

const featureOf = (file) => /^screens\/(dove\/[^/]+|[^/]+)\//.exec(file)?.[1];

/** Why `from` may not import `to`, or nothing. */
export function wrongWay(from, to) {
  if (joints.includes(from)) return undefined;
  if (layerOf(to) > layerOf(from)) return `${to} lies in a layer above this file`;
  const [here, there] = [featureOf(from), featureOf(to)];
  if (here && there && here !== there) return `${to} belongs to another feature: move what both need down`;
  return undefined;
}

const rule = {
  create(context) {
    const app = path.join(context.cwd, 'app');
    const file = path.relative(app, context.filename).replaceAll(path.sep, '/');
    if (file.startsWith('..') || /\.test\.tsx?$/.test(file)) return {};
    const check = (source) => {
      const name = source?.value;
      if (typeof name !== 'string') return;
      const to = name.startsWith('@/')
        ? name.slice(2)
        : name.startsWith('.') && path.posix.join(path.posix.dirname(file), name);
      const why = to && wrongWay(file, to);
      if (why) context.report({ node: source, message: `${why} (docs/architecture.md).` });
    };
    return {
      ImportDeclaration: (node) => check(node.source),
      ExportNamedDeclaration: (node) => check(node.source),
      ExportAllDeclaration: (node) => check(node.source),
      ImportExpression: (node) => check(node.source),
      TSImportType: (node) => check(node.source ?? node.argument?.literal ?? node.argument),
    };
  },
};

export default { meta: { name: 'velkor' }, rules: { layers: rule } };
