/*
 * Draws the icon of a file as a sheet with a folded corner, a mark and, where the badge has a
 * label, the ending at its foot. badges gives each name its look, and marks holds the shapes it
 * refers to. The form of colour chooses the design: a string makes a light sheet with a band of
 * that colour, a pair fills the whole sheet with a gradient. Ending sets its text from the
 * outlines in letters.json, so no font is needed.
 */
import { useId } from 'react';
import Svg, { Defs, G, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg';
import letters from './letters.json';

/** What is drawn on the sheets, in the middle of 33 by 28 units */
const marks = {
  lines: 'M8 12H25V14H8ZM8 17H19V19H8ZM8 22H25V24H8Z',
  zipper:
    'M13.5 1H16.5V4H13.5ZM16.5 4H19.5V7H16.5ZM13.5 7H16.5V10H13.5ZM16.5 10H19.5V13H16.5ZM13.5 13H16.5V16H13.5ZM14 18H19V25H14ZM15.5 21V23.5H17.5V21Z',
  table:
    'M7 11H26V25.5H7ZM8.5 12.5V15.5H15.75V12.5ZM17.25 12.5V15.5H24.5V12.5ZM8.5 17V19.8H15.75V17ZM17.25 17V19.8H24.5V17ZM8.5 21.3V24H15.75V21.3ZM17.25 21.3V24H24.5V21.3Z',
  brackets:
    'M13 12L7 18L13 24L14.5 22.5L10 18L14.5 13.5ZM20.5 12L26.5 18L20.5 24L19 22.5L23.5 18L19 13.5Z',
  slides: 'M7 11H22V13H9V21H7ZM11 15H26V25H11Z',
  speaker:
    'M7 19H11L17 14V30L11 25H7ZM19.5 17.5A6 6 0 0 1 19.5 26.5V24.2A3.6 3.6 0 0 0 19.5 19.8ZM22 14.3A10 10 0 0 1 22 29.7V27.3A8 8 0 0 0 22 16.7Z',
  clapper:
    'M8 16H26V25H8ZM8 11.5L25.2 8.5L25.8 11.8L8.6 14.8ZM12.2 11L14.4 13.5L16.6 13.1L14.4 10.6ZM18.3 9.9L20.5 12.4L22.7 12L20.5 9.5Z',
  ribbon:
    'M8 25.5C11 21 16.5 16 16.3 11.5C16.2 9 13.6 9.6 14.3 12.6C15.4 17.4 20.4 22.4 24.8 22.6C27.6 22.6 26.6 19.7 23.4 19.7C18.4 19.7 11.6 21.8 8 25.5Z',
};

const GREY = '#A8A8A8';
const PALE = ['#FFFFFF', '#DBDBDB'] as const;
/**
 * Spread into the badges, so that doc and docx share both gradient and fold. The const keeps the
 * colours a pair, as Badge asks, where a plain array would be string[].
 */
const BLUE = { colour: ['#5E7FB0', '#2C5898'], fold: '#254A80' } as const;
const GREEN = { colour: ['#529778', '#1A754C'], fold: '#16613F' } as const;
const ORANGE = { colour: ['#DC7259', '#D14423'], fold: '#AB381D' } as const;

type Badge = {
  mark: keyof typeof marks;
  /** Of the band at the foot of a white sheet; two for a sheet that is coloured as a whole */
  colour: string | readonly [top: string, bottom: string];
  /**
   * Left out, the fold is the light grey set in FileBadge.
   */
  fold?: string;
  label?: string;
};

/**
 * satisfies checks the entries against Badge and still keeps their exact keys, from which
 * FileBadgeName is made. A Record<string, Badge> annotation would turn that into any string.
 */
const badges = {
  PDF: { mark: 'ribbon', colour: '#D93831', label: 'pdf' },
  RTF: { mark: 'lines', colour: GREY, label: 'rtf' },
  RAR: { mark: 'zipper', colour: GREY, label: 'rar' },
  SEVEN_Z: { mark: 'zipper', colour: GREY, label: '7z' },
  CSV: { mark: 'table', colour: GREY, label: 'csv' },
  HTML: { mark: 'brackets', colour: '#EC7421', label: 'html' },
  MD: { mark: 'lines', colour: GREY, label: 'md' },
  TXT: { mark: 'lines', colour: GREY, label: 'txt' },
  ODT: { mark: 'lines', colour: GREY, label: 'odt' },
  TAR: { mark: 'zipper', colour: GREY, label: 'tar.gz' },
  ZIP: { mark: 'zipper', colour: GREY, label: 'zip' },
  DOC: { mark: 'lines', ...BLUE, label: 'doc' },
  DOCX: { mark: 'lines', ...BLUE, label: 'docx' },
  XLS: { mark: 'table', ...GREEN, label: 'xls' },
  XLSX: { mark: 'table', ...GREEN, label: 'xlsx' },
  PPT: { mark: 'slides', ...ORANGE, label: 'ppt' },
  PPTX: { mark: 'slides', ...ORANGE, label: 'pptx' },
  Audio: { mark: 'speaker', colour: PALE },
  GenericFile: { mark: 'lines', colour: PALE },
  Video: { mark: 'clapper', colour: 'rgb(157, 39, 176)' },
} satisfies Record<string, Badge>;

export type FileBadgeName = keyof typeof badges;

/**
 * Runs down the right side, along the bottom and round both corners, with a radius of 3. SHEET and
 * BAND share it, so the band fits the foot of the sheet exactly. It begins with a vertical line,
 * so the path before it must have arrived at x 33.33.
 */
const FOOT = 'V37A3 3 0 0 1 30.33 40H3A3 3 0 0 1 0 37';
const SHEET = `M3 0H23.33L33.33 10${FOOT}V3A3 3 0 0 1 3 0Z`;
const BAND = `M0 28H33.33${FOOT}Z`;
/**
 * Lies just inside the slanting cut of SHEET, from 23.33,0 to 33.33,10, and so has to be drawn
 * after it to be seen.
 */
const FOLD = 'M23.33 0V7A3 3 0 0 0 26.33 10H33.33Z';

/** A sheet of paper that tells the kind of a file by its colour, its mark and its ending */
export const FileBadge = ({ name, ...canvas }: SvgProps & { name: FileBadgeName }) => {
  // Another badge with the same name may be hidden, and its gradient with it.
  const id = useId().replace(/\W/g, '');
  // Typed as Badge, so that fold and label can be read also from entries that leave them out.
  const { mark, colour, fold = '#DBDBDB', label }: Badge = badges[name];
  const isTinted = typeof colour !== 'string';
  // DOC has a pair and a label: its mark is white at 0.4, and the gradient shows through. Audio
  // has a pair but no label and gets grey, as white would be lost on its pale sheet. PDF has a
  // single colour and gets grey too. Video passes this over and takes its own colour.
  const markLook = isTinted && label ? { fill: '#FFFFFF', opacity: 0.4 } : { fill: '#CFCFCF' };
  return (
    <Svg aria-hidden width={34} height={40} viewBox="0 0 34 40" {...canvas}>
      {isTinted ? (
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colour[0]} />
            <Stop offset="1" stopColor={colour[1]} />
          </LinearGradient>
        </Defs>
      ) : null}
      <Path d={SHEET} fill={isTinted ? `url(#${id})` : '#F5F5F5'} />
      {isTinted ? null : <Path d={BAND} fill={colour} />}
      <Path d={FOLD} fill={fold} />
      <Path
        d={marks[mark]}
        fillRule="evenodd"
        {...(name === 'Video' ? { fill: colour as string } : markLook)}
      />
      {label ? <Ending text={label} /> : null}
    </Svg>
  );
};

