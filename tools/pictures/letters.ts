import { Resvg } from '@resvg/resvg-js';
import { fontFiles } from './render.ts';

const LETTERS = '.7acdfghilmoprstvxz';
const font = { loadSystemFonts: false, fontFiles, defaultFontFamily: 'Inter' };

const write = (text: string) =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="99" height="99">
    <text y="9" font-weight="700" font-size="9">${text}</text></svg>`,
    { font },
  );

const short = (number: number) => Number(number.toFixed(2));

/** The outline of a letter that is 9 units high, and the room that it takes in a word */
const letterOf = (letter: string) => {
  const [, outline = ''] =
    write(letter)
      .toString()
      .match(/ d="([^"]+)"/) ?? [];
  const widthOf = (text: string) => write(text).getBBox()?.width ?? 0;
  return {
    d: outline
      .replace(/-?\d+(\.\d+)?/g, (number) => String(short(Number(number))))
      .replace(/ ?([A-Z]) ?/g, '$1'),
    width: short(widthOf(letter + letter) - widthOf(letter)),
  };
};

/** For the endings that the chat writes on its pictures of files */
export const letters = () => Object.fromEntries([...LETTERS].map((one) => [one, letterOf(one)]));
