/*
 * Describes sample attachments of a care plan, passed one by one to addPersonDocument when the
 * module is imported. Small helpers supply the parts that recur: who attached it, and a file with
 * its ending and media type. The cases differ on purpose in kind, sender and file, and a loop adds
 * a longer history.
 */
import { at } from '../clock.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { docxOf } from './docx.ts';
import { drawChart, drawChestXray } from './drawings.ts';
import { pdfOf } from './pdf.ts';
import { addPersonDocument } from './personDocuments.ts';

const { person_diseases_id: planId, person_id: personId } = noticeTargets.carePlan;

/**
 * Codes for the kind of attachment. None may be 0, which personDocumentsOf reads as "every kind".
 */
const RECORD = 1;
const PRESCRIPTION = 2;
const TEST = 3;
const OTHER = 5;

const patient = { person: 'Nguyễn Thị Hoa' };
const doctor = { doctor: 'Trần Anh Đức' };

const pdf = (title: string, ...lines: string[]) => ({
  ending: 'pdf',
  file: { content: pdfOf(`# ${title}`, ...lines), type: 'application/pdf' },
});
const png = (content: Uint8Array) => ({ ending: 'png', file: { content, type: 'image/png' } });

/**
 * `rest` is spread last, so it can replace the defaults; the Holter entry at the end uses this to
 * name another plan.
 */
const add = (
  daysAgo: number,
  type: number,
  title: string,
  rest: Partial<Parameters<typeof addPersonDocument>[0]>,
) => {
  const createdAt = at(-daysAgo, '10:15').getTime();
  addPersonDocument({ planId, personId, type, title, createdAt, ...rest });
};

add(1, RECORD, 'Sổ khám bệnh trang 1', {
  ...patient,
  ...png(drawChart('Cân nặng (kg)', [63.5, 63.1, 62.8, 62.9, 62.2, 61.8])),
});
add(2, TEST, 'X-quang ngực thẳng', { ...doctor, ...png(drawChestXray()) });
add(3, OTHER, 'Giấy ra viện', {
  ...patient,
  ...doctor,
  ending: 'docx',
  file: {
    content: docxOf('GIẤY RA VIỆN', 'Họ tên: Nguyễn Thị Hoa', 'Ra viện trong tình trạng ổn định.'),
    type: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  },
});
// An ending in capitals, and a content that is plain text with tabs between the columns.
add(4, TEST, 'Đường huyết tại nhà', {
  ...patient,
  ending: 'XLS',
  file: {
    content: Buffer.from('Ngay\tLuc doi\n1\t8.4\n2\t9.1\n3\t7.9\n'),
    type: 'application/vnd.ms-excel',
  },
});
// The upload broke off.
add(5, PRESCRIPTION, 'Đơn thuốc chụp mờ', patient);
// The title is empty here; the heading is found just inside the PDF.
add(6, PRESCRIPTION, '', pdf('Đơn thuốc', 'Metformin 1000 mg, sáng 1 viên, tối 1 viên'));
// Month 1 is the most recent and gets number 9, month 9 lies 270 days back and gets number 1. The
// test is dated two days before its prescription.
for (let month = 1; month <= 9; month += 1) {
  add(month * 30, PRESCRIPTION, `Đơn thuốc lần ${10 - month}`, {
    ...doctor,
    ...pdf('Đơn thuốc', 'Metformin 1000 mg, sáng 1 viên, tối 1 viên', 'Gliclazide MR 60 mg, sáng'),
  });
  add(month * 30 + 2, TEST, `Xét nghiệm lần ${10 - month}`, {
    ...doctor,
    ...pdf('Phiếu xét nghiệm', `HbA1c: ${7 + (month % 2)},${month} % (dưới 7,0)`),
  });
}

// Another plan of the same patient.
add(8, TEST, 'Holter huyết áp 24 giờ', {
  planId: planId + 1,
  ...doctor,
  ...pdf('Holter huyết áp', 'Trung bình ban ngày: 142/88 mmHg'),
});
