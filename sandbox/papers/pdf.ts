import { buffer } from 'node:stream/consumers';
import { INTER } from './drawings.ts';

const MARGIN = 56;
const LOOKS = {
  title: { size: 20, colour: '#20419B' },
  text: { size: 12, colour: '#1D2939' },
};

/** Makes a PDF of paragraphs; those that begin with "# " are headings. */
export const pdfOf =
  (...paragraphs: string[]) =>
  async () => {
    const { default: PDFDocument } = await import('pdfkit');
    const paper = new PDFDocument({ size: 'A4', margin: MARGIN, font: INTER.regular });
    for (const paragraph of paragraphs) {
      const { size, colour } = LOOKS[paragraph.startsWith('# ') ? 'title' : 'text'];
      paper.fontSize(size).fillColor(colour);
      paper.text(paragraph.replace(/^# /, ''), { lineGap: size / 3, paragraphGap: 18 });
    }
    paper.end();
    return buffer(paper);
  };
