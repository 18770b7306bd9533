import { newUUID } from '../../utils/newUUID';
import { FileGone, type KeptFiles } from './KeptFiles';

const NAME = 'chat-files';
const pathOf = (copy: string) => `/${NAME}/${copy}`;

/** The address of a chosen file dies with the page, so its content is put aside. */
export const keptFolder: KeptFiles & { clear(): Promise<void> } = {
  async keep({ uri }) {
    const copy = newUUID();
    const folder = await caches.open(NAME);
    await folder.put(pathOf(copy), await fetch(uri));
    return copy;
  },
  async addressOf(copy) {
    const found = await caches.match(pathOf(copy), { cacheName: NAME });
    if (!found) throw new FileGone();
    return URL.createObjectURL(await found.blob());
  },
  async drop(copy) {
    await (await caches.open(NAME)).delete(pathOf(copy));
  },
  async clear() {
    await globalThis.caches?.delete(NAME);
  },
};
