import { existsSync, readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';

const SERVED = /^(sandbox\/rooms\/standIn|src\/platform\/(rooms|webrtc)\/\w+)(\.ts)?$/;

/** The app's own room client as a browser takes it, for pages outside the app. */
export const browserCode = (path: string) => {
  const [, name] = path.match(SERVED) ?? [];
  const file = [`${name}.web.ts`, `${name}.ts`].find((candidate) => name && existsSync(candidate));
  return file && stripTypeScriptTypes(readFileSync(file, 'utf8'));
};
