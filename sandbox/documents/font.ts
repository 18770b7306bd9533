/*
 * Reads a TrueType file directly and returns its bytes with two lookups. The table directory gives
 * the tables' offsets, cmap fills a map from code points to glyphs, and hmtx gives the widths.
 * Text goes through glyphOf first, because widthOf takes a glyph number and not a letter.
 */
import { readFileSync } from 'node:fs';

/** A TrueType font with what is needed to set text in it: glyphs and their widths. */
export const readFont = (path: string) => {
  const content = readFileSync(path);
  const tables = new Map(
    Array.from({ length: content.readUInt16BE(4) }, (_, index) => {
      const entry = 12 + index * 16;
      return [content.toString('latin1', entry, entry + 4), content.readUInt32BE(entry + 8)];
    }),
  );
  const table = (tag: string) => tables.get(tag) ?? 0;
  const unitsPerEm = content.readUInt16BE(table('head') + 18);
  const widthCount = content.readUInt16BE(table('hhea') + 34);

  const glyphs = new Map<number, number>();
  const readGroups = (start: number) => {
    for (let index = 0; index < content.readUInt32BE(start + 12); index += 1) {
      const group = start + 16 + index * 12;
      const [first, last, glyph] = [0, 4, 8].map((place) => content.readUInt32BE(group + place));
      for (let code = first ?? 0; code <= (last ?? -1); code += 1) {
        // A group maps a run of codes to a run of glyphs: with first 65, last 90 and glyph 10,
        // code 67 gets glyph 12.
        glyphs.set(code, (glyph ?? 0) + code - (first ?? 0));
      }
    }
  };
  const maps = table('cmap');
  for (let index = 0; index < content.readUInt16BE(maps + 2); index += 1) {
    const start = maps + content.readUInt32BE(maps + 4 + index * 8 + 4);
    // Subtables of other formats are passed over; a letter without a mapping gets glyph 0.
    if (content.readUInt16BE(start) === 12) readGroups(start);
  }

  return {
    content,
    glyphOf: (letter: string) => glyphs.get(letter.codePointAt(0) ?? 0) ?? 0,
    /** In thousandths of the letter size. */
    widthOf: (glyph: number) => {
      // Glyphs past the last full entry share its width: with 300 entries, glyph 500 reads entry
      // 299.
      const place = table('hmtx') + Math.min(glyph, widthCount - 1) * 4;
      return (content.readUInt16BE(place) * 1000) / unitsPerEm;
    },
  };
};
