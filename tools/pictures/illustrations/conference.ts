/*
 * Draws a banner of a talk in a hall and three large icons for rooms. The speaker and the
 * listeners are made first as strings of markup and then set into the hall. Their place in that
 * string decides the depth: the lectern follows the speaker and hides the cut at y 90, where the
 * clip ends the figure, and the listeners come last, in front of everything.
 */
import { blue, mist, royal, sky, white, yellow } from '../colors.ts';
import { draw, type Pictures, place, sized } from '../drawing.ts';
import { duo, line } from '../icon.ts';
import { doctor } from './people.ts';
import { deep, middle, soft, text } from './stage.ts';

const speaker = doctor({
  hair: 'bun',
  hairColor: '#3A2A33',
  skin: '#F6CDB0',
  shade: '#E9B592',
  shirt: sky,
});

/** Heads and shoulders along the lower edge, seen from behind. */
const listeners = [6, 58, 110, 162, 214, 266, 318, 370]
  .map((x, index) => {
    // The heads step through three heights, 122, 127 and 132, and then start again, so the row
    // looks uneven but comes out the same on each run.
    const y = 122 + (index % 3) * 5;
    // The shoulders rise from 150 by 136 - y, so their top is at y + 14, just under the head: 136
    // for a y of 122. Keep y below 136, or the doubled minus sign breaks the path.
    return `<g fill="${index % 2 ? '#142B6E' : '#1B3788'}"><circle cx="${x}" cy="${y}" r="13"/><path d="M${x - 25} 150c0-${136 - y} 8-${136 - y} 25-${136 - y}s25 0 25 ${136 - y}Z"/></g>`;
  })
  .join('');

/** A talk in front of a full hall. */
const hall = draw(
  390,
  150,
  1170,
  `<path d="M0 0h390v150H0Z" fill="${blue}"/>
  <circle cx="372" cy="10" r="96" fill="${royal}"/><circle cx="20" cy="140" r="74" fill="#1B3788"/>
  <path d="M236-10 176 150h178L276-10Z" fill="${white}" opacity=".07"/>

  <rect x="42" y="18" width="158" height="90" rx="8" fill="${middle}"/>
  <rect x="46" y="22" width="150" height="82" rx="5" fill="${white}"/>
  ${place(duo('heartbeat', blue), 82, 58, 46)}
  ${text(120, 44, [58, 44], soft, 15)}
  <g fill="${deep}"><rect x="118" y="80" width="10" height="14" rx="2"/><rect x="134" y="72" width="10" height="22" rx="2"/><rect x="150" y="76" width="10" height="18" rx="2"/><rect x="166" y="66" width="10" height="28" rx="2" fill="${yellow}"/></g>

  <clipPath id="lectern"><path d="M200 0h140v90H200Z"/></clipPath>
  <g clip-path="url(#lectern)"><g transform="translate(221 10) scale(.5)">${speaker}</g></g>
  <path d="M228 94h88l-9 56h-70Z" fill="${mist}"/><path d="M222 88h100v9H222Z" fill="${white}"/>
  <path d="M304 88c0-12-6-18-16-20" fill="none" stroke="${middle}" stroke-width="2.4" stroke-linecap="round"/><circle cx="287" cy="67" r="4" fill="${middle}"/>
  ${place(line('chat-circle-text', middle), 350, 40, 30)}
  ${listeners}`,
);

/** Stand for the kinds of conference rooms; cards show them large, in the room's colour. */
export const conference: Pictures = {
  CONFERENCE_BANNER: hall,
  u_dna: sized(240, duo('dna', blue)),
  u_camera: sized(240, duo('video-camera', blue)),
  u_channel: sized(240, duo('broadcast', blue)),
};
