/*
 * Draws the larger pictures of cards and banners: adverts, a product, workspace grounds, and a
 * rocket with its clouds. Shared fragments such as heartbeat return bare markup, while banner,
 * scene and draw wrap markup into finished drawings. Within each string, later shapes paint over
 * earlier ones, so the order of the lines is the depth of the picture. The consultation scene
 * comes from login.ts and is reused here unchanged.
 */
import { blue, green, mist, red, royal, sky, white, yellow } from '../colors.ts';
import { type Drawing, draw, type Pictures, place, sized } from '../drawing.ts';
import { duo, line, onTile, solid } from '../icon.ts';
import { consultation } from './login.ts';
import { badge, deep, dot, middle, plus, scene, sheet, soft, text } from './stage.ts';

/**
 * The relative steps add up to 126 across and 0 down, so the line ends at the height where it
 * began. It reaches 26 above y and 20 below, which is the room a caller must leave.
 */
const heartbeat = (x: number, y: number, color: string) =>
  `<path d="M${x} ${y}h34l8-18 14 38 12-46 12 34 6-8h40" fill="none" stroke="${color}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The blue band repeats the sheet's left edge, top, width and corner radius of 12, so it fits the
 * upper corners exactly. Moving or resizing the sheet means changing the band's path too.
 */
const profile = `${sheet(46, 42, 128, 106, 12)}
  <path d="M58 42h104a12 12 0 0 1 12 12v14H46V54a12 12 0 0 1 12-12Z" fill="${blue}"/>
  ${dot(82, 92, 13, deep)}<path d="M60 130c0-16 8-22 22-22s22 6 22 22Z" fill="${deep}"/>
  ${text(120, 88, [36, 36, 20], soft, 17)}
  ${badge(178, 132, yellow, solid('pencil-simple', white), 24)}`;

/** A strip that advertises something, its picture at the right. */
const banner = (ground: string, picture: Drawing, width = 160) =>
  draw(
    342,
    150,
    684,
    `<path d="M0 0h342v150H0Z" fill="${ground}"/>
    <g fill="${white}" opacity=".1"><circle cx="40" cy="150" r="70"/><circle cx="120" cy="-20" r="60"/></g>
    ${place(picture, 250, 76, width)}`,
  );

/**
 * The label runs from y 88 to 140, and the cross is centred on its middle at 114. The label spans
 * the bottle's full width, from 50 to 150.
 */
const product = draw(
  200,
  200,
  240,
  `<path d="M0 0h200v200H0Z" fill="${mist}"/>
  <rect x="66" y="38" width="68" height="26" rx="7" fill="${blue}"/>
  <path d="M60 64h80a10 10 0 0 1 10 10v82a12 12 0 0 1-12 12H62a12 12 0 0 1-12-12V74a10 10 0 0 1 10-10Z" fill="${white}"/>
  <path d="M50 88h100v52H50Z" fill="${sky}"/>
  <path d="M100 98v32M84 114h32" stroke="${white}" stroke-width="10" stroke-linecap="round"/>`,
);

/**
 * The whole rocket is tilted by 32 degrees. The red cross turns back by 32 around its own centre,
 * 120, 137, so it moves with the body but stays upright. The white clouds come last and cover what
 * lies beneath them.
 */
const rocket = draw(
  240,
  240,
  960,
  `${dot(120, 120, 104, '#D5DDF3')}
  ${dot(66, 74, 9, white)}${dot(190, 158, 6, white)}${plus(58, 150, white)}${plus(176, 58, white)}${plus(84, 44, middle)}
  <g transform="rotate(32 120 116)">
    <path d="M104 172c-4 18 2 30 16 44 14-14 20-26 16-44Z" fill="#F8AE3B"/>
    <path d="M111 172c-2 10 2 18 9 27 7-9 11-17 9-27Z" fill="${white}"/>
    <path d="M92 116c-20 10-27 30-25 52l29-12ZM148 116c20 10 27 30 25 52l-29-12Z" fill="${royal}"/>
    <path d="M120 22c26 20 36 52 32 92l-8 52a8 8 0 0 1-8 7h-32a8 8 0 0 1-8-7l-8-52c-4-40 6-72 32-92Z" fill="${white}"/>
    <path d="M120 22c13 10 22 24 27 41H93c5-17 14-31 27-41Z" fill="${blue}"/>
    <circle cx="120" cy="92" r="16" fill="#BCD4FB" stroke="${blue}" stroke-width="6"/>
    <path d="M120 125v24M108 137h24" transform="rotate(-32 120 137)" stroke="${red}" stroke-width="8" stroke-linecap="round"/>
  </g>
  <g fill="${white}"><circle cx="52" cy="204" r="20"/><circle cx="84" cy="196" r="24"/><circle cx="116" cy="210" r="18"/><path d="M40 208h90v14a10 10 0 0 1-10 10H52a20 20 0 0 1-12-24Z"/></g>`,
);

/** Clouds of the rocket's start. They rise above an orange panel whose top is at 60. */
const clouds = draw(
  390,
  422,
  780,
  `<g fill="#FBCB7A"><circle cx="60" cy="62" r="44"/><circle cx="150" cy="66" r="52"/><circle cx="250" cy="60" r="46"/><circle cx="338" cy="64" r="50"/></g>
  <g fill="#F8AE3B"><circle cx="14" cy="78" r="44"/><circle cx="104" cy="84" r="46"/><circle cx="202" cy="86" r="50"/><circle cx="298" cy="82" r="44"/><circle cx="380" cy="84" r="42"/><path d="M0 76h390v80H0Z"/></g>
  <g fill="#F9BA58"><circle cx="40" cy="330" r="70"/><circle cx="360" cy="250" r="54"/></g>`,
);

/**
 * In BGADDFRIREND the pairs mix numbers and strings, so TypeScript sees x as either one, and
 * Number(x) makes the subtraction valid. For x 78 the shoulders run from 36 to 120; the second
 * figure starts at 104 and overlaps them.
 */
export const cards: Pictures = {
  COPMPLETE_PROFILE: scene(208, 208, profile),
  DON_THUOC: product,
  BANNER1: banner(royal, consultation, 190),
  BANNER2: banner('#0E7C71', onTile(white, duo('storefront', '#0E7C71')), 100),
  CP_BANNER: banner(sky, onTile(white, duo('heartbeat', sky)), 100),
  BG_WORKSPACE: draw(
    390,
    220,
    780,
    `<path d="M0 0h390v220H0Z" fill="${mist}"/>
    <g fill="${soft}" opacity=".5"><circle cx="340" cy="30" r="90"/><circle cx="30" cy="210" r="70"/></g>
    ${heartbeat(200, 170, middle)}`,
  ),
  BGADDFRIREND: scene(
    235,
    175,
    `${[
      [78, deep],
      [146, blue],
    ]
      .map(
        ([x, color]) =>
          `<g fill="${color}"><circle cx="${x}" cy="76" r="24"/><path d="M${Number(x) - 42} 158c0-36 16-48 42-48s42 12 42 48Z"/></g>`,
      )
      .join('')}${badge(188, 132, green, line('plus', white))}${plus(40, 56)}${plus(204, 62)}`,
  ),
};

export const loginBackground: Pictures = { LOGINBG: consultation };

/**
 * The heartbeat starts at 222 and is 126 long, so it ends at 348, past the card's right edge at
 * 342, and seems to run on.
 */
export const workspaceCards: Pictures = {
  USER_INFO_CARD_WORKSPACE: draw(
    342,
    170,
    1026,
    `<path d="M0 0h342v170H0Z" fill="${blue}"/>
    <circle cx="318" cy="18" r="104" fill="#2A4BA7"/><circle cx="330" cy="6" r="62" fill="${royal}"/>
    <circle cx="20" cy="176" r="64" fill="#1B3788"/>
    ${heartbeat(222, 44, '#3D5DB8')}`,
  ),
};

export const chatDefaults: Pictures = {
  WSDEFAULT: sized(144, onTile(mist, duo('hospital', blue))),
};

/**
 * The rocket and its clouds are separate drawings of different shapes, so a screen can place each
 * on its own.
 */
export const partnerCards: Pictures = { Carrier: rocket, CarrierBackground: clouds };
