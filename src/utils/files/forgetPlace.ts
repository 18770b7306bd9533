/**
 * Walks through a film's boxes from header to header, without reading the pictures, until it meets
 * "moov". That box is read whole, the digits of its locations become zeros, and it is written back
 * to the same place if there were any. Signs and points stay, so no length changes and the sizes
 * noted in the file remain right. The offset is set before each read and write.
 */
type OpenFile = {
  offset: number | null;
  size: number | null;
  readBytes(length: number): Promise<Uint8Array>;
  writeBytes(bytes: Uint8Array): Promise<void>;
};

/** As cameras note it: +10.7757+106.7004+012.300/ */
const PLACE = /^[+-]\d+\.\d+[+-]\d+\.\d+([+-]\d+(\.\d+)?)?\//;
const LONGEST = 48;
const HEADER = 16;
const [PLUS, MINUS, ZERO] = [43, 45, 48];

const isDigit = (byte = 0) => byte >= ZERO && byte < ZERO + 10;

/** Overwrites all locations; tells whether there were any. */
const clearPlaces = (bytes: Uint8Array) => {
  let wasThere = false;
  for (let at = 0; at < bytes.length; at += 1) {
    if (bytes[at] !== PLUS && bytes[at] !== MINUS) continue;
    // One character for each byte keeps positions in the text equal to those in the bytes.
    const text = String.fromCharCode(...bytes.subarray(at, at + LONGEST));
    const place = text.match(PLACE)?.[0] ?? '';
    for (let digit = at; digit < at + place.length; digit += 1)
      if (isDigit(bytes[digit])) bytes[digit] = ZERO;
    wasThere ||= place !== '';
  }
  return wasThere;
};

/**
 * Overwrites the location in which a phone's film (MP4 or MOV) was taken. It is stored in the
 * file's "moov" box.
 */
export const forgetPlace = async (film: OpenFile) => {
  const end = film.size ?? 0;
  for (let start = 0; start + HEADER <= end; ) {
    film.offset = start;
    const header = await film.readBytes(HEADER);
    const view = new DataView(header.buffer, header.byteOffset, HEADER);
    const short = view.getUint32(0);
    const long = view.getUint32(8) * 2 ** 32 + view.getUint32(12);
    // A size of 0 means that the box reaches to the end of the file.
    const length = short === 1 ? long : short || end - start;
    // Such a box can't hold its own header, and a length of 0 would keep the loop in place
    // forever.
    if (length < 8) return;
    if (String.fromCharCode(...header.subarray(4, 8)) === 'moov') {
      film.offset = start;
      const directory = await film.readBytes(length);
      if (!clearPlaces(directory)) return;
      film.offset = start;
      await film.writeBytes(directory);
      return;
    }
    start += length;
  }
};
