/*
 * Draws the front and the back of a product's packet as SVG markup on a canvas of 400 by 400.
 * `packetOf` picks a colour by seed, lets the drawing of the shape produce its body, and adds a
 * label with brand and name where the shape has a place for one. `backOfPacket` uses the same
 * colours for a framed text with a heading. Both hand their markup to `drawingOf`, and neither
 * keeps any state, so their own part of the picture depends on the arguments alone.
 */
import { drawingOf } from '../papers/drawings.ts';

/** What a product looks like on its pictures. */
export type Shape =
  'box' | 'bottle' | 'jar' | 'tube' | 'pouch' | 'blister' | 'syringe' | 'meter' | 'thermometer';

const COLOURS = ['#20419B', '#2A8C82', '#B4533C', '#6A4FA3', '#2F7FB8', '#C17A1E', '#3F7D46'];

/**
 * Counted in characters, not in drawn width, so a line of wide letters comes out longer than one
 * of narrow letters.
 */
const LINE_LENGTH = 14;

/** Words in lines that fit on a packet. */
const linesOf = (name: string) => {
  const lines: string[] = [];
  for (const word of name.split(' ')) {
    // For the first word there is no last line yet, and `trim` takes off the leading space.
    const longer = `${lines.at(-1) ?? ''} ${word}`.trim();
    // 'Ibuprofen 400' has 13 characters and stays together; with ' mg' it would have 16, so 'mg'
    // starts a second line. A single word above the limit is not split but gets a line to itself.
    if (lines.length && longer.length <= LINE_LENGTH) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  // Words after the third line are dropped from the picture without a mark.
  return lines.slice(0, 3);
};

type Label = { x: number; y: number; brand: string; name: string; colour: string };

const labelOf = ({ x, y, brand, name, colour }: Label) => {
  // The name starts 38 below the brand and goes down by 28 a line. On the box, whose label is at
  // 172, the baselines are 210, 238 and 266, above the coloured band that begins at 296.
  const lines = linesOf(name).map(
    (line, index) => `<text x="${x}" y="${y + 38 + index * 28}">${line}</text>`,
  );
  // With `text-anchor` set to middle, `x` is the centre of the label and not its left edge.
  return `<g text-anchor="middle" font-size="20" font-weight="700" fill="${colour}">
    <text x="${x}" y="${y}" font-size="16" letter-spacing="2">${brand.toUpperCase()}</text>
    ${lines.join('')}</g>`;
};

/** Products without a packet have no place for their name. */
type Drawing = { body: string; labelAt?: [x: number, y: number] };

/**
 * Drawn around the origin, from -27 to 27, so that `translate` sets its centre and `scale` does
 * not shift it.
 */
const CROSS = 'M-9 -27H9V-9H27V9H9V27H-9V9H-27V-9H-9Z';

/**
 * The record demands a drawing for each `Shape`, so a new shape does not compile until it has one.
 * Coordinates are those before the scaling in `packetOf`.
 */
const drawings: Record<Shape, (colour: string) => Drawing> = {
  box: (colour) => ({
    body: `<path d="M80 130L110 96H350L320 130Z" fill="${colour}" opacity=".7"/>
      <path d="M320 130L350 96V296L320 334Z" fill="${colour}"/>
      <rect x="80" y="130" width="240" height="204" fill="#FFF" stroke="${colour}" stroke-width="3"/>
      <rect x="80" y="296" width="240" height="38" fill="${colour}"/>`,
    labelAt: [200, 172],
  }),
  bottle: (colour) => ({
    body: `<rect x="160" y="52" width="80" height="48" rx="8" fill="${colour}"/>
      <path d="M166 100H234V120C270 130 286 146 286 176V330Q286 348 268 348H132Q114 348 114 330V176C114 146 130 130 166 120Z" fill="#E4EDF7"/>
      <rect x="114" y="176" width="172" height="140" fill="#FFF" stroke="${colour}" stroke-width="3"/>`,
    labelAt: [200, 210],
  }),
  jar: (colour) => ({
    body: `<rect x="112" y="76" width="176" height="50" rx="10" fill="${colour}"/>
      <rect x="100" y="122" width="200" height="226" rx="22" fill="#F3E7D3"/>
      <rect x="100" y="164" width="200" height="148" fill="#FFF" stroke="${colour}" stroke-width="3"/>`,
    labelAt: [200, 200],
  }),
  tube: (colour) => ({
    body: `<path d="M112 70H288L262 300H138Z" fill="#FFF" stroke="${colour}" stroke-width="3"/>
      <path d="M112 70H288L285 96H115Z" fill="${colour}"/>
      <rect x="156" y="300" width="88" height="48" rx="8" fill="${colour}"/>`,
    labelAt: [200, 150],
  }),
  pouch: (colour) => ({
    body: `<path d="M92 76H308L300 212L308 346H92L100 212Z" fill="#FFF" stroke="${colour}" stroke-width="3"/>
      <path d="M92 76H308L306 112H94ZM94 316H306L308 346H92Z" fill="${colour}"/>`,
    labelAt: [200, 166],
  }),
  // The pills fill two columns and three rows: index 3 is centred at x 250 and y 158. The last row
  // ends at 221, just above the white strip at 234 that bears the label.
  blister: (colour) => ({
    body: `<rect x="84" y="70" width="232" height="278" rx="16" fill="#DDE3EA"/>
      <g fill="${colour}">${[0, 1, 2, 3, 4, 5]
        .map((index) => {
          const [x, y] = [150 + (index % 2) * 100, 110 + Math.floor(index / 2) * 48];
          return `<rect x="${x - 32}" y="${y - 15}" width="64" height="30" rx="15"/>`;
        })
        .join('')}</g>
      <rect x="84" y="234" width="232" height="114" rx="16" fill="#FFF"/>`,
    labelAt: [200, 262],
  }),
  syringe: (colour) => ({
    body: `<g transform="rotate(-32 200 150) translate(-20 60)">
      <rect x="130" y="126" width="170" height="44" rx="6" fill="#EAF1F8" stroke="${colour}" stroke-width="3"/>
      <path d="M300 148H372M130 148H70M70 122V174M120 112V184" stroke="${colour}" stroke-width="7"/>
      <path d="M160 126v18M188 126v18M216 126v18M244 126v18M272 126v18" stroke="${colour}" stroke-width="3"/></g>`,
  }),
  meter: (colour) => ({
    body: `<g transform="translate(0 50)"><rect x="92" y="62" width="216" height="200" rx="28" fill="${colour}"/>
      <rect x="118" y="86" width="164" height="108" rx="10" fill="#DDEBE0"/>
      <g font-size="44" font-weight="700" fill="#24352B" text-anchor="middle"><text x="200" y="156">120</text></g>
      <circle cx="200" cy="228" r="18" fill="#FFF"/></g>`,
  }),
  thermometer: (colour) => ({
    body: `<g transform="rotate(-24 200 150) translate(-10 60)"><rect x="70" y="122" width="250" height="52" rx="26" fill="#FFF" stroke="${colour}" stroke-width="4"/>
      <rect x="186" y="132" width="84" height="32" rx="6" fill="#DDEBE0"/><path d="M40 148H76" stroke="#98A2B3" stroke-width="14" stroke-linecap="round"/>
      <text x="228" y="156" font-size="22" font-weight="700" fill="#24352B" text-anchor="middle">36.8</text></g>`,
  }),
};

/** A picture of a product in its packet; `seed` picks the colour. */
export const packetOf = (shape: Shape, brand: string, name: string, seed: number) => {
  // The remainder keeps any whole seed from 0 up within the list: with seven colours, seed 9 takes
  // index 2. The same seed gives the back of the packet the same colour.
  const colour = COLOURS[seed % COLOURS.length] ?? '';
  const { body, labelAt } = drawings[shape](colour);
  const label = labelAt ? labelOf({ x: labelAt[0], y: labelAt[1], brand, name, colour }) : '';
  // The shadow comes first so that the body covers it. Its lowest point, 364, lands at 364 × 1.2 -
  // 42 = 394.8, still inside the canvas; a larger scale needs another shift.
  return drawingOf(
    400,
    400,
    `<rect width="400" height="400" fill="#FFF"/>
    <g transform="translate(-44 -42) scale(1.2)">
      <ellipse cx="200" cy="352" rx="130" ry="12" fill="#0001"/>
      ${body}${label}
    </g>`,
  );
};

/** Its back, with what stands in small print there. */
export const backOfPacket = (heading: string, lines: string[], seed: number) => {
  const colour = COLOURS[seed % COLOURS.length] ?? '';
  // The lines are not wrapped, and the frame ends at 360: the sixth has its baseline at 350, a
  // seventh would be at 390.
  const texts = lines.map((line, index) => `<text x="64" y="${150 + index * 40}">${line}</text>`);
  return drawingOf(
    400,
    400,
    `<rect width="400" height="400" fill="#FFF"/>
    <rect x="40" y="40" width="320" height="320" rx="12" fill="#F9FAFB" stroke="${colour}" stroke-width="3"/>
    <path d="${CROSS}" transform="translate(320 84) scale(.6)" fill="${colour}"/>
    <text x="64" y="96" font-size="24" font-weight="700" fill="${colour}">${heading}</text>
    <g font-size="18" fill="#344054">${texts.join('')}</g>`,
  );
};
