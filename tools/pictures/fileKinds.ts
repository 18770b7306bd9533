/*
 * Draws the pictures for kinds of files in a box of 256 by 256: a page with a folded corner that
 * carries a label, an icon or lines of text, and a folder with a shape of its own. `labelled` and
 * `marked` paint over what `sheet` returns, so the page has to come first in their content.
 */
import { blue, mist, red, royal, sky, slate, white } from './colors.ts';
import { type Drawing, draw, place } from './drawing.ts';
import { bold, solid } from './icon.ts';

/** File pictures are shown as thumbnails of up to 60 points. */
const pixels = 192;

/**
 * The fold's line is left open, unlike its fill, because the page's outline already runs along the
 * slanted edge.
 */
const sheet = (color: string) =>
  `<path d="M68 16h84l52 52v156a16 16 0 0 1-16 16H68a16 16 0 0 1-16-16V32a16 16 0 0 1 16-16Z"
    fill="${white}" stroke="${color}" stroke-width="10" stroke-linejoin="round"/>
  <path d="M152 16v36a16 16 0 0 0 16 16h36Z" fill="${color}" opacity=".3"/>
  <path d="M152 16v36a16 16 0 0 0 16 16h36" fill="none" stroke="${color}" stroke-width="10" stroke-linejoin="round"/>`;

/**
 * The band spans 20 to 184, so the text is centred on 102. Four letters such as DOCX get size 49
 * instead of 56 to fit, and a baseline 3 units higher.
 */
const labelled = (label: string, color: string) =>
  draw(
    256,
    256,
    pixels,
    `${sheet(color)}
    <path d="M82 80h36M82 106h60" stroke="${color}" stroke-width="10" stroke-linecap="round" opacity=".35"/>
    <rect x="20" y="134" width="164" height="72" rx="14" fill="${color}"/>
    <text x="102" y="${label.length > 3 ? 187 : 190}" font-family="Inter" font-weight="700"
      font-size="${label.length > 3 ? 49 : 56}" text-anchor="middle" fill="${white}">${label}</text>`,
  );

/**
 * The icon covers 96 to 208 from the top, which keeps it clear of the fold that ends at 68.
 */
const marked = (icon: Drawing, color: string) =>
  draw(256, 256, pixels, `${sheet(color)}${place(icon, 128, 152, 112)}`);

const lines = 'M86 108h84M86 144h84M86 180h52';

/**
 * `satisfies` checks the entries but keeps their exact keys, so a misspelt kind fails to compile
 * where it is used.
 */
export const fileKinds = {
  pdf: labelled('PDF', red),
  doc: labelled('DOC', royal),
  docx: labelled('DOCX', '#2468D8'),
  xls: labelled('XLS', '#12805C'),
  xlsx: labelled('XLSX', '#12805C'),
  ppt: labelled('PPT', '#D9571E'),
  zip: labelled('ZIP', '#B7791F'),
  link: marked(bold('link', blue), blue),
  image: marked(solid('image', sky), sky),
  video: marked(solid('play', '#7A5AF8'), '#7A5AF8'),
  pacs: marked(solid('bone', blue), blue),
  other: draw(
    256,
    256,
    pixels,
    `${sheet(slate)}<path d="${lines}" stroke="${slate}" stroke-width="12" stroke-linecap="round"/>`,
  ),
  folder: draw(
    256,
    256,
    pixels,
    `<path d="M24 64a16 16 0 0 1 16-16h52a16 16 0 0 1 10 4l26 22h88a16 16 0 0 1 16 16v110a16 16 0 0 1-16 16H40a16 16 0 0 1-16-16Z" fill="${blue}"/>
    <path d="M50 92h156v40H50Z" fill="${mist}"/>
    <path d="M24 120a12 12 0 0 1 12-12h184a12 12 0 0 1 12 12v80a16 16 0 0 1-16 16H40a16 16 0 0 1-16-16Z" fill="#5C7BD0"/>`,
  ),
} satisfies Record<string, Drawing>;
