import { loadFromWeb } from './loadFromWeb';
import { openUrl } from './openUrl';
import { endingOf, remoteFileName } from './remoteFileName';
import { viewFile } from './viewFile';

/** Returns at once; `done` runs when the transfer has ended, well or badly. */
export const downloadAndOpenFile = (url: string, done: () => void, name = 'TaiLieu') => {
  const ending = endingOf(url);
  loadFromWeb(url, (address) =>
    ending ? viewFile(address, remoteFileName(name, ending), true) : openUrl(address),
  ).finally(done);
};
