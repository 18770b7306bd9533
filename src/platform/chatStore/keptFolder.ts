import { Directory, File, Paths } from 'expo-file-system';
import { newUUID } from '../../utils/newUUID';
import { sealFile, unsealFile } from '../secrets/sealedFiles';
import { FileGone, type KeptFiles } from './KeptFiles';

/** iOS shows the folder "Documents" to everybody who holds the phone. */
const folder = new Directory(
  Paths.document.uri.replace('/Documents', '/Library/Application%20Support'),
  'chat-files',
);

/** Readable, for the screen and for sending. They go with the sign-out, and the phone may take them. */
const opened = new Directory(Paths.cache, 'chat-files');

const openedOf = (copy: string) => new File(opened, copy);
const sealedOf = (copy: string) => new File(folder, `${copy}.sealed`);

const opening = new Map<string, Promise<string>>();

const open = async (copy: string) => {
  const [file, sealed] = [openedOf(copy), sealedOf(copy)];
  if (!sealed.exists) throw new FileGone();
  if (!file.exists) {
    const part = new File(opened, `${copy}.part`);
    await unsealFile(sealed, part);
    await part.move(file);
  }
  return file.uri;
};

/** Files that may outlast a sign-out: sealed, as they show patients. */
export const keptFolder: KeptFiles & { clear(): Promise<void> } = {
  async keep({ uri, name }) {
    for (const place of [folder, opened]) place.create({ intermediates: true, idempotent: true });
    const copy = `${newUUID()}${name.match(/\.\w+$/)?.[0] ?? ''}`;
    await new File(uri).copy(openedOf(copy));
    await sealFile(openedOf(copy), sealedOf(copy));
    return copy;
  },
  addressOf(copy) {
    const address = opening.get(copy) ?? open(copy).finally(() => opening.delete(copy));
    opening.set(copy, address);
    return address;
  },
  async drop(copy) {
    for (const file of [openedOf(copy), sealedOf(copy)]) if (file.exists) file.delete();
  },
  async clear() {
    for (const place of [folder, opened]) if (place.exists) place.delete();
  },
};
