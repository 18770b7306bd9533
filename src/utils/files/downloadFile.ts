import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { tell } from '../tell';
import { checkWritePermisson } from './checkWritePermisson';
import { endingOf } from './fileTypes';
import { loadFromWeb } from './loadFromWeb';
import { remoteFileName } from './remoteFileName';
import { saveFile } from './saveFile';
import { viewFile } from './viewFile';
import type { ViewOptions } from './viewOptions';

const say = (key: TextKey) => tell(translate(key), { at: 'bottom', isSmall: true, time: 1000 });

const nameByTime = () => {
  const now = new Date();
  return `zeva_document_${Math.floor(now.getTime() + now.getSeconds() / 2)}`;
};

/** Saves a file for the doctor, or only shows it, if he still waits for it then: `openAfter`. */
export const downloadFile = async (
  url: string,
  openAfter = false,
  fileName: string | null = null,
  { isAwaited = () => true, patient }: Omit<ViewOptions, 'isKept'> = {},
) => {
  if (!(await checkWritePermisson())) return;
  const isWanted = () => !openAfter || isAwaited();
  const load = async (address: string) => {
    if (!url.includes('.')) return;
    const name = remoteFileName(fileName || nameByTime(), endingOf(url));
    say('common.dowloading');
    await (openAfter ? viewFile(address, name, { isAwaited, patient }) : saveFile(address, name));
    if (isWanted()) say('common.dowloadSuccess');
  };
  await loadFromWeb(url, load, isWanted);
};
