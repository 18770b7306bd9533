import { newUUID } from '../../utils/newUUID';
import { sealFile, unsealFile } from '../secrets/sealer.web';
import { FileGone, type KeptFiles } from './KeptFiles';

const NAME = 'chat-files';
const pathOf = (copy: string) => `/${NAME}/${copy}`;

/** Each holds its whole file in the memory, so a copy is opened only once. */
const addresses = new Map<string, Promise<string>>();

const open = async (copy: string) => {
  const found = await caches.match(pathOf(copy), { cacheName: NAME });
  const file = found && (await unsealFile(await found.blob()).catch(() => undefined));
  if (!file) throw new FileGone();
  return URL.createObjectURL(file);
};

const close = (copy: string) => {
  addresses.get(copy)?.then(URL.revokeObjectURL, () => {});
  addresses.delete(copy);
};

/**
 * The address of a chosen file dies with the page, so its content is put aside: sealed, as it may
 * outlast a sign-out.
 */
export const keptFolder: KeptFiles & { clear(): Promise<void> } = {
  async keep({ uri }) {
    const copy = newUUID();
    const sealed = await sealFile(await (await fetch(uri)).blob());
    await (await caches.open(NAME)).put(pathOf(copy), new Response(sealed));
    return copy;
  },
  addressOf(copy) {
    const address = addresses.get(copy) ?? open(copy);
    addresses.set(copy, address);
    address.catch(() => close(copy));
    return address;
  },
  async drop(copy) {
    close(copy);
    await (await caches.open(NAME)).delete(pathOf(copy));
  },
  async clear() {
    for (const copy of addresses.keys()) close(copy);
    await globalThis.caches?.delete(NAME);
  },
};
