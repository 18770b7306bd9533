/*
 * Draws portraits as SVG text by stacking flat shapes, where later ones cover earlier ones.
 * `doctor` fills a fixed figure with the colours and hair style it is given and returns bare
 * markup, which a caller still has to put into a picture. `round` turns markup into a finished
 * square `Drawing`; the two faceless figures pass through it once, when the module loads. The
 * tables at the end share those drawings among several keys.
 */
import { blue, mist, royal, sky, white } from '../colors.ts';
import { type Drawing, draw, type Pictures } from '../drawing.ts';

interface Looks {
  hair: 'short' | 'bun';
  hairColor: string;
  /**
   * Fills the face alone, which is painted after the neck and ears and so hides the neck's top and
   * the ears' inner halves.
   */
  skin: string;
  /** Neck and ears, which lie in the shade. */
  shade: string;
  shirt: string;
}

/**
 * `back` holds whole elements, painted before the body and coloured by the group around them, so
 * they carry no fill. `front` is bare path data for a `d` attribute, painted over the face. The
 * keys must match `Looks.hair`, which `doctor` uses as the index.
 */
const hair = {
  short: {
    back: '',
    front:
      'M69 70c-7-26 6-45 32-45 23 0 38 15 33 42l-3 8c-1-13-5-20-10-24-12 6-29 6-42 2-5 4-7 10-7 24Z',
  },
  bun: {
    back: '<circle cx="101" cy="20" r="15"/><path d="M66 74c-4-32 12-48 35-48s39 16 35 48c-1 17-8 30-18 30H84c-10 0-17-13-18-30Z"/>',
    front: 'M70 76c-3-28 10-46 31-46s34 18 31 46c-4-14-10-23-22-31-9 12-25 19-40 31Z',
  },
};

/** A doctor from the belt up, 200 by 240, facing the reader. */
export const doctor = ({ hair: style, hairColor, skin, shade, shirt }: Looks) => `
  <g fill="${hairColor}">${hair[style].back}</g>
  <path d="M14 240c0-62 14-92 50-104l24-9h26l24 9c36 12 50 42 50 104Z" fill="${white}"/>
  <path d="M84 96h34v32c0 10-8 18-17 18s-17-8-17-18Z" fill="${shade}"/>
  <path d="M82 126l19 20 19-20 10 5-29 59-29-59Z" fill="${shirt}"/>
  <path d="M84 124l17 22-13 14-14-28ZM118 124l-17 22 13 14 14-28Z" fill="${white}" opacity=".9"/>
  <path d="M72 131l29 59 29-59 12 5 3 22-13 6 6 10-37 42-37-42 6-10-13-6 3-22Z" fill="#D5DDF3"/>
  <path d="M72 131l29 59 29-59-4-2-25 42-25-42Z" fill="${shirt}"/>
  <path d="M101 200v40M48 194l5 46M154 194l-5 46" stroke="#C3CDEB" stroke-width="3" stroke-linecap="round" fill="none"/>
  <path d="M76 130c-10 26-4 44 4 56M126 130c9 18 9 34 6 46" stroke="${blue}" stroke-width="5" stroke-linecap="round" fill="none"/>
  <circle cx="131" cy="184" r="8" fill="${blue}"/><circle cx="131" cy="184" r="3.4" fill="${mist}"/>
  <circle cx="70" cy="78" r="7" fill="${shade}"/><circle cx="132" cy="78" r="7" fill="${shade}"/>
  <path d="M71 66c0-22 12-34 30-34s30 12 30 34c0 28-14 46-30 46S71 94 71 66Z" fill="${skin}"/>
  <path d="${hair[style].front}" fill="${hairColor}"/>
  <g fill="#2A3350"><circle cx="89" cy="77" r="2.7"/><circle cx="113" cy="77" r="2.7"/></g>
  <path d="M92 94c5 5 13 5 18 0" stroke="#2A3350" stroke-width="2.6" stroke-linecap="round" fill="none"/>`;

/**
 * The ground comes first so that `content` lies on top. It fills the corners too: no circle is cut
 * here. At 432 pixels one unit is 2.16 pixels wide.
 */
const round = (content: string, pixels = 432): Drawing =>
  draw(200, 200, pixels, `<rect width="200" height="200" fill="#D5DDF3"/>${content}`);

const somebody = round(`<g fill="#7F95D3"><circle cx="100" cy="80" r="36"/>
  <path d="M26 200c2-46 33-70 74-70s72 24 74 70Z"/></g>`);

/** Nobody in particular: no face, no sex, the colours of the house. */
export const someDoctor =
  round(`<path d="M24 200c2-42 24-65 58-72h36c34 7 56 30 58 72Z" fill="${white}"/>
  <path d="M78 129l22 48 22-48-8-3H86Z" fill="${royal}"/>
  <path d="M86 100h28v28l-14 16-14-16Z" fill="#6E86CB"/>
  <path d="M77 130c-8 20-4 34 4 44M123 130c8 14 8 24 5 34" stroke="${sky}" stroke-width="5" stroke-linecap="round" fill="none"/>
  <circle cx="127" cy="171" r="8" fill="${sky}"/><circle cx="127" cy="171" r="3.4" fill="${white}"/>
  <circle cx="100" cy="78" r="35" fill="#7F95D3"/>`);

export const avatars: Pictures = {
  AVATAR: somebody,
  DEFAULT_USER: somebody,
  no_avt: somebody,
  default_avatar: 'AVATAR',
  DOCTORDEFAULT: someDoctor,
  DEFAULT_DOCTOR: someDoctor,
};

/**
 * Separate from `avatars` because the registry pairs each table with one folder, and this one goes
 * to `chat`.
 */
export const chatAvatars: Pictures = { CHAT_AVATAR: someDoctor };
