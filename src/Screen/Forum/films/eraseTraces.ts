import { mp4 } from './mp4';
import { type Part, partsIn } from './parts';
import { webm } from './webm';

/**
 * Overwrites a video's metadata: where and when it was made, by whom and with which phone. Every
 * part keeps its place and size, so that the video still plays. Returns whether the format is
 * known; otherwise nothing is changed.
 */
export const eraseTraces = (bytes: Uint8Array) => {
  const film = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const format = [mp4, webm].find(({ isFormatOf }) => isFormatOf(film));
  if (!format) return false;

  const clean = (whole: Part) => {
    const needed = format.needed[whole.name];
    if (!needed) return format.eraseIn(film, whole);
    for (const part of partsIn(format, film, whole)) {
      const isNeeded = needed.includes(part.name) && (format.isNeeded?.(film, part) ?? true);
      if (isNeeded) clean(part);
      else format.empty(film, part);
    }
  };
  clean({ name: '', start: 0, content: 0, end: bytes.length });
  return true;
};
