const { getDefaultConfig } = require('expo/metro-config');
const {
  bitIndices,
  computeBitSetChunkPlan,
} = require('@expo/metro-config/build/serializer/chunking/computeBitSetChunks');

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

const SMALL = 3000;
const SEVERAL = 8;

/**
 * Small parts that several screens share come with the browser's first file. Each group of them would
 * be a file of its own, and every screen would ask for some twenty.
 */
const addSharedParts = (entry, graph) => {
  const { chunks } = computeBitSetChunkPlan([entry], graph, {});
  const groups = chunks.map(({ modules, ownerEntries }) => ({
    modules: [...modules],
    screens: [...bitIndices(ownerEntries)].length,
  }));
  const first = new Set(groups.find(({ modules }) => modules.includes(entry)).modules);
  const isSmall = (modules) =>
    modules.flatMap(({ output }) => output).reduce((sum, { data }) => sum + data.code.length, 0) <
    SMALL;
  // What they import themselves has as many screens or more, and has been looked at before.
  for (const { modules, screens } of groups.sort((a, b) => b.screens - a.screens)) {
    const isAtHand = ({ absolutePath, data }) => {
      const imported = graph.dependencies.get(absolutePath);
      return !imported || data.data.asyncType || first.has(imported) || modules.includes(imported);
    };
    if (screens < SEVERAL || !isSmall(modules)) continue;
    if (!modules.every(({ dependencies }) => [...dependencies.values()].every(isAtHand))) continue;
    for (const module of modules) {
      first.add(module);
      entry.dependencies.set(module.path, {
        absolutePath: module.path,
        data: { name: module.path, data: { key: module.path, asyncType: null, locs: [] } },
      });
    }
  }
};

const { customSerializer } = config.serializer;
config.serializer.customSerializer = (entryFile, before, graph, options) => {
  const isSplit = options.serializerOptions?.chunkingStrategy === 'granular';
  if (isSplit && graph.transformOptions.platform === 'web')
    addSharedParts(graph.dependencies.get(entryFile), graph);
  return customSerializer(entryFile, before, graph, options);
};

module.exports = config;
