/*
 * Draws the pictures for lists, chats and forums that have nothing to show. Each scene is one
 * string of SVG in which later shapes cover earlier ones, so a badge or a front panel has to
 * follow what it overlaps. The clipboard, folder and bubble are shared or lengthy fragments kept
 * apart from the scenes, and they use the same coordinates as the scene around them. Most of the
 * small numbers are therefore positions on one common stage, and moving a fragment means moving
 * what was placed on it.
 */
import { blue, green, mist, red, sky, white, yellow } from '../colors.ts';
import { type Pictures, place } from '../drawing.ts';
import { bold, solid } from '../icon.ts';
import { someDoctor } from './people.ts';
import { badge, deep, dot, lens, middle, plus, scene, sheet, soft, text } from './stage.ts';

/**
 * The content is painted last and is not shifted, so callers give it in stage coordinates. The
 * free part of the page runs from x 80 to 160 and from y 44, below the clip, to 152. In
 * NO_DOCUMENT, for example, the rows sit at 66, 92 and 118, with dots at x 94 and text from 110.
 */
const clipboard = (content: string) =>
  `<rect x="72" y="30" width="96" height="130" rx="10" fill="${blue}"/>
  <rect x="80" y="40" width="80" height="112" rx="4" fill="${white}"/>
  <path d="M102 24h36a6 6 0 0 1 6 6v14H96V30a6 6 0 0 1 6-6Z" fill="${deep}"/>
  ${dot(120, 31, 4, white)}${content}`;

/**
 * Three layers make the folder look open: the back with its tab, a slightly tilted sheet, and the
 * front panel. The front must come last, since it hides the lower part of the sheet, and it
 * reaches down to 161, past the back's lower edge at 154. The plus signs and the dot belong to the
 * fragment, so a scene that uses it already has them.
 */
const folder = `<path d="M58 58a8 8 0 0 1 8-8h34l12 12h62a8 8 0 0 1 8 8v84H58Z" fill="${blue}"/>
  <g transform="rotate(-4 120 90)">${sheet(74, 42, 92, 90, 6)}${text(88, 62, [44, 62])}</g>
  <path d="M44 94a6 6 0 0 1 6-7h140a6 6 0 0 1 6 7l-11 60a8 8 0 0 1-8 7H63a8 8 0 0 1-8-7Z" fill="${deep}"/>
  ${plus(38, 62)}${plus(204, 56)}${dot(200, 80, 3, middle)}`;

/**
 * The bubble spans 40 to 160 across and 34 to 108 down, with its tail at the lower left, so its
 * middle is 100, 71. Callers centre their dots or question mark there. The string has to begin
 * with its path tag, because EMPTY_CONVERSATION inserts a transform by replacing that text.
 */
const bubbles = `<path d="M54 34h92a14 14 0 0 1 14 14v46a14 14 0 0 1-14 14H84l-20 18v-18H54a14 14 0 0 1-14-14V48a14 14 0 0 1 14-14Z" fill="${blue}"/>`;

/**
 * Some scenes depend on shapes that must change together. In DOCTOR_ADVICE_EMPTY the white ring
 * has the same centre and radius as the clip, so it covers the cut edge of the portrait. In
 * schedule_empty the cells step by 26 across and 24 down, and the one at row 1, day 1 is yellow,
 * at x 92, y 102. The ribs in EMPTY_PACS mirror each other around x 120, starting at 112 and 128.
 * The figures in conference_empty stand 50 apart and are 42 wide, so they never touch.
 */
