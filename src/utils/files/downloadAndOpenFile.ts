import { loadFromWeb } from './loadFromWeb';
import { openUrl } from './openUrl';
import { endingOf, remoteFileName } from './remoteFileName';
import { viewFile } from './viewFile';

type Options = {
  name?: string;
  /** The doctor wants to find it again. */
  isKept?: boolean;
};

/** Returns at once; `done` runs when the transfer has ended, well or badly. */
export const downloadAndOpenFile = (
  url: string,
  done: () => void,
  { name = 'TaiLieu', isKept }: Options = {},
) => {
  const ending = endingOf(url);
  loadFromWeb(url, (address) =>
    ending ? viewFile(address, remoteFileName(name, ending), isKept) : openUrl(address),
  ).finally(done);
};
