import { hospitalTime } from './hospitalClock';
import { TIME_AND_DAY } from './timeFormats';

/** "Minh Anh • 09:05 03/02/2026", below a note that any colleague may write anew */
export const authorText = (author?: { name: string } | null, writtenAt?: string) =>
  [author?.name, writtenAt && hospitalTime(writtenAt).format(TIME_AND_DAY)]
    .filter(Boolean)
    .join(' • ');
