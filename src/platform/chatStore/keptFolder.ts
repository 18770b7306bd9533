import { Directory, File, Paths } from 'expo-file-system';
import { newUUID } from '../../utils/newUUID';
import { FileGone, type KeptFiles } from './KeptFiles';

/** iOS shows the folder "Documents" to everybody who holds the phone. */
const folder = new Directory(
  Paths.document.uri.replace('/Documents', '/Library/Application%20Support'),
  'chat-files',
);

export const keptFolder: KeptFiles & { clear(): Promise<void> } = {
  async keep({ uri, name }) {
    folder.create({ intermediates: true, idempotent: true });
    const copy = `${newUUID()}${name.match(/\.\w+$/)?.[0] ?? ''}`;
    await new File(uri).copy(new File(folder, copy));
    return copy;
  },
  async addressOf(copy) {
    const file = new File(folder, copy);
    if (!file.exists) throw new FileGone();
    return file.uri;
  },
  async drop(copy) {
    new File(folder, copy).delete();
  },
  async clear() {
    if (folder.exists) folder.delete();
  },
};
