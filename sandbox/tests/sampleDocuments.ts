import { at } from '../clock.ts';
import { drawChart } from '../documents/drawings.ts';
import { pdfOf } from '../documents/pdf.ts';
import { addPersonDocument, SERVER } from '../documents/personDocuments.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { addFile } from '../storage.ts';
import { drawPaper } from './drawPaper.ts';

const { person_diseases_id: planId, person_id: personId } = noticeTargets.carePlan;

const PRESCRIPTION = 2;
const TEST = 3;

const add = (
  daysAgo: number,
  type: number,
  title: string,
  rest: Partial<Parameters<typeof addPersonDocument>[0]>,
) => {
  const createdAt = at(-daysAgo, '16:40').getTime();
  addPersonDocument({
    planId,
    personId,
    type,
    title,
    createdAt,
    person: 'Nguyễn Thị Hoa',
    ...rest,
  });
};

const photo = (content: Uint8Array, ending = 'jpg') => ({
  ending,
  file: { content, type: 'image/png' },
});

const updated_at = at(-7, '16:40').toISOString();
const fileAt = (path: string) => `${SERVER}/storage/${path}`;
const pages = [
  {
    id: 1,
    title: 'Đường huyết 6 lần đo.png',
    url: fileAt(
      addFile(
        'documents/tests/duong-huyet.png',
        drawChart('Đường huyết (mmol/L)', [9.1, 8.4, 10.2, 7.9, 8.8, 9.4]),
        'image/png',
      ),
    ),
    updated_at,
  },
  {
    id: 2,
    title: 'Phiếu trả kết quả.pdf',
    url: fileAt(
      addFile(
        'documents/tests/phieu-ket-qua.pdf',
        pdfOf('# Phiếu trả kết quả', 'HbA1c: 8,1 % (dưới 7,0)'),
        'application/pdf',
      ),
    ),
    updated_at,
  },
  // Not uploaded yet.
  { id: 3, title: 'Trang cuối', updated_at },
];

add(7, TEST, 'Bộ kết quả tháng này', {
  documentLink: JSON.stringify({ document_link: pages }),
});
add(9, TEST, 'Bộ kết quả chờ xử lý', { documentLink: JSON.stringify({ document_link: [] }) });
add(11, TEST, 'Giấy hẹn xét nghiệm', {
  ...photo(drawPaper('GIẤY HẸN', 'Nguyễn Thị Hoa', 'Lấy máu: 7 giờ sáng thứ Hai', 'Nhịn ăn 8 giờ')),
  documentLink: 'pending',
});

add(12, PRESCRIPTION, 'Đơn thuốc phòng khám Tâm Đức', {
  ...photo(
    drawPaper(
      'ĐƠN THUỐC',
      'Họ tên: Nguyễn Thị Hoa',
      '1. Metformin 1000 mg: sáng 1, tối 1 viên',
      '2. Gliclazide MR 60 mg: sáng 1 viên',
      '3. Atorvastatin 20 mg: tối 1 viên',
      'Tái khám sau 4 tuần.',
    ),
    'JPG',
  ),
});
