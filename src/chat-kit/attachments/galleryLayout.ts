import type { ChatAttachment } from '../../platform/chat/records';
import { within } from '../../utils/plausible';
import { windowWidth } from '../../utils/window';

type GallerySize = {
  /** Of everything but a single picture of known size */
  grid: number;
  min: number;
  maxWidth: number;
  maxHeight: number;
};

const width = Math.min(Math.round(windowWidth * 0.66), 280);

const gallerySize: GallerySize = { grid: width, min: 90, maxWidth: width, maxHeight: 300 };

type Box = { width: number; height: number };

/** One picture of a message and the room it gets, in points */
export type Tile = Box & { attachment: ChatAttachment };

type GalleryLayout = Box & {
  /** Whether the groups stand side by side, each from top to bottom; else they are rows. */
  isColumns?: boolean;
  groups: Tile[][];
};

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** What its sender says of a picture may be anything. */
export const sideOf = within(Number.MAX_VALUE);

const numberIn = (url: string | undefined, name: string) =>
  sideOf(url?.match(`[?&]${name}=(\\d+)`)?.[1]);

/** In pixels. The service also writes it into the addresses of its pictures. */
export const originalSize = ({
  original_width,
  original_height,
  image_url,
  thumb_url,
}: ChatAttachment) => {
  const url = image_url ?? thumb_url;
  const width = sideOf(original_width) ?? numberIn(url, 'ow');
  const height = sideOf(original_height) ?? numberIn(url, 'oh');
  return width && height ? { width, height } : undefined;
};

const ratioOf = (attachment: ChatAttachment) => {
  const { width, height } = originalSize(attachment) ?? { width: 1, height: 1 };
  return width / height;
};

const isLandscape = (attachment: ChatAttachment) => ratioOf(attachment) > 1;

/** As large as it is, within bounds that may cut its shape short. */
const shapeOf = (original: Box, { min, maxWidth, maxHeight }: GallerySize): Box => {
  const ratio = original.width / original.height;
  const byWidth = (wanted: number) => {
    const width = clamp(wanted, min, maxWidth);
    return { width, height: clamp(width / ratio, min, maxHeight) };
  };
  const byHeight = (wanted: number) => {
    const height = clamp(wanted, min, maxHeight);
    return { width: clamp(height * ratio, min, maxWidth), height };
  };
  const box = ratio > 1 ? byWidth(original.width) : byHeight(original.height);
  if (ratio > 1) return box.height === maxHeight ? byHeight(maxHeight) : box;
  return box.width === maxWidth ? byWidth(maxWidth) : box;
};

const single = (attachment: ChatAttachment, size: GallerySize): GalleryLayout => {
  const original = originalSize(attachment);
  const box = original ? shapeOf(original, size) : { width: size.grid, height: size.grid };
  return { ...box, groups: [[{ attachment, ...box }]] };
};

/** Shares a square out. `weights` has a list for each group, with the shares of its tiles. */
const grid = (
  attachments: ChatAttachment[],
  weights: number[][],
  { grid: side }: GallerySize,
  isColumns = false,
): GalleryLayout => {
  const left = [...attachments];
  const across = side / weights.length;
  const groups = weights.map((shares) => {
    const sum = shares.reduce((total, share) => total + share, 0);
    return shares.flatMap((share) => {
      const attachment = left.shift();
      const along = (side * share) / sum;
      const box = isColumns ? { width: across, height: along } : { width: along, height: across };
      return attachment ? { attachment, ...box } : [];
    });
  });
  return { width: side, height: side, isColumns, groups };
};

const two = (pair: ChatAttachment[], size: GallerySize) => {
  const [first, second] = pair.map(isLandscape);
  if (first && second) return grid(pair, [[1], [1]], size);
  if (first === second) return grid(pair, [[1, 1]], size);
  return grid(first ? pair : [...pair].reverse(), [[2, 1]], size);
};

const three = (trio: ChatAttachment[], size: GallerySize) => {
  const most = (isMore: (one: number, other: number) => boolean) =>
    trio.reduce((best, next) => (isMore(ratioOf(next), ratioOf(best)) ? next : best));
  const widest = most((one, other) => one > other);
  const narrowest = most((one, other) => one < other);
  const isWide = Math.max(ratioOf(widest), 1) > 1 / Math.min(ratioOf(narrowest), 1);
  const first = isWide ? widest : narrowest;
  const ordered = [first, ...trio.filter((attachment) => attachment !== first)];
  return grid(ordered, [[1], [1, 1]], size, !isWide);
};

/** How many pictures a message shows. The last of them tells how many more there are. */
export const MAX_TILES = 4;

/** Where the pictures of a message stand. It is known before any of them has arrived. */
export const buildGallery = (attachments: ChatAttachment[], size = gallerySize): GalleryLayout => {
  const [first = {}] = attachments;
  if (attachments.length <= 1) return single(first, size);
  if (attachments.length === 2) return two(attachments, size);
  if (attachments.length === 3) return three(attachments, size);
  const halves = [
    [1, 1],
    [1, 1],
  ];
  return grid(attachments.slice(0, MAX_TILES), halves, size);
};
