/*
 * Sets paragraphs in one font and writes the PDF by hand. Paragraphs are broken into lines by
 * measured width, the lines are placed on pages as drawing instructions, and pdfOf wraps these in
 * numbered objects followed by a table of their byte positions. The objects refer to each other by
 * number, so their order in the list is part of the format. The font is read and compressed once,
 * when the module loads, and shared by all calls.
 */
import { deflateSync } from 'node:zlib';
import { readFont } from './font.ts';

/**
 * The path is relative, so the process has to start in the directory that holds node_modules;
 * otherwise importing this module fails.
 */
const font = readFont('node_modules/@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf');

/**
 * A4 in points. Lines may be 595 - 2 * 56 = 483 points wide.
 */
const PAGE = { width: 595, height: 842, margin: 56 };
const looks = {
  title: { size: 20, leading: 30, colour: '0.13 0.25 0.61' },
  text: { size: 12, leading: 19, colour: '0.11 0.16 0.22' },
};
type Line = { text: string; look: keyof typeof looks };

/**
 * Widths are in thousandths of the letter size: two letters of 500 and 600 at size 12 take 1100 *
 * 0.012 = 13.2 points.
 */
const lengthOf = (text: string, size: number) =>
  [...text].reduce((sum, letter) => sum + font.widthOf(font.glyphOf(letter)), 0) * (size / 1000);

const linesOf = (paragraph: string): Line[] => {
  const look = paragraph.startsWith('# ') ? 'title' : 'text';
  const lines = [''];
  for (const word of paragraph.replace('# ', '').split(' ')) {
    const longer = `${lines.at(-1)} ${word}`.trim();
    const fits = lengthOf(longer, looks[look].size) < PAGE.width - 2 * PAGE.margin;
    if (fits) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  // The empty line at the end makes the gap between paragraphs, 19 points high even after a title.
  return [...lines.map((text) => ({ text, look }) as const), { text: '', look: 'text' }];
};

/** The drawing instructions of each page. */
const pagesOf = (paragraphs: string[]) => {
  const pages: string[][] = [];
  // Zero is below the limit, so the first line opens the first page.
  let top = 0;
  for (const { text, look } of paragraphs.flatMap(linesOf)) {
    const { size, leading, colour } = looks[look];
    // PDF counts height from the bottom. A page starts at 786 and a text line needs 19 points
    // above the margin of 56, so 38 text lines fit, the last at 786 - 38 * 19 = 64.
    if (top < PAGE.margin + leading) {
      pages.push([]);
      top = PAGE.height - PAGE.margin;
    }
    top -= leading;
    // The font is used with Identity-H, so the string holds glyph numbers of four hex digits and
    // not character codes.
    const glyphs = [...text].map((letter) => font.glyphOf(letter).toString(16).padStart(4, '0'));
    pages
      .at(-1)
      ?.push(`BT ${colour} rg /F ${size} Tf ${PAGE.margin} ${top} Td <${glyphs.join('')}> Tj ET`);
  }
  return pages.map((lines) => lines.join('\n'));
};

const stream = (content: Uint8Array | string) => {
  const packed = deflateSync(content);
  return Buffer.concat([
    Buffer.from(`<< /Filter /FlateDecode /Length ${packed.length} >>\nstream\n`),
    packed,
    Buffer.from('\nendstream'),
  ]);
};

const fontFile = stream(font.content);

/** A PDF with as many pages as the paragraphs fill; those that begin with "# " are headings. */
export const pdfOf = (...paragraphs: string[]) => {
  const pages = pagesOf(paragraphs);
  // Widths are listed for the letters that occur. They come from the same widthOf that breaks the
  // lines, so a viewer advances by what was measured, apart from rounding.
  const widths = [...new Set(paragraphs.join(''))]
    .map(font.glyphOf)
    .map((glyph) => `${glyph} [${Math.round(font.widthOf(glyph))}]`);
  // Six objects come before the pages, and a page takes two: itself and its content. Page 0 is
  // objects 7 and 8, page 1 is 9 and 10. Another object ahead of the pages must raise this number.
  const FIRST_PAGE = 7;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${FIRST_PAGE + index * 2} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /Inter /Encoding /Identity-H /DescendantFonts [4 0 R] >>',
    `<< /Type /Font /Subtype /CIDFontType2 /BaseFont /Inter /CIDToGIDMap /Identity /FontDescriptor 5 0 R
      /CIDSystemInfo << /Registry (Adobe) /Ordering (Identity) /Supplement 0 >> /W [${widths.join(' ')}] >>`,
    `<< /Type /FontDescriptor /FontName /Inter /Flags 4 /FontBBox [-740 -320 2550 1110] /ItalicAngle 0
      /Ascent 970 /Descent -240 /CapHeight 730 /StemV 80 /FontFile2 6 0 R >>`,
    fontFile,
    ...pages.flatMap((page, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}]
        /Resources << /Font << /F 3 0 R >> >> /Contents ${FIRST_PAGE + 1 + index * 2} 0 R >>`,
      stream(page),
    ]),
  ];

  let pdf = Buffer.from('%PDF-1.7\n');
  const places = objects.map((object, index) => {
    // The position is taken before the object is appended. The header has 9 bytes, so the first is
    // 0000000009.
    const place = String(pdf.length).padStart(10, '0');
    const [start, end] = [`${index + 1} 0 obj\n`, '\nendobj\n'].map((text) => Buffer.from(text));
    pdf = Buffer.concat([pdf, start as Buffer, Buffer.from(object as string), end as Buffer]);
    // Entries must be exactly 20 bytes long, so the space before the line break has to stay.
    return `${place} 00000 n \n`;
  });
  // One more than the objects, for the free entry 0 that opens the table.
  const count = objects.length + 1;
  const table = `xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer << /Size ${count} /Root 1 0 R >>\nstartxref\n${pdf.length}\n%%EOF\n`;
  return Buffer.concat([pdf, Buffer.from(table + end)]);
};
