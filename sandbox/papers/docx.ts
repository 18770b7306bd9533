/** Makes a Word document of a heading and paragraphs. */
export const docxOf =
  (title: string, ...paragraphs: string[]) =>
  async () => {
    const { Document, HeadingLevel, Packer, Paragraph } = await import('docx');
    const heading = new Paragraph({ text: title, heading: HeadingLevel.HEADING_1 });
    const children = [heading, ...paragraphs.map((text) => new Paragraph(text))];
    return Packer.toBuffer(new Document({ sections: [{ children }] }));
  };
