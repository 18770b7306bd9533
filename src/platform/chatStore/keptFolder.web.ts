import { newUUID } from '../../utils/newUUID';
import { sealFile, unsealFile } from '../secrets/sealer.web';
import { FileGone, type KeptFiles } from './KeptFiles';

const NAME = 'chat-files';
const pathOf = (copy: string) => `/${NAME}/${copy}`;

/**
 * The address of a chosen file dies with the page, so its content is put aside: sealed, as it may
 * outlast a sign-out. Phones shut the app's own folder themselves.
 */
export const keptFolder: KeptFiles & { clear(): Promise<void> } = {
  async keep({ uri }) {
    const copy = newUUID();
    const sealed = await sealFile(await (await fetch(uri)).blob());
    await (await caches.open(NAME)).put(pathOf(copy), new Response(sealed));
    return copy;
  },
  async addressOf(copy) {
    const found = await caches.match(pathOf(copy), { cacheName: NAME });
    const file = found && (await unsealFile(await found.blob()).catch(() => undefined));
    if (!file) throw new FileGone();
    return URL.createObjectURL(file);
  },
  async drop(copy) {
    await (await caches.open(NAME)).delete(pathOf(copy));
  },
  async clear() {
    await globalThis.caches?.delete(NAME);
  },
};