export const emptyLists: Pictures = {
  BASE_DOCUMENT: scene(215, 180, `${folder}${lens(172, 118)}`),

  NO_DOCUMENT: scene(
    215,
    180,
    `${clipboard(
      `${[66, 92, 118].map((y) => `${dot(94, y, 6, soft)}${text(110, y, [36])}`).join('')}`,
    )}${badge(168, 134, yellow, bold('minus', white))}${plus(46, 70)}${plus(196, 58)}${dot(52, 112, 3, middle)}`,
  ),

  DOCUMENT_EMPTY: scene(
    235,
    175,
    `<g transform="rotate(-9 96 96)">${sheet(62, 38, 76, 104)}${text(76, 58, [30, 48, 48])}</g>
    <g transform="rotate(6 140 100)">${sheet(98, 40, 84, 112)}
      <rect x="110" y="54" width="60" height="38" rx="5" fill="#DCE9FF"/>
      ${place(solid('image', deep), 140, 73, 30)}${text(114, 108, [52, 52, 30])}</g>
    ${badge(186, 134, green, bold('plus', white))}${plus(40, 62)}${plus(206, 50)}`,
  ),

  illustration_empty: scene(
    235,
    175,
    `${sheet(58, 30, 84, 122)}${text(74, 50, [34, 52, 52, 40])}
    <path d="M70 132h14l7-14 10 22 8-14h18" fill="none" stroke="${sky}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M146 58h36v8h-5v28l21 52a10 10 0 0 1-9 14h-50a10 10 0 0 1-9-14l21-52V66h-5Z" fill="${white}" stroke="${blue}" stroke-width="5" stroke-linejoin="round"/>
    <path d="M144 118h40l11 28a6 6 0 0 1-6 9h-50a6 6 0 0 1-6-9Z" fill="${green}"/>
    ${dot(158, 136, 4, white)}${dot(172, 128, 3, white)}${plus(206, 66)}${plus(42, 74)}`,
  ),

  SYMPTOMS_EMPTY: scene(
    175,
    175,
    `${clipboard(
      `${place(solid('smiley', yellow), 120, 74, 44)}${text(94, 112, [52, 34], soft, 16)}`,
    )}
    <g transform="rotate(18 182 108)">
      <rect x="173" y="56" width="20" height="84" rx="10" fill="${white}" stroke="${deep}" stroke-width="5"/>
      <path d="M183 92v46" stroke="${red}" stroke-width="7" stroke-linecap="round"/>
      <circle cx="183" cy="143" r="15" fill="${red}" stroke="${deep}" stroke-width="5"/>
    </g>${plus(48, 66)}${dot(50, 118, 3, middle)}`,
  ),

  DOCTOR_ADVICE_EMPTY: scene(
    235,
    175,
    `<clipPath id="round"><circle cx="88" cy="102" r="50"/></clipPath>
    <g clip-path="url(#round)">${place(someDoctor, 88, 102, 102)}</g>
    <circle cx="88" cy="102" r="50" fill="none" stroke="${white}" stroke-width="5"/>
    <path d="M140 31h62a12 12 0 0 1 12 12v42a12 12 0 0 1-12 12h-44l-20 16 3-16h-1a12 12 0 0 1-12-12V43a12 12 0 0 1 12-12Z" fill="${blue}"/>
    ${text(146, 54, [50, 32], white, 16)}${place(solid('heart', yellow), 198, 70, 18)}${plus(150, 134)}`,
  ),

  EMPTY_PACS: scene(
    200,
    200,
    `<path d="M104 138h32l5 22H99Z" fill="${middle}"/>
    <rect x="36" y="26" width="168" height="116" rx="12" fill="${blue}"/>
    <rect x="45" y="35" width="150" height="98" rx="5" fill="#122659"/>
    <g fill="none" stroke="#BFD3FF" stroke-width="5" stroke-linecap="round">
      <path d="M120 44v80"/>
      <path d="M112 56c-18-4-30 4-34 16M112 72c-20-4-34 4-38 18M112 88c-18-3-32 4-36 18M112 104c-12-2-22 2-27 12"/>
      <path d="M128 56c18-4 30 4 34 16M128 72c20-4 34 4 38 18M128 88c18-3 32 4 36 18M128 104c12-2 22 2 27 12"/>
    </g>
    ${badge(196, 132, yellow, bold('magnifying-glass', white))}`,
  ),

  schedule_empty: scene(
    250,
    250,
    `${sheet(52, 36, 124, 118, 12)}
    <path d="M64 36h100a12 12 0 0 1 12 12v18H52V48a12 12 0 0 1 12-12Z" fill="${blue}"/>
    <path d="M82 26v18M146 26v18" stroke="${deep}" stroke-width="8" stroke-linecap="round"/>
    ${[0, 1, 2]
      .flatMap((row) =>
        [0, 1, 2, 3].map(
          (day) =>
            `<rect x="${66 + day * 26}" y="${78 + row * 24}" width="17" height="15" rx="4" fill="${row === 1 && day === 1 ? yellow : mist}"/>`,
        ),
      )
      .join('')}
    <circle cx="182" cy="128" r="30" fill="${mist}"/>
    <circle cx="182" cy="128" r="24" fill="${white}" stroke="${deep}" stroke-width="6"/>
    <path d="M182 114v14l10 7" fill="none" stroke="${blue}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>
    ${plus(206, 60)}${plus(34, 92)}`,
  ),

  conference_empty: scene(
    250,
    250,
    `<path d="M118 118l-18 42M122 118l18 42" stroke="${middle}" stroke-width="6" stroke-linecap="round"/>
    <rect x="44" y="28" width="152" height="96" rx="8" fill="${blue}"/>
    <rect x="52" y="36" width="136" height="80" rx="4" fill="${white}"/>
    <path d="M66 100V82M84 100V66M102 100V74" stroke="${soft}" stroke-width="10" stroke-linecap="round"/>
    ${dot(152, 66, 13, yellow)}<path d="M128 106c0-16 10-24 24-24s24 8 24 24Z" fill="${deep}"/>
    ${[
      [70, middle],
      [120, deep],
      [170, middle],
    ]
      .map(
        ([x, color]) =>
          `<g fill="${color}"><circle cx="${x}" cy="134" r="11"/><path d="M${Number(x) - 21} 164c0-12 8-18 21-18s21 6 21 18Z"/></g>`,
      )
      .join('')}`,
  ),

  EMPTY_ROOM: scene(
    235,
    175,
    `<path d="M40 74v86M200 112v48" stroke="${blue}" stroke-width="9" stroke-linecap="round"/>
    <path d="M40 118h160v22H40Z" fill="${blue}"/>
    <rect x="48" y="94" width="46" height="24" rx="10" fill="${white}"/>
    <path d="M92 100h90a18 18 0 0 1 18 18v2H86v-14a6 6 0 0 1 6-6Z" fill="${deep}"/>
    <path d="M150 24v76" stroke="${middle}" stroke-width="5" stroke-linecap="round"/>
    <path d="M150 26h26" stroke="${middle}" stroke-width="5" stroke-linecap="round"/>
    <path d="M166 30h20v24a10 10 0 0 1-20 0Z" fill="${white}"/><path d="M166 42h20v12a10 10 0 0 1-20 0Z" fill="${yellow}"/>
    ${plus(72, 52)}${plus(212, 74)}`,
  ),

  NO_WIFI: scene(
    200,
    200,
    `<path d="M74 136a32 32 0 0 1-4-64 46 46 0 0 1 88-12 38 38 0 0 1 12 76Z" fill="${white}"/>
    <g fill="none" stroke="${deep}" stroke-width="9" stroke-linecap="round">
      <path d="M84 88c21-18 51-18 72 0M98 104c13-10 31-10 44 0"/></g>
    ${dot(120, 119, 6.5, deep)}
    ${badge(172, 128, red, bold('x', white))}${plus(44, 56)}${plus(198, 62)}`,
  ),
};

