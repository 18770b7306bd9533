const { getDefaultConfig } = require('expo/metro-config');
const { licencesOf } = require('./tools/licences.cjs');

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

const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (entry, modules, graph, options) => {
  const code = await customSerializer(entry, modules, graph, options);
  // The licences of its packages have to go along with each copy of the app.
  code.artifacts?.push({
    type: 'txt',
    filename: 'licences.txt',
    source: licencesOf([...modules.map(({ path }) => path), ...graph.dependencies.keys()]),
    metadata: {},
  });
  // While developing, a screen's code comes when it first opens, and says here where it's from.
  // Without that, neither errors nor `whatDraws.web.ts` could name its lines.
  const isPart = options.dev && options.modulesOnly && typeof code === 'string';
  return isPart ? `${code}\n//# sourceURL=${options.sourceUrl}` : code;
};

module.exports = config;
