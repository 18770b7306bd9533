import { Resvg, renderAsync } from '@resvg/resvg-js';
import { taskQueue } from '../../src/utils/taskQueue.ts';

// Pictures that somebody has sent.

type Size = { width: number; height: number };

/** How each kind begins. What a sender calls it says nothing: browsers look at the content, too. */
const BEGINNINGS = { png: /^\x89PNG/, gif: /^GIF8/, jpeg: /^\xff\xd8/, webp: /^RIFF.{4}WEBP/s };

const kindOf = (content: Uint8Array) => {
  const beginning = Buffer.from(content.subarray(0, 12)).toString('latin1');
  return Object.entries(BEGINNINGS).find(([, pattern]) => pattern.test(beginning))?.[0];
};

export const isPicture = (content: Uint8Array) => !!kindOf(content);

const isWebP = (content: Uint8Array) => kindOf(content) === 'webp';

/**
 * Under the name of another kind a picture tells its size, but nothing of it is drawn. A WebP is never
 * drawn here, and tells its size only so.
 */
const hrefOf = (content: Uint8Array) => {
  const kind = isWebP(content) ? 'png' : kindOf(content);
  return `data:image/${kind};base64,${Buffer.from(content).toString('base64')}`;
};

const framed = (content: Uint8Array, frame: string, size = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" ${frame}>
    <image href="${hrefOf(content)}" ${size}/></svg>`;

/** In pixels, without unpacking it; nothing for what can't be drawn. */
export const sizeOf = (content: Uint8Array): Size | undefined => {
  const box = isPicture(content)
    ? new Resvg(framed(content, 'width="9" height="9"')).getBBox()
    : undefined;
  return box && { width: Math.round(box.width), height: Math.round(box.height) };
};

/** As 32 bits, which in a bitmap that stands on its head are those of a negative number */
const bitmapPixels = (content: Buffer) =>
  Math.abs(content.readInt32LE(18)) * Math.abs(content.readInt32LE(22));

/**
 * An AVIF names its sizes, also those of its parts, in boxes that begin so. One photo in a thousand has
 * the four letters alone by chance.
 */
const SIZE_BOX = 'ispe\0';

const avifPixels = (content: Buffer) => {
  const sizes: number[] = [];
  for (let at = content.indexOf(SIZE_BOX); at >= 0; at = content.indexOf(SIZE_BOX, at + 1))
    if (at + 16 <= content.length)
      sizes.push(content.readUInt32BE(at + 8) * content.readUInt32BE(at + 12));
  // One that doesn't name its size may have any.
  return sizes.length > 0 ? Math.max(...sizes) : Number.POSITIVE_INFINITY;
};

const asBuffer = ({ buffer, byteOffset, length }: Uint8Array) =>
  Buffer.from(buffer, byteOffset, length);

/** In the flags of a WebP */
const ANIMATION = 2;

/** Of several pictures, which browsers unpack again and again while they are in sight */
export const isMoving = (bytes: Uint8Array) => {
  const content = asBuffer(bytes);
  const beginning = content.toString('latin1', 0, 16);
  if (beginning.startsWith('\x89PNG'))
    return content.subarray(0, content.indexOf('IDAT')).includes('acTL');
  if (beginning.endsWith('WEBPVP8X')) return ((content[20] ?? 0) & ANIMATION) > 0;
  return /^(GIF8|.{4}ftypavis)/s.test(beginning);
};

/** How many pixels whoever sees the file has to unpack, also of kinds that only browsers draw */
export const pixelsOf = (bytes: Uint8Array) => {
  const content = asBuffer(bytes);
  const beginning = content.toString('latin1', 0, 64);
  if (beginning.startsWith('BM') && content.length > 26) return bitmapPixels(content);
  if (/^.{4}ftyp.*(avi[fs]|mif1|hei[cx])/s.test(beginning)) return avifPixels(content);
  const { width, height } = sizeOf(content) ?? { width: 0, height: 0 };
  return width * height;
};

/** One at a time: a large picture takes hundreds of megabytes. */
const inTurn = taskQueue();

/** Of each sender only one waits there: behind his thousands, nobody would see a photo any more. */
const queues = new Map<unknown, typeof inTurn>();

const queueOf = (sender: unknown) => {
  const queue = queues.get(sender) ?? taskQueue();
  queues.set(sender, queue);
  return queue;
};

/** In bytes: phones load pictures as soon as a list shows them. The app sends smaller ones. */
export const HEAVIEST_PICTURE = 5_000_000;

/** A picture of a few pixels may come with megabytes that nobody sees. */
const isHeavy = (content: Uint8Array, { width, height }: Size) =>
  content.length > (isMoving(content) ? HEAVIEST_PICTURE : 4 * width * height + 100_000);

/** In bytes: a WebP up to here is shown as it came. */
const HEAVIEST_WEBP = 1_000_000;

/**
 * Fits the picture into this size and keeps its shape; nothing if it is no larger. That may take
 * seconds, in which the server goes on answering.
 */
export const shrunk = async (content: Uint8Array, { width, height }: Size, sender?: number) => {
  const own = sizeOf(content);
  const scale = own ? Math.min(width / own.width, height / own.height, 1) : 1;
  if (!own || (scale === 1 && !isHeavy(content, own))) return undefined;
  if (isWebP(content) && content.length < HEAVIEST_WEBP) return undefined;
  const box = `width="${Math.ceil(own.width * scale)}" height="${Math.ceil(own.height * scale)}"`;
  const draw = () => renderAsync(framed(content, box, box));
  const drawing = await queueOf(sender)(() => inTurn(draw));
  return new Uint8Array(drawing.asPng());
};