/**
 * In EMPTY_CHAT the front bubble is drawn twice with the same path, first in a darker colour and 3
 * units lower, so a thin edge shows beneath the white one; both paths must stay equal. In
 * EMPTY_CONVERSATION the shared bubble moves 20 to the right, which puts its middle at x 120. The
 * lock's bow ends at 104, and its body, drawn afterwards from 102 down, hides the ends.
 */
export const emptyChats: Pictures = {
  EMPTY_CHAT: scene(
    247,
    165,
    `${bubbles}${dot(76, 71, 7, white)}${dot(100, 71, 7, white)}${dot(124, 71, 7, white)}
    <path d="M112 84h78a14 14 0 0 1 14 14v30a14 14 0 0 1-14 14h-6v16l-19-16h-53a14 14 0 0 1-14-14V98a14 14 0 0 1 14-14Z" fill="${middle}" transform="translate(0 3)"/>
    <path d="M112 84h78a14 14 0 0 1 14 14v30a14 14 0 0 1-14 14h-6v16l-19-16h-53a14 14 0 0 1-14-14V98a14 14 0 0 1 14-14Z" fill="${white}"/>
    ${text(116, 106, [70, 44], soft, 15)}${dot(200, 86, 9, yellow)}${plus(188, 46)}${plus(30, 128)}`,
  ),

  EMPTY_CONVERSATION: scene(
    154,
    164,
    `${bubbles.replace('<path', '<path transform="translate(20 0)"')}
    ${text(82, 60, [76, 50], white, 20)}
    <path d="M150 104v-9a15 15 0 0 1 30 0v9" fill="none" stroke="${deep}" stroke-width="8"/>
    <rect x="138" y="102" width="54" height="44" rx="10" fill="${yellow}"/>
    ${dot(165, 120, 6, white)}<path d="M165 122v10" stroke="${white}" stroke-width="5" stroke-linecap="round"/>
    ${plus(42, 72)}${plus(202, 58)}`,
  ),
};

/**
 * The sheet starts at 116, 84 and so covers the lower right corner of the bubble, like an answer
 * laid over the question. The star badge follows it and sits on the sheet's upper right corner.
 */
export const emptyForum: Pictures = {
  QA_EMPTY: scene(
    235,
    175,
    `${bubbles}${place(bold('question-mark', white), 100, 71, 50)}
    ${sheet(116, 84, 88, 62, 14)}${text(134, 106, [52, 34], soft, 16)}
    ${badge(196, 82, yellow, solid('star', white), 15)}${plus(190, 42)}${plus(34, 130)}`,
  ),
};
