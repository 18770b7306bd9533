import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { extname } from 'node:path';

/**
 * From here on, `import()` takes the app's own modules, whose imports have no file endings. Of two
 * twins the browser's one runs here as well.
 */
registerHooks({
  resolve(name, context, next) {
    const { parentURL = '' } = context;
    const isInApp = parentURL.includes('/src/') && !parentURL.includes('/node_modules/');
    const isOurs = isInApp && name.startsWith('.');
    const ending = isOurs && existsSync(new URL(`${name}.web.ts`, parentURL)) ? '.web.ts' : '.ts';
    const found = next(isOurs && !extname(name) ? `${name}${ending}` : name, context);
    return found.url.endsWith('.ts') ? { ...found, format: 'module-typescript' } : found;
  },
});
