/*
 * Turns drawings into the bytes of PNG and GIF files. A drawing becomes SVG, then a bitmap, and
 * `index` reduces one or more bitmaps to a shared palette with one colour number per pixel.
 * `toPng` assembles its file from chunks by hand, while `toGif` leaves the encoding to gifenc.
 * Pixels stay multiplied by their alpha until `index` builds the palette, which holds plain
 * colours.
 */
import { createRequire } from 'node:module';
import { crc32, deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';
import gifenc from 'gifenc';
import { type Animation, type Drawing, toSvg } from './drawing.ts';

/**
 * ES modules have no `require` of their own; this one finds the font files wherever the package is
 * installed, and throws on import if it is absent.
 */
const { resolve } = createRequire(import.meta.url);
export const fontFiles = ['600SemiBold/Inter_600SemiBold.ttf', '700Bold/Inter_700Bold.ttf'].map(
  (file) => resolve(`@expo-google-fonts/inter/${file}`),
);

interface Bitmap {
  width: number;
  height: number;
  /** Red, green, blue and alpha of each pixel, the colours multiplied by the alpha. */
  pixels: Buffer;
}

const rasterize = (drawing: Drawing, background?: string): Bitmap => {
  // Only the width is set, so the height follows from the drawing's proportions. Fonts are loaded
  // just for drawings with text, and system fonts stay off so that the result does not depend on
  // the machine.
  const image = new Resvg(toSvg(drawing), {
    background,
    fitTo: { mode: 'width', value: drawing.pixels },
    font: {
      loadSystemFonts: false,
      fontFiles: drawing.content.includes('<text') ? fontFiles : [],
      defaultFontFamily: 'Inter',
    },
  }).render();
  return { width: image.width, height: image.height, pixels: image.pixels };
};

/**
 * Used for multiplied colours inside `index` and for plain ones in the palette it returns.
 */
type Color = [red: number, green: number, blue: number, alpha: number];

/**
 * The colours of the bitmaps and, for each bitmap, the colour number of each pixel. Where there are
 * more than `limit` colours the rarest, all of them soft edges, take the nearest one that is kept.
 */
const index = (bitmaps: readonly Bitmap[], limit: number) => {
  const counts = new Map<number, number>();
  // `at` counts pixels, not bytes. The four bytes become one unsigned number with red on top, so
  // opaque red reads as 0xFF0000FF.
  const read = ({ pixels }: Bitmap, at: number) => pixels.readUInt32BE(at * 4);
  for (const bitmap of bitmaps) {
    for (let at = 0; at < bitmap.width * bitmap.height; at += 1) {
      const color = read(bitmap, at);
      counts.set(color, (counts.get(color) ?? 0) + 1);
    }
  }
  // Most used first; ties go by value, which keeps the palette order the same from run to run.
  const colors = [...counts].sort((a, b) => b[1] - a[1] || a[0] - b[0]).map(([color]) => color);
  // The shift must be unsigned: with `>>` a red of 128 or more would come out negative.
  const split = (color: number): Color => [
    color >>> 24,
    (color >>> 16) & 255,
    (color >>> 8) & 255,
    color & 255,
  ];
  const kept = colors.slice(0, limit).map(split);
  // Compares squared distances over all four multiplied channels, alpha included. On a tie the
  // earlier, more frequent colour wins.
  const nearest = (color: Color) => {
    let best = 0;
    let least = Number.POSITIVE_INFINITY;
    for (const [number, other] of kept.entries()) {
      const distance = other.reduce((sum, part, i) => sum + (part - (color[i] ?? 0)) ** 2, 0);
      if (distance < least) {
        least = distance;
        best = number;
      }
    }
    return best;
  };
  const numbers = new Map(
    colors.map((color, number) => [color, number < limit ? number : nearest(split(color))]),
  );
  return {
    palette: kept.map(([red, green, blue, alpha]): Color => {
      // Undoes the multiplication: 64 at alpha 128 gives 127.5, rounded to 128. Alpha 0 yields 0
      // instead of a division by zero.
      const plain = (part: number) => (alpha ? Math.min(255, Math.round((part * 255) / alpha)) : 0);
      return [plain(red), plain(green), plain(blue), alpha];
    }),
    images: bitmaps.map((bitmap) =>
      Uint8Array.from(
        { length: bitmap.width * bitmap.height },
        (_, at) => numbers.get(read(bitmap, at)) ?? 0,
      ),
    ),
  };
};

const chunk = (type: string, data: Uint8Array) => {
  // The checksum covers type and data but not the length, and the length counts the data alone.
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(4);
  frame.writeUInt32BE(data.length);
  const checksum = Buffer.alloc(4);
  checksum.writeUInt32BE(crc32(body));
  return Buffer.concat([frame, body, checksum]);
};

/** A PNG with a colour table, which is a third of the size of one without. */
export const toPng = (drawing: Drawing, background?: string) => {
  const bitmap = rasterize(drawing, background);
  const { width, height } = bitmap;
  // Each pixel is stored in one byte, so 256 colours are the most it can number.
  const { palette, images } = index([bitmap], 256);
  const rows = Buffer.alloc(height * (width + 1));
  for (let y = 0; y < height; y += 1) {
    // Each row starts with a filter byte, left at 0 for no filter. With width 3, row 1 takes
    // pixels 3 to 5 and writes them from offset 5.
    rows.set(images[0]?.subarray(y * width, (y + 1) * width) ?? [], y * (width + 1) + 1);
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Eight bits per pixel and colour type 3, a palette. The last three bytes stay 0: standard
  // compression and filtering, no interlacing.
  header.set([8, 3], 8);
  // The order matters: PNG wants the palette before its alpha values, and both before the image
  // data.
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', Uint8Array.from(palette.flatMap((color) => color.slice(0, 3)))),
    chunk(
      'tRNS',
      Uint8Array.from(palette, (color) => color[3]),
    ),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', new Uint8Array()),
  ]);
};

/** GIFs have one transparent colour: what is mostly see-through turns into it, the rest is solid. */
const harden = (drawing: Drawing, matte: string): Bitmap => {
  const shape = rasterize(drawing);
  const solid = rasterize(drawing, matte);
  // Walks the alpha bytes. Below 64 all four bytes are cleared, so every see-through pixel reads
  // as the same colour 0; from 64 up the pixel keeps its blend with the matte.
  for (let at = 3; at < shape.pixels.length; at += 4) {
    if ((shape.pixels[at] ?? 0) < 64) solid.pixels.fill(0, at - 3, at + 1);
  }
  return solid;
};

export const toGif = ({ frames, delay, matte }: Animation) => {
  const bitmaps = frames.map((frame) =>
    matte ? harden(frame, matte) : rasterize(frame, '#FFFFFF'),
  );
  // All frames are indexed together, so a colour number means the same in each, and the palette
  // passed with the first frame serves the later ones.
  const { palette, images } = index(bitmaps, 24);
  // This is -1 when no kept colour is see-through; transparency is then off and the index passed
  // on is 0.
  const transparentIndex = palette.findIndex((color) => color[3] === 0);
  const gif = gifenc.GIFEncoder();
  for (const [number, image] of images.entries()) {
    gif.writeFrame(image, bitmaps[number]?.width ?? 0, bitmaps[number]?.height ?? 0, {
      palette: number === 0 ? palette : undefined,
      delay,
      transparent: transparentIndex >= 0,
      transparentIndex: Math.max(0, transparentIndex),
    });
  }
  // Writes the end marker, so it must come before the bytes are taken.
  gif.finish();
  return gif.bytes();
};
