import { straightText } from '../tameText';

/** The ending of the file behind an address; a page has none. */
export const endingOf = (url: string) => {
  const [path = ''] = url.replace(/^https?:\/\/[^/?#]*/i, '').split(/[#?]/);
  return path.match(/\.([^./]*)$/)?.[1]?.trim() ?? '';
};

/** A name from outside as the last part of a path, with the file's ending. */
export const remoteFileName = (name: string, ending: string) => {
  const safe = straightText(name)
    .replace(/[/\\:*?"<>|\p{Cc}]+/gu, '-')
    .replace(/^[.\s]+/, '')
    .trim();
  const hasEnding = !ending || safe.toLowerCase().endsWith(`.${ending.toLowerCase()}`);
  return hasEnding ? safe : `${safe}.${ending}`;
};
