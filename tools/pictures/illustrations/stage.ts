/*
 * Composes illustrations from SVG fragments. The small helpers return markup positioned in stage
 * units; a caller joins their strings, in painting order, and passes them to `scene`. That
 * stretches the ground to the picture's shape but scales the objects evenly and centres them, so
 * they keep their proportions.
 */
import { blue, mist, white, yellow } from '../colors.ts';
import { type Drawing, draw, place } from '../drawing.ts';

// The tints between the app's blue and white.
export const deep = '#5C7BD0';
/**
 * This and `soft` are default colours of helpers below, so a change recolours every call that
 * names no colour.
 */
export const middle = '#9FB0E0';
export const soft = '#C3CDEB';

/** Objects on a stage of 240 by 180, on a soft ground that fills the picture. */
export const scene = (width: number, height: number, objects: string): Drawing => {
  // The smaller ratio lets the whole stage fit. For 480 by 180 it is 1, so the objects move right
  // by 120 while the ground is stretched to double width.
  const scale = Math.min(width / 240, height / 180);
  return draw(
    width,
    height,
    Math.round(width * (width < 200 ? 4 : 3.5)),
    `<g transform="scale(${width / 240} ${height / 180})">
      <path d="M14 102C8 58 40 26 84 24c26-1 36-16 66-14 46 3 78 40 78 86 0 44-28 74-70 76-28 1-44-6-74-4-42 3-66-28-70-66Z" fill="${mist}"/>
    </g>
    <g transform="translate(${(width - 240 * scale) / 2} ${(height - 180 * scale) / 2}) scale(${scale})">
      <ellipse cx="120" cy="162" rx="84" ry="6" fill="${soft}"/>
      ${objects}
    </g>`,
  );
};

export const plus = (x: number, y: number, color = middle) =>
  `<path d="M${x - 4} ${y}h8M${x} ${y - 4}v8" stroke="${color}" stroke-width="2.6" stroke-linecap="round"/>`;

export const dot = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

/** A white card that throws a short shadow. */
export const sheet = (x: number, y: number, width: number, height: number, radius = 8) =>
  `<rect x="${x}" y="${y + 3}" width="${width}" height="${height}" rx="${radius}" fill="${middle}"/>
  <rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${white}"/>`;

/** Lines of text that nobody can read, each with its length. */
export const text = (x: number, y: number, lengths: readonly number[], color = soft, step = 14) =>
  lengths
    .map(
      (length, row) =>
        `<path d="M${x} ${y + row * step}h${length}" stroke="${color}" stroke-width="6" stroke-linecap="round"/>`,
    )
    .join('');

/**
 * The outer disc has the ground's colour and shows as a rim 4 units wide, which sets the badge off
 * from objects beneath it. The icon goes last, or the discs would cover it.
 */
export const badge = (x: number, y: number, color: string, icon: Drawing, radius = 19) =>
  `${dot(x, y, radius + 4, mist)}${dot(x, y, radius, color)}${place(icon, x, y, radius * 1.25)}`;

/**
 * The handle is drawn first so that the opaque glass and its rim hide the handle's inner end.
 */
export const lens = (x: number, y: number) =>
  `<path d="M${x + 15} ${y + 15}l17 17" stroke="${blue}" stroke-width="10" stroke-linecap="round"/>
  <circle cx="${x}" cy="${y}" r="21" fill="#DCE9FF" stroke="${yellow}" stroke-width="7"/>
  <path d="M${x - 10} ${y - 2}a10 10 0 0 1 9-9" stroke="${white}" stroke-width="4" stroke-linecap="round" fill="none"/>`;
