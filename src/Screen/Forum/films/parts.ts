/** A film is made of parts, which hold further parts or content. */
export type Part = { name: string; start: number; content: number; end: number };

export type Format = {
  isFormatOf: (film: DataView) => boolean;
  partAt: (film: DataView, start: number, end: number) => Part;
  smallestPart: number;
  /** What a film needs to be played, by the part that it stands in; "" is the film itself. */
  needed: Record<string, string[]>;
  isNeeded?: (film: DataView, part: Part) => boolean;
  /** Makes it a part that players skip. */
  empty: (film: DataView, part: Part) => void;
  /** Erases metadata inside a part that players need. */
  eraseIn: (film: DataView, part: Part) => void;
};

export const partsIn = (format: Format, film: DataView, { content, end }: Part) => {
  const parts: Part[] = [];
  for (let at = content; at + format.smallestPart <= end; at = parts.at(-1)?.end ?? end)
    parts.push(format.partAt(film, at, end));
  return parts;
};

export const fillWithZeros = (film: DataView, start: number, end: number) => {
  if (start < end) new Uint8Array(film.buffer, film.byteOffset + start, end - start).fill(0);
};
