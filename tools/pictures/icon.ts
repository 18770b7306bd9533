import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Drawing, draw, place } from './drawing.ts';

const { resolve } = createRequire(import.meta.url);

type Weight = 'thin' | 'light' | 'regular' | 'bold' | 'fill' | 'duotone';

/** Icons are shown at 24 points: four pixels a point keep them crisp on every screen. */
const iconPixels = 96;

const family =
  (weight: Weight) =>
  (name: string, color: string): Drawing => {
    const file = weight === 'regular' ? name : `${name}-${weight}`;
    const svg = readFileSync(resolve(`@phosphor-icons/core/assets/${weight}/${file}.svg`), 'utf8');
    const shapes = svg.replace(/^<svg[^>]*>|<\/svg>\s*$/g, '');
    return draw(256, 256, iconPixels, `<g fill="${color}">${shapes}</g>`);
  };

export const light = family('light');
export const line = family('regular');
export const bold = family('bold');
export const solid = family('fill');
export const duo = family('duotone');

/** An icon in the middle of a coloured disc. */
export const onDisc = (color: string, icon: Drawing, share = 0.56): Drawing => ({
  ...icon,
  content: `<circle cx="128" cy="128" r="124" fill="${color}"/>${place(icon, 128, 128, 256 * share)}`,
});

/** An icon in the middle of a coloured square with soft corners. */
export const onTile = (color: string, icon: Drawing, share = 0.6): Drawing => ({
  ...icon,
  content: `<rect x="4" y="4" width="248" height="248" rx="64" fill="${color}"/>${place(icon, 128, 128, 256 * share)}`,
});

/** A header button of 40 points, its icon as large as the others of 24. */
export const inset = (icon: Drawing): Drawing => ({
  ...icon,
  pixels: (iconPixels * 40) / 24,
  content: place(icon, 128, 128, (256 * 24) / 40),
});

/** An icon with a smaller one at its lower right, in a gap cut out around it. */
export const withMark = (icon: Drawing, mark: Drawing): Drawing => ({
  ...icon,
  content: `<mask id="gap"><rect width="256" height="256" fill="#fff"/><circle cx="188" cy="188" r="66" fill="#000"/></mask><g mask="url(#gap)">${icon.content}</g>${place(mark, 188, 188, 124)}`,
});

/** An icon turned clockwise by some degrees. */
export const turned = (degrees: number, icon: Drawing): Drawing => ({
  ...icon,
  content: `<g transform="rotate(${degrees} 128 128)">${icon.content}</g>`,
});
