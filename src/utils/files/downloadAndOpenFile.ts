import { endingOf } from './fileTypes';
import { loadFromWeb } from './loadFromWeb';
import { openUrl } from './openUrl';
import { remoteFileName } from './remoteFileName';
import { viewFile } from './viewFile';
import type { ViewOptions } from './viewOptions';

type Options = ViewOptions & {
  name?: string;
  /** Of the file, where its address doesn't tell it */
  ending?: string;
};

/** Returns at once; `done` runs when the transfer has ended, well or badly. */
export const downloadAndOpenFile = (
  url: string,
  done: () => void,
  {
    name = 'TaiLieu',
    ending = endingOf(url),
    isKept,
    patient,
    isAwaited = () => true,
  }: Options = {},
) => {
  loadFromWeb(
    url,
    (address) =>
      // Whoever saves a picture gets no page instead, whatever address a colleague has given it.
      ending || isKept
        ? viewFile(address, remoteFileName(name, ending), { isKept, patient, isAwaited })
        : openUrl(address),
    () => isKept || isAwaited(),
  ).finally(done);
};
