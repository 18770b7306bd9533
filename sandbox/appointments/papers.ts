import type { Invoice } from '../../src/api/records/appointments.ts';
import { drawingOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { addFile, secretPath } from '../storage.ts';

export const visitReport = (name: string, lines: string[]) =>
  addFile(secretPath('reports', `${name}.pdf`), pdfOf('# Phiếu kết quả khám bệnh', ...lines));

/** What a patient's banking app shows after he has paid. */
export const transferPhoto = ({ code, price }: Invoice, payer: string) => {
  const lines = [
    `${price.toLocaleString('vi-VN')} VNĐ`,
    `Người chuyển: ${payer}`,
    'Đến: Bệnh viện Đa khoa Minh Tâm',
    `Nội dung: ${code}`,
  ].map((line, index) => `<text x="48" y="${150 + index * 40}" font-size="20">${line}</text>`);
  const photo = drawingOf(
    540,
    960,
    `<rect width="100%" height="100%" fill="#FFF"/><rect width="100%" height="12" fill="#20419B"/>
    <g fill="#1D2939">
      <text x="48" y="90" font-size="30" font-weight="700">Giao dịch thành công</text>
      ${lines.join('')}
    </g>`,
  );
  return addFile(secretPath('transfers', `${code}.png`), photo);
};
