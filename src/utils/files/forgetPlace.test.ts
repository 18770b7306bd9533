import { forgetPlace } from './forgetPlace';

const box = (name: string, content: string | Buffer, isLong = false) => {
  const header = Buffer.alloc(isLong ? 16 : 8);
  const size = header.length + content.length;
  // A size of 1 says that the real one follows the name as 64 bits. Sizes count characters, so
  // text content must be ASCII.
  header.writeUInt32BE(isLong ? 1 : size);
  header.write(name, 4);
  if (isLong) header.writeBigUInt64BE(BigInt(size), 8);
  return Buffer.concat([header, Buffer.from(content)]);
};

const film = (place: string) =>
  Buffer.concat([
    box('ftyp', 'qt  0000'),
    // What only looks like a place among the pictures stays.
    box('mdat', '+10.7757+106.7004/ frames', true),
    box('moov', Buffer.concat([box('trak', '-1.5+2'), box('meta', `location${place} 2026-12-24`)])),
    box('free', 'rest'),
  ]);

const inMemory = (bytes: Buffer) => ({
  offset: 0,
  size: bytes.length,
  async readBytes(length: number) {
    // This is a copy, so a change reaches the film only through `writeBytes`.
    return new Uint8Array(bytes.subarray(this.offset, this.offset + length));
  },
  async writeBytes(written: Uint8Array) {
    bytes.set(written, this.offset);
  },
});

test('a film says no longer where it was taken, and nothing else in it changes', async () => {
  const bytes = film('+10.7757+106.7004+012.300/');
  await forgetPlace(inMemory(bytes));
  expect(bytes.toString()).toBe(film('+00.0000+000.0000+000.000/').toString());
});

test('what is no film stays as it is', async () => {
  // The last content claims a box of 2 bytes, less than its own header, which ends the search.
  for (const content of ['', 'abc', '\0\0\0\u0002abcd and more than a header']) {
    const bytes = Buffer.from(content);
    await forgetPlace(inMemory(bytes));
    expect(bytes.toString()).toBe(content);
  }
});
