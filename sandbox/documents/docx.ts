/*
 * Builds a Word document in memory: docxOf writes three XML parts and zipOf packs them into one
 * archive buffer. For each part zipOf makes a local entry and a matching directory record, and a
 * running offset ties the two together. The end record then tells a reader how long the directory
 * is and where it starts.
 */
import { crc32 } from 'node:zlib';

/** A ZIP archive of texts, without compression. */
const zipOf = (files: Record<string, string>) => {
  const contents: Buffer[] = [];
  const directory: Buffer[] = [];
  let place = 0;
  for (const [name, text] of Object.entries(files)) {
    const content = Buffer.from(text);
    // Version, flags, method, time and day, then the content's sum and its two sizes.
    const facts = Buffer.alloc(26);
    facts.writeUInt16LE(20, 0);
    // The day is packed in bits: 0x21 is day 1 of month 1 in year 0, which ZIP counts from 1980. A
    // zero here would name no real date.
    facts.writeUInt16LE(0x21, 8);
    facts.writeUInt32LE(crc32(content), 10);
    facts.writeUInt32LE(content.length, 14);
    facts.writeUInt32LE(content.length, 18);
    // Counts characters, which equals the length in bytes as long as names are ASCII, as the three
    // below are.
    facts.writeUInt16LE(name.length, 22);

    const file = Buffer.concat([Buffer.from('PK\x03\x04'), facts, Buffer.from(name), content]);
    const rest = Buffer.alloc(14);
    // Points back at the local entry, so it must be written before `place` moves on. An entry
    // takes 30 bytes plus name and content: 400 bytes under "[Content_Types].xml" put the next one
    // at 30 + 19 + 400 = 449.
    rest.writeUInt32LE(place, 10);
    directory.push(Buffer.from('PK\x01\x02\x14\0'), facts, rest, Buffer.from(name));
    contents.push(file);
    place += file.length;
  }
  const entries = Buffer.concat(directory);
  const end = Buffer.alloc(22);
  end.write('PK\x05\x06', 'latin1');
  const count = Object.keys(files).length;
  end.writeUInt16LE(count, 8);
  end.writeUInt16LE(count, 10);
  end.writeUInt32LE(entries.length, 12);
  end.writeUInt32LE(place, 16);
  return Buffer.concat([...contents, entries, end]);
};

const XML = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>';
const FORMATS = 'http://schemas.openxmlformats.org';
const DOCUMENT = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document';

/** A Word document. */
export const docxOf = (...paragraphs: string[]) =>
  zipOf({
    '[Content_Types].xml': `${XML}<Types xmlns="${FORMATS}/package/2006/content-types">
      <Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>
      <Override PartName="/word/document.xml" ContentType="${DOCUMENT}.main+xml"/></Types>`,
    '_rels/.rels': `${XML}<Relationships xmlns="${FORMATS}/package/2006/relationships">
      <Relationship Id="r1" Type="${FORMATS}/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/></Relationships>`,
    'word/document.xml': `${XML}<w:document xmlns:w="${FORMATS}/wordprocessingml/2006/main"><w:body>${paragraphs
      .map((text) => `<w:p><w:r><w:t>${text}</w:t></w:r></w:p>`)
      .join('')}</w:body></w:document>`,
  });
