/*
 * Style tables for the HTML of the reference, keyed by the tags, ids and classes that occur in it.
 * The constants at the top are building blocks which the tables spread into their entries. In an
 * entry the later keys win, so a size or colour of its own has to stand after the spread. Topics,
 * grades and graphics each have their own table, since a class such as ttl looks different in two
 * of them.
 */
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

const { semiBold, bold } = FontPicker.Inter;
/**
 * The line height follows the size and is rounded to a whole number: 28 gives 37.8 and so 38, 18
 * gives 24.3 and so 24. Without a second argument the font is semi-bold.
 */
const title = (fontSize: number, fontFamily: string = semiBold) => ({
  fontFamily,
  fontSize,
  lineHeight: Math.round(fontSize * 1.35),
});
/**
 * The const assertion keeps 'none' a literal type; as a plain string it would not fit the style
 * types. The same holds for 'italic' below.
 */
const noLine = { color: Colors.blue_5, textDecorationLine: 'none' } as const;
const note = { color: Colors.gray_500, fontStyle: 'italic' } as const;
const frame = { borderColor: Colors.gray_300, borderWidth: 1, padding: 12 };
const ruled = { borderBottomWidth: 1, borderColor: Colors.gray_300, paddingVertical: 12 };

/** How the reference marks the parts of a topic */
export const topicLooks = {
  tags: { a: noLine },
  ids: {
    topicTitle: { ...title(28, bold), color: Colors.black, marginBottom: 12 },
    drugTitle: { ...title(24), marginBottom: 12 },
    drugCopy: note,
  },
  classes: {
    authorSectionElem: {
      backgroundColor: Colors.primary_50,
      fontSize: 13,
      lineHeight: 19,
      padding: 12,
      width: '100%',
    },
    h1: { ...title(24), marginBottom: 8, marginTop: 20 },
    h2: { ...title(20), marginBottom: 6, marginTop: 16 },
    h3: { ...title(18), marginBottom: 4, marginTop: 12 },
    drugH1: { ...title(20), marginBottom: 6, marginTop: 16 },
    bulletIndent1: { marginVertical: 4, paddingLeft: 16 },
    bulletIndent2: { marginVertical: 4, paddingLeft: 32 },
    glyph: { fontSize: 12 },
    abstract_t: { fontSize: 16 },
    breakAll: { fontSize: 16 },
  },
} as const;

/**
 * Neither frame nor title sets a text colour or background, so each entry adds them after the
 * spreads. The two subtitle levels differ in size, 17 and 16, and in their shade of gray.
 */
export const gradeLooks = {
  classes: {
    ttl: { ...title(28, bold), color: Colors.black, marginBottom: 12 },
    subtitle1_single: {
      ...frame,
      ...title(17, bold),
      backgroundColor: Colors.gray_350,
      color: Colors.gray_700,
    },
    subtitle2_single: {
      ...frame,
      ...title(16, bold),
      backgroundColor: Colors.gray_100,
      color: Colors.gray_700,
    },
    indent1: { ...frame, backgroundColor: Colors.white },
  },
} as const;

/**
 * The entry graphic_reference joins ruled and note, which have no key in common, so the order of
 * these two doesn't matter.
 */
export const graphicLooks = {
  tags: { a: noLine },
  ids: { graphicVersion: { ...note, fontSize: 12, marginTop: 12 } },
  classes: {
    ttl: { ...title(18), marginBottom: 12, marginTop: 18 },
    graphic_lgnd: ruled,
    graphic_reference: { ...ruled, ...note, fontSize: 12, lineHeight: 18 },
    subtitle1_left: { ...title(16), backgroundColor: Colors.gray_350 },
    subtitle2_left: { ...title(16), backgroundColor: Colors.gray_100 },
  },
} as const;
