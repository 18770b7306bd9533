import { existsSync, readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';

const SERVED = /^(sandbox\/videoRooms\/standIn|src\/(platform|utils)\/[\w/]+)(\.ts)?$/;
const STORE = 'node_modules/zustand/esm/vanilla.mjs';

/** What the app's code below takes from packages, by name */
export const packages = {
  'socket.io-client': '/socket.io/socket.io.esm.min.js',
  'zustand/vanilla': `/sandbox/rooms/code/${STORE}`,
};

/** The app's own room client as a browser takes it, for pages outside the app. */
export const browserCode = (path: string) => {
  if (path === STORE) return readFileSync(path, 'utf8');
  const [, name] = path.match(SERVED) ?? [];
  const file = [`${name}.web.ts`, `${name}.ts`].find((candidate) => name && existsSync(candidate));
  return file && stripTypeScriptTypes(readFileSync(file, 'utf8'));
};
