/*
 * Checks how the pictures of a message are laid out, with bounds given here so that the window's
 * width plays no part. A single picture is compared by its outer box, several by their tiles,
 * grouped by row or column and written as index, width and height.
 */
import type { ChatAttachment } from '../../platform/chat/records';
import { buildGallery } from './galleryLayout';

const size = { grid: 240, min: 100, maxWidth: 300, maxHeight: 300 };

const picture = (width?: number, height?: number): ChatAttachment => ({
  type: 'image',
  original_width: width,
  original_height: height,
});
/**
 * Width over height is 2, 0.5 and 1 here, and 3 for the panorama.
 */
const [wide, high, square] = [picture(1000, 500), picture(500, 1000), picture(400, 400)];
const panorama = picture(1200, 400);

// The long strip is cut to a width of 300, which would leave a height of 15, so that is raised to
// 100. Without a usable size the square of 240 is taken.
it.each([
  ['portrait', picture(600, 1200), 150, 300],
  ['landscape', picture(1200, 600), 300, 150],
  ['a long strip', picture(2000, 100), 300, 100],
  ['a high strip', picture(100, 2000), 100, 300],
  ['a small symbol', picture(20, 20), 100, 100],
  ['unknown', picture(), 240, 240],
  ['made up', picture('x' as never, -1), 240, 240],
  ['known from its address', { type: 'image', image_url: '/a.png?oh=600&ow=1200' }, 300, 150],
])('one picture keeps its shape within bounds: %s', (_, attachment, width, height) => {
  expect(buildGallery([attachment], size)).toMatchObject({ width, height });
});

/** Each tile as its place in the message and its size */
const tilesOf = (attachments: ChatAttachment[]) =>
  buildGallery(attachments, size).groups.map((group) =>
    group.map(({ attachment, width, height }) => [attachments.indexOf(attachment), width, height]),
  );

// Among three, the panorama takes the top row because 3 is more than 1 / 0.5. At 2 against 2 the
// high one takes the left column instead. The six are copied because `indexOf` would find a
// repeated object at its first place.
it.each([
  ['two wide ones', [wide, panorama], [[[0, 240, 120]], [[1, 240, 120]]]],
  [
    'two high ones',
    [high, square],
    [
      [
        [0, 120, 240],
        [1, 120, 240],
      ],
    ],
  ],
  [
    'a high and a wide one',
    [high, wide],
    [
      [
        [1, 160, 240],
        [0, 80, 240],
      ],
    ],
  ],
  [
    'three with a panorama',
    [high, square, panorama],
    [
      [[2, 240, 120]],
      [
        [0, 120, 120],
        [1, 120, 120],
      ],
    ],
  ],
  [
    'three as wide as high',
    [wide, high, square],
    [
      [[1, 120, 240]],
      [
        [0, 120, 120],
        [2, 120, 120],
      ],
    ],
  ],
  [
    'six',
    [wide, high, square, wide, high, wide].map((one) => ({ ...one })),
    [
      [
        [0, 120, 120],
        [1, 120, 120],
      ],
      [
        [2, 120, 120],
        [3, 120, 120],
      ],
    ],
  ],
])('several pictures share a square: %s', (_, attachments, tiles) => {
  expect(tilesOf(attachments)).toEqual(tiles);
});
