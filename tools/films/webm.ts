/**
 * Turns encoded VP8 frames into the bytes of one WebM film. Small helpers make the raw values,
 * element puts a name and a length before them, and webmOf nests the elements from the inside out.
 * Each key frame opens a cluster, and a table ahead of the clusters gives their times and places.
 * The size of that table must therefore be known before the first place is written.
 */
export type Frame = { data: number[]; isKey: boolean };

export type Film = { width: number; height: number; rate: number; seconds: number };

const numberOf = (value: number, size: number) => {
  const bytes = Buffer.alloc(size);
  bytes.writeUIntBE(value, 0, size);
  return bytes;
};

const decimal = (value: number) => {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(value);
  return bytes;
};

/** An element of the container: its name, its length and its content */
const element = (name: string, ...content: Uint8Array[]) => {
  const body = Buffer.concat(content);
  // The bit 0x10 says that the length takes four bytes, which leaves 28 bits for it: a body of 5
  // bytes gives 10 00 00 05. A body has to stay below 2^28 bytes.
  const length = numberOf(body.length, 4);
  length.writeUInt8((length[0] ?? 0) | 0x10);
  return Buffer.concat([Buffer.from(name, 'hex'), length, body]);
};

const text = (value: string) => Buffer.from(value);

/** Puts VP8 frames into a WebM film. Players find its length and its key frames. */
export const webmOf = (frames: Frame[], { width, height, rate, seconds }: Film) => {
  const header = element(
    '1a45dfa3',
    element('4282', text('webm')),
    element('4287', numberOf(4, 1)),
    element('4285', numberOf(2, 1)),
  );
  const info = element(
    '1549a966',
    element('2ad7b1', numberOf(1_000_000, 3)),
    element('4489', decimal(seconds * 1000)),
    element('4d80', text('zeva')),
    element('5741', text('zeva')),
  );
  const tracks = element(
    '1654ae6b',
    element(
      'ae',
      element('d7', numberOf(1, 1)),
      element('73c5', numberOf(1, 1)),
      element('83', numberOf(1, 1)),
      element('86', text('V_VP8')),
      element('e0', element('b0', numberOf(width, 2)), element('ba', numberOf(height, 2))),
    ),
  );

  const clusters: Buffer[] = [];
  const places: Buffer[] = [];
  // Places count from the start of the segment's content. The table needs 8 bytes for its own name
  // and length, and 34 for each key frame; whoever changes an entry's fields must change CUE too,
  // or the places point wrong.
  const cuesSize = 4 + 4 + frames.filter(({ isKey }) => isKey).length * CUE;
  let at = info.length + tracks.length + cuesSize;
  // Frames before the first key frame belong to no cluster and are left out.
  const starts = frames.flatMap(({ isKey }, index) => (isKey ? index : []));
  for (const [place, start] of starts.entries()) {
    const time = Math.round((start * 1000) / rate);
    const blocks = frames.slice(start, starts[place + 1]).map(({ data, isKey }, index) => {
      // Counts from the cluster's own time, in milliseconds: at 15 frames a second, with key
      // frames at 0 and 30, frame 31 gets 67 in the cluster of 2000.
      const later = Math.round((index * 1000) / rate);
      const head = Buffer.concat([
        numberOf(0x81, 1),
        numberOf(later, 2),
        numberOf(isKey ? 0x80 : 0, 1),
      ]);
      return element('a3', head, Buffer.from(data));
    });
    const cluster = element('1f43b675', element('e7', numberOf(time, 4)), ...blocks);
    const track = element('b7', element('f7', numberOf(1, 1)), element('f1', numberOf(at, 4)));
    places.push(element('bb', element('b3', numberOf(time, 4)), track));
    clusters.push(cluster);
    at += cluster.length;
  }
  return Buffer.concat([
    header,
    element('18538067', info, tracks, element('1c53bb6b', ...places), ...clusters),
  ]);
};

/** The length of one entry of the table of key frames */
const CUE = 5 + (5 + 4) + (5 + (5 + 1) + (5 + 4));
