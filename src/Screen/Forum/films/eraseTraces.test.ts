/*
 * Builds tiny MP4 and WebM films byte by byte, hides the same trace in several of their parts, and
 * checks that eraseTraces overwrites it in place while what a player needs survives. The box and
 * track helpers write the MP4 layout, element and unknownSize the WebM one.
 */
import { eraseTraces } from './eraseTraces';

const TRACE = 'Ngoc Lan +10.7769+106.7009/';

type Content = string | Buffer;
const join = (content: Content[]) =>
  Buffer.concat(content.map((part) => (typeof part === 'string' ? Buffer.from(part) : part)));

/**
 * The size counts its own 8 bytes of head: 'PICTURES' in an mdat gives 8 + 8 = 16.
 */
const box = (name: string, ...content: Content[]) => {
  const body = join(content);
  const head = Buffer.alloc(8);
  head.writeUInt32BE(body.length + 8);
  head.write(name, 4, 'latin1');
  return join([head, body]);
};

/**
 * The kind stands 8 bytes into the hdlr and the trace 24 bytes in, just where mp4.ts reads the one
 * and starts erasing the other.
 */
const track = (kind: string, ...more: Content[]) =>
  box('trak', box('mdia', box('hdlr', Buffer.alloc(8), kind, Buffer.alloc(12), TRACE)), ...more);

/** With a size of one byte, or of eight where it has to be so */
const element = (id: string, content: Content, isLong = false) => {
  // The short form adds 0x80 to the length, so 'LENGTH' gets 0x86. It holds up to 126 bytes, as
  // 0xff would mean an unknown size.
  const body = join([content]);
  const size = isLong ? [1, 0, 0, 0, 0, 0, 0, body.length] : [0x80 + body.length];
  return join([Buffer.from(id, 'hex'), Buffer.from(size), body]);
};
const unknownSize = (id: string, ...content: Content[]) =>
  join([Buffer.from(id, 'hex'), Buffer.from([0xff]), ...content]);

const HEAD = element('1a45dfa3', '');

test.each<[string, Buffer, string[]]>([
  [
    'of a phone',
    join([
      box('ftyp', 'qt  '),
      box('mdat', 'PICTURES'),
      box('moov', track('vide', box('tkhd', Buffer.alloc(12), 'SIZE')), box('meta', TRACE)),
      box('uuid', TRACE),
    ]),
    ['PICTURES', 'vide', 'SIZE'],
  ],
  [
    'of a camera that notes where it is',
    join([box('moov', track('meta', box('tref', TRACE)), track('soun')), box('mdat', 'PICTURES')]),
    ['PICTURES', 'soun'],
  ],
  ['with something behind its end', join([box('mdat', 'PICTURES'), TRACE]), ['PICTURES']],
  [
    'of a browser, which doesn’t know how long it will be',
    join([
      HEAD,
      unknownSize(
        '18538067',
        element('1549a966', join([element('7ba9', TRACE), element('4489', 'LENGTH')])),
        element('1654ae6b', element('ae', join([element('536e', TRACE), element('86', 'V_VP8')]))),
        unknownSize('1f43b675', element('a3', 'PICTURES')),
        element('1254c367', TRACE, true),
      ),
    ]),
    ['LENGTH', 'V_VP8', 'PICTURES'],
  ],
])('a film %s keeps what it shows, and nothing else', (_, film, kept) => {
  const { length } = film;
  expect(eraseTraces(film)).toBe(true);
  expect(film).toHaveLength(length);
  expect(film.includes('Lan')).toBe(false);
  expect(film.includes('+10')).toBe(false);
  for (const part of kept) expect(film.includes(part)).toBe(true);
});

// Neither format matches: bytes 4 to 7 are dots, and the empty film is too short for both checks.
test('a film of an unknown kind stays as it is', () => {
  const film = Buffer.from(`RIFF....AVI ${TRACE}`);
  expect(eraseTraces(film)).toBe(false);
  expect(film.toString()).toContain(TRACE);
  expect(eraseTraces(Buffer.alloc(0))).toBe(false);
});
