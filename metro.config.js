const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

// One copy, though the state's package asks for it in both module formats.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    name === 'immer' ? { ...context, isESMImport: true } : context,
    name,
    platform,
  );

module.exports = config;
