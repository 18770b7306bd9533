/**
 * Extends the app's own Metro settings so that packages needing native code resolve to files in
 * `instead`.
 */
const path = require('node:path');
const config = require('../metro.config.js');

/** What exists only as native code: animations with their worklets. */
const instead = {
  'react-native-reanimated': 'reanimated.cjs',
  'react-native-worklets': 'worklets.cjs',
};
const folder = path.join(__dirname, 'instead');

config.resolver.resolveRequest = (context, name, platform) => {
  // Replacements and mocks still get the real package; otherwise `reanimated.cjs` could be given
  // itself.
  const isOwn =
    context.originModulePath.startsWith(folder) || /mock/.test(context.originModulePath);
  return instead[name] && !isOwn
    ? { type: 'sourceFile', filePath: path.join(folder, instead[name]) }
    : context.resolveRequest(context, name, platform);
};

module.exports = config;
