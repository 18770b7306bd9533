import { type Format, fillWithZeros } from './parts';

const FILE_HEAD = '1a45dfa3';
const SEGMENT = '18538067';
const INFO = '1549a966';
const TRACKS = '1654ae6b';
const TRACK = 'ae';
const CLUSTER = '1f43b675';
const [MUXER, WRITER] = ['4d80', '5741'];

/** A number's first byte tells by its leading zeros how many bytes it has. */
const lengthAt = (film: DataView, at: number) => Math.clz32(film.getUint8(at)) - 23;

const bytesAt = (film: DataView, start: number, length: number) =>
  Array.from({ length }, (_, index) => film.getUint8(start + index));

/** Nothing where a recorder didn't know the size yet. */
const sizeAt = (film: DataView, at: number, length: number) => {
  const [first = 0, ...rest] = bytesAt(film, at, length);
  const mask = 0xff >> length;
  if ((first & mask) === mask && rest.every((byte) => byte === 0xff)) return undefined;
  return rest.reduce((size, byte) => size * 256 + byte, first & mask);
};

/** WebM and Matroska: what browsers record. */
export const webm: Format = {
  isFormatOf: (film) =>
    film.byteLength >= 4 && film.getUint32(0) === Number.parseInt(FILE_HEAD, 16),

  smallestPart: 2,

  partAt(film, start, end) {
    const broken = { name: 'broken', start, content: end, end };
    const nameLength = lengthAt(film, start);
    if (nameLength > 4 || start + nameLength >= end) return broken;
    const sizeLength = lengthAt(film, start + nameLength);
    const content = start + nameLength + sizeLength;
    if (sizeLength > 8 || content > end) return broken;
    const name = bytesAt(film, start, nameLength)
      .map((byte) => byte.toString(16).padStart(2, '0'))
      .join('');
    const size = sizeAt(film, start + nameLength, sizeLength);
    // The parts of a cluster without a size are read as if they stood beside it.
    if (size === undefined) return { name, start, content, end: name === SEGMENT ? end : content };
    return { name, start, content, end: Math.min(content + size, end) };
  },

  needed: {
    '': [FILE_HEAD, SEGMENT],
    [SEGMENT]: [
      ...['114d9b74', INFO, TRACKS, CLUSTER, '1c53bb6b'],
      ...['e7', 'a3', 'a0', 'a7', 'ab'],
    ],
    [INFO]: ['2ad7b1', '4489', MUXER, WRITER],
    [TRACKS]: [TRACK],
    [TRACK]: [
      // Number, kind and use
      ...['d7', '73c5', '83', 'b9', '88', '55aa', '9c', '22b59c'],
      // Codec
      ...['86', '63a2', 'aa', '56aa', '56bb', '6d80', '55ee', '41e4'],
      // Times, picture and sound
      ...['23e383', '234e7a', '23314f', '6de7', '6df8', 'e0', 'e1'],
    ],
  },

  empty(film, { start, end }) {
    fillWithZeros(film, start, end);
    const length = end - start;
    film.setUint8(start, 0xec);
    if (length < 9) return film.setUint8(start + 1, 0x80 + length - 2);
    film.setUint8(start + 1, 1);
    film.setUint32(start + 5, length - 9);
  },

  eraseIn(film, { name, content, end }) {
    if (name === MUXER || name === WRITER) fillWithZeros(film, content, end);
  },
};
