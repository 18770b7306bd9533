import { loadFromWeb } from './loadFromWeb';
import { openUrl } from './openUrl';
import { endingOf, remoteFileName } from './remoteFileName';
import { viewFile } from './viewFile';
import type { ViewOptions } from './viewOptions';

type Options = ViewOptions & { name?: string };

/** Returns at once; `done` runs when the transfer has ended, well or badly. */
export const downloadAndOpenFile = (
  url: string,
  done: () => void,
  { name = 'TaiLieu', isKept, isAwaited = () => true }: Options = {},
) => {
  const ending = endingOf(url);
  loadFromWeb(
    url,
    (address) =>
      ending
        ? viewFile(address, remoteFileName(name, ending), { isKept, isAwaited })
        : openUrl(address),
    () => isKept || isAwaited(),
  ).finally(done);
};
