import { fileName } from './fileName';

/** What the browser knows of a picked or resized file. */
export const fileInfo = async (uri: string) => {
  const { type, size } = await (await fetch(uri)).blob();
  return { name: fileName(uri, type.slice(type.indexOf('/') + 1)), type, size };
};
