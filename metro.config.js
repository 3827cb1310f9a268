const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { withSplitting } = require('./tools/splitting.cjs');

const config = getDefaultConfig(__dirname);
config.transformer.assetPlugins = [
  ...(config.transformer.assetPlugins ?? []),
  require.resolve('./tools/artwork/assetSize.cjs'),
];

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
/** What the browser toolkit does too slowly for long lists, and who does it instead. */
const REPLACED = /\/useElementLayout(\/index)?(\.js)?$/;
const replacement = path.join(__dirname, 'app', 'platform', 'elementLayout.web.ts');
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && UNUSED.test(name)) return { type: 'empty' };
  if (platform === 'web' && REPLACED.test(name)) return { type: 'sourceFile', filePath: replacement };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = withSplitting(config);
