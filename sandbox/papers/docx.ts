import { Document, HeadingLevel, Packer, Paragraph } from 'docx';

/** Makes a Word document of a heading and paragraphs. */
export const docxOf =
  (title: string, ...paragraphs: string[]) =>
  () => {
    const heading = new Paragraph({ text: title, heading: HeadingLevel.HEADING_1 });
    const children = [heading, ...paragraphs.map((text) => new Paragraph(text))];
    return Packer.toBuffer(new Document({ sections: [{ children }] }));
  };
