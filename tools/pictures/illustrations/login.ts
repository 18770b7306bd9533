/*
 * Draws the login scene, a video visit between two doctors, and the two icons for the login
 * fields. Both figures are made first and then scaled into the scene. The order of the markup sets
 * the depth: the doctor at the desk comes before the monitor, the cards follow the screen, and the
 * desk top comes last. Other modules import the finished scene, so a change here also shows in
 * their banners and backgrounds.
 */
import { blue, green, mist, royal, sky, white, yellow } from '../colors.ts';
import { draw, type Pictures, place } from '../drawing.ts';
import { line, solid } from '../icon.ts';
import { doctor } from './people.ts';

/**
 * Gets the same options as the speaker in conference.ts, so both pictures show the same figure;
 * change them together to keep that.
 */
const onScreen = doctor({
  hair: 'bun',
  hairColor: '#3A2A33',
  skin: '#F6CDB0',
  shade: '#E9B592',
  shirt: sky,
});

const atDesk = doctor({
  hair: 'short',
  hairColor: '#23283F',
  skin: '#EDBE98',
  shade: '#DBA67E',
  shirt: royal,
});

/**
 * Two equal rectangles, the darker one 3 units lower, leave a thin edge under the white card. A
 * card therefore takes up its height plus 3.
 */
const card = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y + 3}" width="${width}" height="${height}" rx="10" fill="#C3CDEB"/>
  <rect x="${x}" y="${y}" width="${width}" height="${height}" rx="10" fill="${white}"/>`;

/** Two doctors in a video visit, one at the desk and one on the screen. */
export const consultation = draw(
  366,
  245,
  1098,
  `<path d="M30 216C2 176-4 96 24 48 50 6 108 22 150 14c34-7 60-14 104-8 66 9 104 62 106 122 1 36-6 64-18 88Z" fill="${mist}"/>
  <ellipse cx="183" cy="234" rx="150" ry="7" fill="${mist}"/>

  <g transform="translate(186 14) scale(.84)">${atDesk}</g>

  <path d="M108 172h28l5 42h-38Z" fill="#9FB0E0"/>
  <rect x="34" y="58" width="176" height="120" rx="12" fill="${blue}"/>
  <clipPath id="screen"><rect x="42" y="66" width="160" height="104" rx="6"/></clipPath>
  <g clip-path="url(#screen)">
    <rect x="42" y="66" width="160" height="104" fill="#BCD4FB"/>
    <circle cx="126" cy="118" r="46" fill="#D6E4FD"/>
    <g transform="translate(69 74) scale(.56)">${onScreen}</g>
    <rect x="164" y="72" width="32" height="24" rx="4" fill="${white}" opacity=".85"/>
    ${place(solid('user', royal), 180, 85, 18)}
  </g>
  <circle cx="56" cy="156" r="8" fill="${green}"/>${place(solid('microphone', white), 56, 156, 10)}
  <circle cx="76" cy="156" r="8" fill="#EA4335"/>${place(solid('phone-disconnect', white), 76, 156, 10)}

  ${card(44, 34, 62, 34)}
  ${place(solid('heartbeat', '#EA4335'), 60, 51, 20)}
  <path d="M74 51h5l4-8 5 15 4-7h6" fill="none" stroke="${blue}" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>
  ${card(176, 24, 40, 34)}
  ${place(line('chat-circle-text', sky), 196, 41, 24)}

  <path d="M330 204c-3-16-14-22-20-23 1 11 8 21 20 23ZM331 204c-1-20 8-32 17-36 2 15-4 30-17 36Z" fill="${green}"/>
  <path d="M318 198h26l-3 16h-20Z" fill="${yellow}"/>
  <rect x="20" y="213" width="328" height="11" rx="5.5" fill="${royal}"/>`,
);

export const login: Pictures = {
  BG_LOGIN: consultation,
  USERNAME_LOGIN: line('user', blue),
  PASSWORD_LOGIN: line('lock-key', blue),
};
