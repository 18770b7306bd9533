import { straightText } from '../tameText';

/** The ending of the file behind an address; a page has none. */
export const endingOf = (url: string) => {
  const [path = ''] = url.replace(/^https?:\/\/[^/?#]*/i, '').split(/[#?]/);
  return path.match(/\.([^./]*)$/)?.[1]?.trim() ?? '';
};

export const withEnding = (name: string, ending: string) =>
  !ending || name.toLowerCase().endsWith(`.${ending.toLowerCase()}`) ? name : `${name}.${ending}`;

/** A name from outside as the last part of a path, with the file's ending. */
export const remoteFileName = (name: string, ending: string) => {
  const safe = straightText(name)
    .replace(/[/\\:*?"<>|\p{Cc}]+/gu, '-')
    .replace(/^[.\s]+/, '')
    .trim();
  return withEnding(safe, ending);
};
