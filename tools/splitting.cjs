/**
 * Splits the production browser build into files. The bundler's own way puts every module that two lazy screens
 * share into the start, so each new screen would make it heavier. Here the start holds what it runs and what the
 * login needs; what many lazy files share is one file, loaded with the first of them; the rest is copied into
 * each lazy file that uses it: a module that is there already isn't taken a second time.
 */
const path = require('node:path');
const { precomputeChunkFilenames } = require('@expo/metro-config/build/serializer/computeChunkFilenames');
const { getCssSerialAssets } = require('@expo/metro-config/build/serializer/getCssDeps');
const { Chunk } = require('@expo/metro-config/build/serializer/serializeChunks');
const { withExpoSerializers } = require('@expo/metro-config/build/serializer/withExpoSerializers');
const getAssets = require('@expo/metro-config/build/transform-worker/getAssets').default;

/** Lazy, but wanted by everybody who starts the app for the first time. */
const FIRST = ['DoveHomeLoginScreen', 'DoveOnboardingScreen'].map(
  (name) => `app/screens/dove/login/${name}.tsx`,
);

/** What so many lazy files use is loaded once for all instead of being copied, */
const MANY = 8;

/** unless all of it has fewer characters than another request is worth. */
const WORTH = 8000;

/**
 * Browsers that know this line compile a file as a whole while it arrives, and keep it so. Else they come upon each
 * function while it is wanted, in every start anew.
 */
const COMPILE_ALL = '//# allFunctionsCalledOnLoad\n';

const resolved = (module) =>
  [...module.dependencies.values()].filter((dependency) => dependency.absolutePath);

/** What a module can't run without, itself included. */
function withAllItNeeds(modules, graph) {
  const found = new Set(modules);
  // A set hands out what is added to it on the way.
  for (const module of found) {
    for (const { absolutePath, data } of resolved(module)) {
      const needed = !data.data.asyncType && graph.dependencies.get(absolutePath);
      if (needed) found.add(needed);
    }
  }
  return found;
}

/** A file that may need another one before it can run; whoever imports it lazily is told both addresses. */
class File extends Chunk {
  /** @type {File | undefined} */
  before;

  getComputedPathsForAsyncDependencies(files, names) {
    const paths = super.getComputedPathsForAsyncDependencies(files, names);
    for (const [module, address] of Object.entries(paths ?? {})) {
      const file = files.get(module);
      if (file.before) {
        paths[module] = `${address.replace(names.get(file), names.get(file.before))} ${address}`;
      }
    }
    return paths;
  }

  /** The names of these files go into this one's own, so that no cache keeps an outdated address. */
  getAsyncChunkTargets(files) {
    const targets = super.getAsyncChunkTargets(files);
    for (const { before } of targets) if (before) targets.add(before);
    return targets;
  }
}

/** Which modules go into which file. */
function plan(entry, preModules, graph, options) {
  const first = FIRST.map((name) => {
    const module = graph.dependencies.get(path.join(options.projectRoot, name));
    if (!module) throw new Error(`The start should hold ${name}, which isn't part of the app.`);
    return module;
  });
  const start = new File(entry, [graph.dependencies.get(entry)], graph, options, false, false, true);
  start.deps = withAllItNeeds([...start.entries, ...first], graph);
  preModules.forEach((module) => start.preModules.add(module));

  const lazy = new Map();
  const users = new Map();
  const seek = (modules) => {
    for (const module of modules) {
      for (const { absolutePath, data } of resolved(module)) {
        const target = data.data.asyncType && graph.dependencies.get(absolutePath);
        if (!target || start.deps.has(target) || lazy.has(target)) continue;
        const file = new File(absolutePath, [target], graph, options, true);
        lazy.set(target, file);
        file.deps = withAllItNeeds([target], graph);
        start.deps.forEach((known) => file.deps.delete(known));
        file.deps.forEach((one) => users.set(one, (users.get(one) ?? 0) + 1));
        seek(file.deps);
      }
    }
  };
  seek(start.deps);

  const many = [...users].filter(([, count]) => count >= MANY).map(([module]) => module);
  const size = many.reduce((sum, { output }) => sum + output[0].data.code.length, 0);
  if (size < WORTH) return [start, ...lazy.values()];
  const shared = new File('/__shared.js', many, graph, options, true);
  for (const [target, file] of lazy) {
    const own = file.deps.size;
    many.forEach((module) => module !== target && file.deps.delete(module));
    if (file.deps.size < own) file.before = shared;
  }
  return [start, shared, ...lazy.values()];
}

/** Writes the files; the bundler has shaken and finished the modules by then. */
const writeFiles = (config) => async (entry, preModules, graph, options) => {
  const files = plan(entry, preModules, graph, options);
  // The file to ask for each module that is imported lazily. What the start holds is there already.
  const byModule = new Map(files.flatMap((file) => [...file.entries].map((one) => [one.path, file])));
  files[0].deps.forEach((one) => byModule.set(one.path, files[0]));

  const names = precomputeChunkFilenames({
    chunks: new Set(files),
    chunksByPath: byModule,
    serializerConfig: config.serializer,
    recomputeChunkNames: true,
  });
  const written = await Promise.all(
    files.map((file) => file.serializeToAssetsAsync(config.serializer, byModule, names, {})),
  );
  for (const one of written.flat()) if (one.type === 'js') one.source = COMPILE_ALL + one.source;
  const { projectRoot, processModuleFilter } = options;
  const base = graph.transformOptions.customTransformOptions?.baseUrl ?? '';
  return {
    artifacts: [
      ...written.flat(),
      ...getCssSerialAssets(graph.dependencies, { entryFile: entry, projectRoot }),
    ],
    assets: await getAssets(graph.dependencies, {
      processModuleFilter,
      assetPlugins: config.transformer.assetPlugins,
      platform: 'web',
      projectRoot,
      publicPath: `/assets?export_path=${base.replace(/\/+$/, '')}/assets`,
      isHosted: true,
    }),
  };
};

/** Phones, the development server and exports with source maps go on the bundler's own way. */
const isOurs = ({ transformOptions }, { serializerOptions }) =>
  transformOptions.platform === 'web' &&
  !transformOptions.dev &&
  serializerOptions?.output === 'static' &&
  serializerOptions.splitChunks &&
  !serializerOptions.includeSourceMaps;

function withSplitting(config) {
  const usual = config.serializer.customSerializer;
  const { customSerializer: ours } = withExpoSerializers({
    serializer: { customSerializer: writeFiles(config) },
  }).serializer;
  config.serializer.customSerializer = (entry, preModules, graph, options) =>
    isOurs(graph, options)
      ? // Any other output than its own, and the bundler leaves the last step to us.
        ours(entry, preModules, graph, {
          ...options,
          serializerOptions: { ...options.serializerOptions, output: 'files' },
        })
      : usual(entry, preModules, graph, options);
  return config;
}

module.exports = { withSplitting, plan };
