import { createHash } from 'node:crypto';
import { Resvg } from '@resvg/resvg-js';

/** "nam" is a man, "nu" a woman. */
export type Sex = 'nam' | 'nu';

/** The stored path of a doctor's drawn portrait; the same name always gives the same face. */
export const portrait = (sex: Sex, name: string) => `avatars/${sex}-${name}.png`;

/** The same for somebody in everyday clothes. */
export const patientPortrait = (sex: Sex, name: string) => `patients/${sex}-${name}.png`;

/** The stored path of a drawn house, for workspaces and organisations. */
export const housePicture = (name: string) => `logos/${name}.png`;

const GROUNDS = ['#D6E4F5', '#E3DDF3', '#D5EDE4', '#F7E3D4', '#F5DCE3', '#E4E9C8'];
const SKINS = ['#F3CDAE', '#EFC09A', '#E2AC82', '#F7D8BF'];
const HAIRS = ['#1F1A1C', '#2E2320', '#3B2A22', '#17181D'];
const GREY_HAIRS = [...HAIRS, '#8D8A88', '#C9C6C2'];
const SHIRTS = ['#5B7DB8', '#C2685C', '#5C9A83', '#B58A45', '#8268A8'];

/** Numbers that belong to a text, for picking one of several looks again and again. */
const picker = (text: string) => {
  const bytes = createHash('sha256').update(text).digest();
  let next = 0;
  return <Choice>(choices: Choice[]) =>
    choices[(bytes[next++ % bytes.length] ?? 0) % choices.length] as Choice;
};

const face = (path: string, sex: Sex, isDoctor: boolean) => {
  const pick = picker(path);
  const ground = pick(GROUNDS);
  const skin = pick(SKINS);
  const hair = pick(isDoctor ? HAIRS : GREY_HAIRS);
  const shirt = pick(SHIRTS);
  const fringe =
    sex === 'nu'
      ? pick([
          'M74 104 C70 32 170 32 166 104 C150 96 134 78 128 70 C116 88 92 98 74 104Z',
          'M74 106 C66 32 174 32 166 106 C156 84 140 74 120 74 C100 74 84 84 74 106Z',
        ])
      : pick([
          'M74 98 C66 44 174 44 166 98 C160 80 150 74 138 76 C116 80 92 72 84 78 C78 84 76 90 74 98Z',
          'M74 100 C64 56 96 42 124 44 C158 44 174 62 166 100 C162 84 154 72 120 72 C88 72 78 84 74 100Z',
        ]);
  const longHair =
    sex === 'nu'
      ? pick([
          `<path d="M66 112C58 26 182 26 174 112C176 150 184 172 176 186L64 186C56 172 64 150 66 112Z" fill="${hair}"/>`,
          `<path d="M68 112C62 28 178 28 172 112C172 136 168 150 158 154L82 154C72 150 68 136 68 112Z" fill="${hair}"/>`,
          `<circle cx="120" cy="46" r="20" fill="${hair}"/>`,
        ])
      : '';
  const glasses = pick([
    '',
    '',
    '<g fill="none" stroke="#4A4A55" stroke-width="2.5"><circle cx="103" cy="112" r="12"/><circle cx="137" cy="112" r="12"/><path d="M115 111h10"/></g>',
  ]);
  const coat = isDoctor
    ? `<path d="M24 240C26 196 60 182 92 176L120 204L148 176C180 182 214 196 216 240Z" fill="#FFF"/>
       <path d="M92 176L112 240H120V204ZM148 176L128 240H120V204Z" fill="#DDE5EE"/>`
    : '';
  return `<rect width="240" height="240" fill="${ground}"/>
    ${longHair}
    <path d="M24 240C26 196 60 184 96 176H144C180 184 214 196 216 240Z" fill="${shirt}"/>
    <path d="M102 140H138V176C138 196 102 196 102 176Z" fill="${skin}"/>
    <path d="M102 152C112 168 128 168 138 152V160C128 174 112 174 102 160Z" fill="#0002"/>
    ${coat}
    <ellipse cx="120" cy="110" rx="44" ry="52" fill="${skin}"/>
    <path d="${fringe}" fill="${hair}"/>
    <g fill="#2B2628"><circle cx="103" cy="113" r="4"/><circle cx="137" cy="113" r="4"/></g>
    <g fill="none" stroke-linecap="round" stroke-width="3">
      <path d="M95 100q8-5 15-1M130 99q8-4 15 1" stroke="${hair}"/>
      <path d="M107 138q13 11 26 0" stroke="#A8493F"/>
      <path d="M119 118q-4 9 2 9" stroke="#0003"/>
    </g>
    ${glasses}`;
};

const house = (path: string) => {
  const colour = picker(path)(['#20419B', '#2A8C82', '#B4533C', '#6A4FA3', '#2F7FB8']);
  return `<rect width="240" height="240" fill="${colour}"/>
    <path d="M52 196V92L120 52L188 92V196Z" fill="#FFF"/>
    <path d="M108 84H132V106H154V130H132V152H108V130H86V106H108Z" fill="${colour}"/>
    <path d="M104 196V168H136V196Z" fill="${colour}" opacity=".55"/>`;
};

const drawingOf = (path: string) => {
  const [, folder, sex] = path.match(/^(avatars|patients)\/(nam|nu)-[^/]+\.png$/) ?? [];
  if (folder) return face(path, sex as Sex, folder === 'avatars');
  return /^logos\/[^/]+\.png$/.test(path) ? house(path) : undefined;
};

const drawn = new Map<string, Uint8Array>();

/** The picture behind a path that the functions above have made. */
export const drawPicture = (path: string) => {
  const known = drawn.get(path);
  if (known) return known;
  const drawing = drawingOf(path);
  if (!drawing) return undefined;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240">${drawing}</svg>`;
  const png = new Resvg(svg, { font: { loadSystemFonts: false } }).render().asPng();
  drawn.set(path, png);
  return png;
};
