import { Resvg } from '@resvg/resvg-js';
import type { Invoice } from '../../src/api/records/appointments.ts';
import { pdfOf } from '../documents/pdf.ts';
import { addFile } from '../storage.ts';

export const visitReport = (name: string, lines: string[]) =>
  addFile(`reports/${name}.pdf`, pdfOf('# Phiếu kết quả khám bệnh', ...lines), 'application/pdf');

const INTER = 'node_modules/@expo-google-fonts/inter';
const font = {
  loadSystemFonts: false,
  fontFiles: ['400Regular/Inter_400Regular.ttf', '700Bold/Inter_700Bold.ttf'].map(
    (file) => `${INTER}/${file}`,
  ),
  defaultFontFamily: 'Inter',
};

/** What a patient's banking app shows after he has paid. */
export const transferPhoto = ({ code, price }: Invoice, payer: string) => {
  const lines = [
    `${price.toLocaleString('vi-VN')} VNĐ`,
    `Người chuyển: ${payer}`,
    'Đến: Bệnh viện Đa khoa Minh Tâm',
    `Nội dung: ${code}`,
  ].map((line, index) => `<text x="48" y="${150 + index * 40}" font-size="20">${line}</text>`);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="540" height="960" font-family="Inter" fill="#1D2939">
    <rect width="100%" height="100%" fill="#FFF"/><rect width="100%" height="12" fill="#20419B"/>
    <text x="48" y="90" font-size="30" font-weight="700">Giao dịch thành công</text>${lines.join('')}</svg>`;
  const photo = new Resvg(svg, { font }).render().asPng();
  return addFile(`transfers/${code}.png`, photo, 'image/png');
};
