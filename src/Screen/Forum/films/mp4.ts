import { type Format, fillWithZeros, type Part, partsIn } from './parts';

const HEAD = 8;

const nameAt = (film: DataView, at: number) =>
  String.fromCharCode(...[0, 1, 2, 3].map((index) => film.getUint8(at + index)));

const handlerOf = (film: DataView, track: Part) => {
  const find = (whole: Part | undefined, wanted: string) =>
    whole && partsIn(mp4, film, whole).find(({ name }) => name === wanted);
  const handler = find(find(track, 'mdia'), 'hdlr');
  return handler && nameAt(film, handler.content + 8);
};

/** MP4 and QuickTime: what phones record. */
export const mp4: Format = {
  isFormatOf: (film) =>
    film.byteLength >= HEAD &&
    ['ftyp', 'wide', 'moov', 'mdat', 'free', 'skip'].includes(nameAt(film, 4)),

  smallestPart: HEAD,

  partAt(film, start, end) {
    const size = film.getUint32(start);
    const isLong = size === 1 && start + 16 <= end;
    const head = isLong ? 16 : HEAD;
    // Ignores the upper half of the size, which only files over 4 GB need.
    const length = isLong ? film.getUint32(start + 12) : size;
    const isWhole = length >= head && start + length <= end;
    return {
      name: nameAt(film, start + 4),
      start,
      content: start + head,
      end: isWhole ? start + length : end,
    };
  },

  needed: {
    '': ['ftyp', 'styp', 'wide', 'moov', 'sidx', 'moof', 'mdat', 'mfra'],
    moov: ['mvhd', 'trak', 'mvex'],
    trak: ['tkhd', 'tapt', 'edts', 'tref', 'mdia'],
    mdia: ['mdhd', 'hdlr', 'minf'],
  },

  /** Some cameras add a track that tells where they were at each moment. */
  isNeeded: (film, part) => part.name !== 'trak' || handlerOf(film, part) !== 'meta',

  empty(film, { start, end }) {
    fillWithZeros(film, start, end);
    film.setUint32(start, end - start);
    for (const [index, letter] of [...'free'].entries())
      film.setUint8(start + 4 + index, letter.charCodeAt(0));
  },

  eraseIn(film, { name, content, end }) {
    // The maker's name
    if (name === 'hdlr') fillWithZeros(film, content + 24, end);
    if (!['mvhd', 'tkhd', 'mdhd'].includes(name)) return;
    // When it was made and changed
    const timeSize = film.getUint8(content) === 1 ? 8 : 4;
    fillWithZeros(film, content + 4, content + 4 + 2 * timeSize);
  },
};
