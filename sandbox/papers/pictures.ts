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

/** One at a time: a large picture takes hundreds of megabytes. */
const inTurn = taskQueue();

/** In bytes: phones load pictures as soon as a list shows them. The app sends smaller ones. */
export const HEAVIEST_PICTURE = 5_000_000;

/** In bytes: a WebP up to here is shown as it came. */
const HEAVIEST_WEBP = 1_000_000;

/**
 * Fits the picture into this size and keeps its shape; nothing if it is no larger. That may take
 * seconds, in which the server goes on answering.
 */
export const shrunk = async (content: Uint8Array, { width, height }: Size) => {
  const own = sizeOf(content);
  const scale = own ? Math.min(width / own.width, height / own.height, 1) : 1;
  if (!own || scale === 1) return undefined;
  if (isWebP(content) && content.length < HEAVIEST_WEBP) return undefined;
  const box = `width="${Math.ceil(own.width * scale)}" height="${Math.ceil(own.height * scale)}"`;
  const draw = () => renderAsync(framed(content, box, box));
  const drawing = await inTurn(draw);
  return new Uint8Array(drawing.asPng());
};
