import { straightText } from '../tameText';

export const withEnding = (name: string, ending: string) =>
  !ending || name.toLowerCase().endsWith(`.${ending.toLowerCase()}`) ? name : `${name}.${ending}`;

/** What a phone or computer runs when it is opened. Windows shows "Lịch trực.pdf.scr" without its end. */
const PROGRAM =
  /\.(apk|app|bat|chm|cmd|com|cpl|exe|hta|jar|jnlp|jse?|lnk|ms[cip]|pif|ps1|reg|scr|url|vb[es]?|ws[cfh]|xll)[.\s]*$/i;

/** A name from outside as the last part of a path, with the file's ending. A program opens as a text. */
export const remoteFileName = (name: string, ending: string) => {
  const safe = straightText(name)
    .replace(/[/\\:*?"<>|\p{Cc}]+/gu, '-')
    .replace(/^[.\s]+/, '')
    .trim();
  const named = withEnding(safe, ending);
  return PROGRAM.test(named) ? `${named}.txt` : named;
};
