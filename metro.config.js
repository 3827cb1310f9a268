const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { withSplitting } = require('./tools/splitting.cjs');

const config = getDefaultConfig(__dirname);
config.transformer.assetPlugins = [
  ...(config.transformer.assetPlugins ?? []),
  require.resolve('./tools/artwork/assetSize.cjs'),
];

// Production builds write these values into their modules, and the bundler keeps those for the next build.
if (process.env.NODE_ENV === 'production') {
  const names = Object.keys(process.env).filter((name) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion += JSON.stringify(names.sort().map((name) => [name, process.env[name]]));
}

// The reader of scanned codes.
if (!config.resolver.assetExts.includes('wasm')) config.resolver.assetExts.push('wasm');

// A module runs when something first uses it, not when the file that names it is read.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/**
 * The browser toolkit's `Animated` carries list components along, and they are a tenth of the start. The app
 * animates none: its lists come with the screens that have them.
 */
const UNUSED = /\/(AnimatedFlatList|AnimatedSectionList)(\.js)?$/;
/** The navigator's own headers and badges, and the colours that they reckon with: each screen draws its own. */
const UNSEEN = { name: /\/(Header\/Header|Badge)\.js$/, from: /@react-navigation/ };
/** What libraries do too slowly or too broadly, and who does it instead; the first ones only in browsers. */
const REPLACED = [
  { name: /\/useElementLayout(\/index)?(\.js)?$/, by: 'app/platform/elementLayout.web.ts', on: 'web' },
  {
    name: /\/exports\/InteractionManager(\/index)?(\.js)?$/,
    by: 'app/platform/interactions.web.ts',
    on: 'web',
  },
  { name: /\/exports\/Image(\/index)?(\.js)?$/, by: 'app/platform/picture.web.tsx', on: 'web' },
  { name: /^\.\.\/Image$/, from: /react-native-web/, by: 'app/platform/picture.web.tsx', on: 'web' },
  { name: /^ramda$/, by: 'tools/ramda.cjs' },
];
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const isUnseen = UNSEEN.name.test(name) && UNSEEN.from.test(context.originModulePath);
  if (platform === 'web' && (UNUSED.test(name) || isUnseen)) return { type: 'empty' };
  const other = REPLACED.find(
    ({ name: wanted, on = platform, from }) =>
      wanted.test(name) && on === platform && (!from || from.test(context.originModulePath)),
  );
  if (other) return { type: 'sourceFile', filePath: path.join(__dirname, other.by) };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = withSplitting(config);
