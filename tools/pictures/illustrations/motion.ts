import { blue, gray, green, mist, red, white } from '../colors.ts';
import {
  type Animation,
  type Drawing,
  draw,
  type Picture,
  type Pictures,
  place,
} from '../drawing.ts';
import { solid, turned } from '../icon.ts';

/** The frames of a movement that ends where it begins; `at` runs from 0 to just below 1. */
const loop = (
  count: number,
  delay: number,
  frame: (at: number) => Drawing,
  matte?: string,
): Animation => ({
  frames: Array.from({ length: count }, (_, number) => frame(number / count)),
  delay,
  matte,
});

/** 0 at both ends of the loop and 1 in its middle, without a jerk. */
const swell = (at: number) => (1 - Math.cos(at * 2 * Math.PI)) / 2;

const blend = (from: string, to: string, share: number) => {
  const part = (color: string, at: number) => Number.parseInt(color.slice(at, at + 2), 16);
  const mixed = [1, 3, 5].map((at) =>
    Math.round(part(from, at) + (part(to, at) - part(from, at)) * share),
  );
  return `rgb(${mixed.join(',')})`;
};

/** A ring that turns around the product logo, which the loading cover draws over it. */
const spinner = loop(30, 40, (at) =>
  draw(
    64,
    64,
    192,
    `<circle cx="32" cy="32" r="27" fill="none" stroke="${mist}" stroke-width="4"/>
    <path d="M32 5a27 27 0 0 1 27 27" transform="rotate(${at * 360} 32 32)" fill="none"
      stroke="${blue}" stroke-width="4" stroke-linecap="round"/>`,
  ),
);

const dots = loop(
  12,
  80,
  (at) =>
    draw(
      18,
      6,
      108,
      [0, 1, 2]
        .map((dot) => {
          const lit = swell((at - dot / 6 + 1) % 1);
          return `<circle cx="${3 + dot * 6}" cy="3" r="2" fill="${blend('#D0D5DD', gray, lit)}"/>`;
        })
        .join(''),
    ),
  white,
);

/** What lies behind a call: the other party's picture, blurred, under a dark blue veil. */
const night = '#1B2F57';

/** Rings that leave the picture in the middle of a call nobody has answered yet. */
const rings = loop(
  24,
  80,
  (at) =>
    draw(
      280,
      280,
      480,
      [0, 1, 2]
        .map((ring) => {
          const way = (at + ring) / 3;
          return `<circle cx="140" cy="140" r="${62 + way * 76}" fill="none" stroke="${blend('#A9C1FF', night, way)}" stroke-width="${4 - way * 2.5}"/>`;
        })
        .join(''),
    ),
  night,
);

const ringing = loop(
  16,
  60,
  (at) =>
    draw(
      256,
      256,
      192,
      `<circle cx="128" cy="128" r="${96 + swell(at) * 26}" fill="${blend('#D3FFEE', white, 0.3)}"/>
      <circle cx="128" cy="128" r="92" fill="${green}"/>
      ${place(turned(Math.sin(at * 4 * Math.PI) * 12, solid('phone', white)), 128, 128, 104)}`,
    ),
  white,
);

/** Waves that spread from a point above the word */
const live = loop(
  12,
  100,
  (at) =>
    draw(
      32,
      32,
      96,
      `${[0, 1]
        .map((wave) => {
          const way = (at + wave) / 2;
          return `<circle cx="16" cy="10" r="${3 + way * 6}" fill="none" stroke="${blend(red, white, way)}" stroke-width="1.5"/>`;
        })
        .join('')}<circle cx="16" cy="10" r="3" fill="${red}"/>
      <text x="16" y="30" text-anchor="middle" font-weight="700" font-size="11" fill="${red}">LIVE</text>`,
    ),
  white,
);

export const motion: Pictures = {
  DOTLOADING: dots,
  WAITING_GIF: rings,
  CALLING_GIF: ringing,
};

export const movingFiles: Readonly<Record<string, Picture>> = {
  'src/Image/circle/live': live,
  'src/Components/frame/loading': spinner,
  // A white veil, thicker in the middle, that is stretched over the covered screen.
  'src/Components/frame/backdrop': draw(
    90,
    195,
    90,
    `<radialGradient id="veil"><stop offset="0" stop-color="${white}" stop-opacity=".9"/><stop offset="1" stop-color="${white}" stop-opacity=".55"/></radialGradient>
    <path d="M0 0h90v195H0Z" fill="url(#veil)"/>`,
  ),
};