/** Written as outlines, in the middle of the sheet's foot */
const Ending = ({ text }: { text: string }) => {
  // A label may use only characters that letters.json has, the dot of tar.gz among them. The cast
  // hides a missing one from the compiler, and the sum below would throw on it.
  const written = [...text].map((letter) => letters[letter as keyof typeof letters]);
  const width = written.reduce((sum, letter) => sum + letter.width, 0);
  // Shrinks what is wider than 30 units and enlarges nothing: a width of 40 gives 0.75, a width of
  // 20 stays at 1.
  const scale = Math.min(1, 30 / width);
  let x = 0;
  // A width of 40 at 0.75 takes 30 of the 33.33 units, so the text starts at about 1.67. Its top
  // is at 37 - 6.75 = 30.25; in this way a point 9 units down in the letters lands on 37 at
  // whatever scale.
  return (
    <G transform={`translate(${(33.33 - width * scale) / 2} ${37 - 9 * scale}) scale(${scale})`}>
      {written.map(({ d, width: room }, index) => {
        // x moves to the end of the letter before its path is made, hence x - room for the start:
        // widths of 5, 7 and 6 put the letters at 0, 5 and 12.
        x += room;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: letters keep their places
          <Path key={index} d={d} transform={`translate(${x - room} 0)`} fill="#FFFFFF" />
        );
      })}
    </G>
  );
};
