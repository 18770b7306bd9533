import { deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';
import type { Invoice } from '../../src/api/records/appointments.ts';
import { addFile } from '../storage.ts';

const INTER = 'node_modules/@expo-google-fonts/inter';
const font = {
  loadSystemFonts: false,
  fontFiles: ['400Regular/Inter_400Regular.ttf', '700Bold/Inter_700Bold.ttf'].map(
    (file) => `${INTER}/${file}`,
  ),
  defaultFontFamily: 'Inter',
};

const drawPage = (title: string, lines: string[], width: number, height: number) => {
  const text = lines
    .map((line, index) => `<text x="48" y="${150 + index * 40}" font-size="20">${line}</text>`)
    .join('');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" font-family="Inter" fill="#1D2939">
    <rect width="100%" height="100%" fill="#FFF"/><rect width="100%" height="12" fill="#20419B"/>
    <text x="48" y="90" font-size="30" font-weight="700">${title}</text>${text}</svg>`;
  return new Resvg(svg, { font, fitTo: { mode: 'width', value: width } }).render();
};

/** A PDF of one drawn page. */
const pdfOf = (page: ReturnType<typeof drawPage>) => {
  const { width, height, pixels } = page;
  const colours = Buffer.alloc(width * height * 3);
  for (let pixel = 0; pixel < width * height; pixel++) {
    pixels.copy(colours, pixel * 3, pixel * 4, pixel * 4 + 3);
  }
  const stream = (dictionary: string, content: Buffer) =>
    Buffer.concat([
      Buffer.from(`<< ${dictionary} /Length ${content.length} >>\nstream\n`),
      content,
      Buffer.from('\nendstream'),
    ]);
  const objects = [
    Buffer.from('<< /Type /Catalog /Pages 2 0 R >>'),
    Buffer.from('<< /Type /Pages /Kids [3 0 R] /Count 1 >>'),
    Buffer.from(
      '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /XObject << /Page 5 0 R >> >> >>',
    ),
    stream('', Buffer.from('595 0 0 842 0 0 cm /Page Do')),
    stream(
      `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /FlateDecode`,
      deflateSync(colours),
    ),
  ];
  const parts: Buffer[] = [Buffer.from('%PDF-1.4\n')];
  const offsets: number[] = [];
  let length = parts[0]?.length ?? 0;
  const write = (part: Buffer) => {
    parts.push(part);
    length += part.length;
  };
  for (const [index, object] of objects.entries()) {
    offsets.push(length);
    write(Buffer.concat([Buffer.from(`${index + 1} 0 obj\n`), object, Buffer.from('\nendobj\n')]));
  }
  const table = length;
  const entries = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`);
  const count = objects.length + 1;
  write(Buffer.from(`xref\n0 ${count}\n0000000000 65535 f \n${entries.join('')}`));
  write(Buffer.from(`trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`));
  return Buffer.concat(parts);
};

export const visitReport = (name: string, lines: string[]) =>
  addFile(
    `reports/${name}.pdf`,
    pdfOf(drawPage('Phiếu kết quả khám bệnh', lines, 794, 1123)),
    'application/pdf',
  );

/** What a patient's banking app shows after he has paid. */
export const transferPhoto = ({ code, price }: Invoice, payer: string) => {
  const lines = [
    `${price.toLocaleString('vi-VN')} VNĐ`,
    `Người chuyển: ${payer}`,
    'Đến: Bệnh viện Đa khoa Minh Tâm',
    `Nội dung: ${code}`,
  ];
  return addFile(
    `transfers/${code}.png`,
    drawPage('Giao dịch thành công', lines, 540, 960).asPng(),
    'image/png',
  );
};
