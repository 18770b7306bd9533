/*
 * Fills the sandbox with documents for two sample care plans as a side effect of being imported.
 * The first half builds the folder tree of the diabetes plan, the second adds attachments, nearly
 * all to that same plan. Contents are either finished bytes or functions that make them, and the
 * helpers below supply places, dates and file endings. Folders come before what lies in them,
 * since addFolder returns the id that the entries need.
 */
import { diabetesPlan, pressurePlan } from '../carePlans/samples.ts';
import { at } from '../clock.ts';
import { docxOf } from '../papers/docx.ts';
import { chartOf, chestXray, paperPhotoOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { addFile, addPage, type Content, secretPath } from '../storage.ts';
import { addDocument, addFolder } from './folders.ts';
import { diary, diet, resultOf } from './paperSamples.ts';
import { addPersonDocument, type NewDocument, SERVER } from './personDocuments.ts';

/** A page of its own, for what opens in a browser. */
const pageOf = (title: string, content: string, style = '') =>
  Buffer.from(`<!doctype html><html lang="vi"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.6 sans-serif;margin:24px;color:#1d2939;${style}"><h1>${title}</h1>${content}</body></html>`);

/**
 * The date counts back from today, so the samples stay recent whenever the sandbox starts. Parent
 * 0 is the top of the plan.
 */
const inFolder = (parentId: number, daysAgo: number) => ({
  planId: diabetesPlan.id,
  parentId,
  updatedAt: at(-daysAgo, '09:20'),
});

// The plan's folders, and files of each kind.

const pictures = addFolder(inFolder(0, 12), 'Hình ảnh');
/**
 * Holds a file and a folder of its own, added further down through its id.
 */
const oldResults = addFolder(inFolder(0, 40), 'Xét nghiệm năm trước');
// Nothing is put in this one, so that opening an empty folder can be tried.
addFolder(inFolder(0, 90), 'Giấy tờ bảo hiểm');

addDocument(inFolder(0, 3), 'Hướng dẫn ăn uống.pdf', diet);
addDocument(inFolder(0, 1), 'Nhật ký đường huyết.pdf', diary);
// Month 2 is dated 370 - 60 = 310 days back and month 12 ten days back. The list shows them by
// number all the same: entriesOf compares names numerically, so 2 comes before 10. Together with
// the rest the top holds 21 entries, which spills over the default page of 20.
for (let month = 2; month <= 12; month += 1) {
  const name = `Phiếu xét nghiệm tháng ${month}.pdf`;
  addDocument(inFolder(0, 370 - month * 30), name, resultOf(month));
}
addDocument(
  inFolder(0, 5),
  'Biểu đồ đường huyết.png',
  chartOf(
    'Đường huyết lúc đói (mmol/L)',
    [9.1, 8.7, 9.8, 10.4, 8.9, 7.6, 8.2, 9.3, 12.8, 13.1, 14.2, 9.9, 8.4],
  ),
);
addDocument(
  inFolder(0, 15),
  'Biểu đồ HbA1c.png',
  chartOf('HbA1c theo tháng (%)', [7.4, 7.2, 7.6, 7.9, 7.5, 7.3, 7.2, 7.7, 8.1]),
);
addDocument(
  inFolder(0, 8),
  'Giấy chuyển tuyến.docx',
  docxOf(
    'GIẤY CHUYỂN TUYẾN',
    'Kính gửi: Khoa Nội tiết, Bệnh viện Đa khoa Minh Tâm',
    'Người bệnh: Nguyễn Thị Hoa. Chẩn đoán: đái tháo đường típ 2, đường huyết dao động.',
    'Đề nghị quý khoa khám và điều chỉnh thuốc.',
  ),
);
// The content is a function, so no picture is drawn in this statement; that happens when the
// function is called. The name has no ending to tell the kind, hence addPage.
addDocument(
  inFolder(0, 6),
  'Phim chụp ngực (PACS)',
  () => {
    // Embedded as a data address, so the page stands alone without a link to another stored file.
    const picture = Buffer.from(chestXray()).toString('base64');
    return pageOf(
      'Chụp X-quang ngực thẳng',
      `<img src="data:image/png;base64,${picture}" alt="Phim chụp ngực" style="width:100%">`,
      'background:#0c0c0d;color:#fff',
    );
  },
  addPage,
);
addDocument(
  inFolder(0, 2),
  'Theo dõi bàn chân',
  pageOf(
    'Theo dõi bàn chân tại nhà',
    '<p>Mỗi tối, dùng gương soi lòng bàn chân và kẽ ngón. Chụp ảnh và gửi bác sĩ khi thấy vết phồng, đổi màu hoặc rỉ dịch.</p>',
  ),
  addPage,
);

// The function itself is passed here, not its result.
addDocument(inFolder(pictures.id, 6), 'X-quang ngực thẳng.png', chestXray);
/**
 * Lies two folders down, so going back from it passes through another folder before the top.
 */
const firstYear = addFolder(inFolder(oldResults.id, 400), 'Sáu tháng đầu năm');
// Same name and figures as the sheet for month 3 at the top, but under another parent.
addDocument(inFolder(firstYear.id, 540), 'Phiếu xét nghiệm tháng 3.pdf', resultOf(3));
addDocument(inFolder(oldResults.id, 410), 'Phiếu xét nghiệm tháng 11.pdf', resultOf(11));

// What was attached to the plan.

const RECORD = 1;
const PRESCRIPTION = 2;
const TEST = 3;
/**
 * The kinds used here skip 4. Zero is not free either, because personDocumentsOf takes it as every
 * kind.
 */
const OTHER = 5;

const patient = { person: 'Nguyễn Thị Hoa' };
const doctor = { doctor: { name: 'Trần Anh Đức' } };

/**
 * Returned as one object to be spread into an attachment: the ending completes the name, and the
 * file gives it a link.
 */
const pdf = (title: string, ...lines: string[]) => ({
  ending: 'pdf',
  file: pdfOf(`# ${title}`, ...lines),
});
const png = (file: Content) => ({ ending: 'png', file });

/**
 * `rest` comes last and can replace the defaults. The time of day is fixed, so `daysAgo` alone
 * decides the order of the list, which is newest first.
 */
const add = (
  daysAgo: number,
  type: number,
  title: string,
  rest: Partial<NewDocument>,
  plan = diabetesPlan,
) => addPersonDocument(plan, { type, title, createdAt: at(-daysAgo, '10:15'), ...rest });

add(1, RECORD, 'Sổ khám bệnh trang 1', {
  ...patient,
  ...png(chartOf('Cân nặng (kg)', [63.5, 63.1, 62.8, 62.9, 62.2, 61.8])),
});
add(2, TEST, 'X-quang ngực thẳng', { ...doctor, ...png(chestXray) });
// Names both a patient and a doctor, so both fields of the record are filled.
add(3, OTHER, 'Giấy ra viện', {
  ...patient,
  ...doctor,
  ending: 'docx',
  file: docxOf('GIẤY RA VIỆN', 'Họ tên: Nguyễn Thị Hoa', 'Ra viện trong tình trạng ổn định.'),
});
// The ending is in capitals and is kept that way in the name, so code that looks at endings meets
// "XLS" too.
add(4, TEST, 'Đường huyết tại nhà', {
  ...patient,
  ending: 'XLS',
  file: Buffer.from('Ngay\tLuc doi\n1\t8.4\n2\t9.1\n3\t7.9\n'),
});
// The upload broke off.
add(5, PRESCRIPTION, 'Đơn thuốc chụp mờ', patient);
// With an empty title the name becomes ".pdf" and the content field an empty string.
add(6, PRESCRIPTION, '', pdf('Đơn thuốc', 'Metformin 1000 mg, sáng 1 viên, tối 1 viên'));
// Numbers run against the months: month 1, the newest, is number 9 and month 9 is number 1. Tests
// are dated two days before the prescription, so the two kinds alternate in the full list. HbA1c
// for month 2 reads 7,2 and for month 3 reads 8,3.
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

// Several files in one document: ready, and not yet.

const updated_at = at(-7, '10:15').toISOString();
/**
 * Stores the file at once, but leaves the server's address as a placeholder, which the list
 * request replaces.
 */
const addressOfFile = (name: string, content: Content) =>
  `${SERVER}/storage/${addFile(secretPath('documents/tests', name), content)}`;
/**
 * Entries of a document with several files. The last has no `url`, which marks it as still to
 * come.
 */
const pages = [
  {
    id: 1,
    title: 'Đường huyết 6 lần đo.png',
    url: addressOfFile(
      'duong-huyet.png',
      chartOf('Đường huyết (mmol/L)', [9.1, 8.4, 10.2, 7.9, 8.8, 9.4]),
    ),
    updated_at,
  },
  {
    id: 2,
    title: 'Phiếu trả kết quả.pdf',
    url: addressOfFile(
      'phieu-ket-qua.pdf',
      pdfOf('# Phiếu trả kết quả', 'HbA1c: 8,1 % (dưới 7,0)'),
    ),
    updated_at,
  },
  // Not uploaded yet.
  { id: 3, title: 'Trang cuối', updated_at },
];

// No file of its own, so `link` stays null and the pages are reached through the JSON alone.
add(7, TEST, 'Bộ kết quả tháng này', {
  ...patient,
  documentLink: JSON.stringify({ document_link: pages }),
});
// The list is valid JSON but empty: nothing is ready yet.
add(9, TEST, 'Bộ kết quả chờ xử lý', {
  ...patient,
  documentLink: JSON.stringify({ document_link: [] }),
});
// Here `documentLink` is a bare word and not JSON, while the attachment also has a file. A reader
// cannot count on being able to parse the field.
add(11, TEST, 'Giấy hẹn xét nghiệm', {
  ...patient,
  ending: 'jpg',
  file: paperPhotoOf('GIẤY HẸN', 'Nguyễn Thị Hoa', 'Lấy máu: 7 giờ sáng thứ Hai', 'Nhịn ăn 8 giờ'),
  documentLink: 'pending',
});

add(12, PRESCRIPTION, 'Đơn thuốc phòng khám Tâm Đức', {
  ...patient,
  ending: 'JPG',
  file: paperPhotoOf(
    'ĐƠN THUỐC',
    'Họ tên: Nguyễn Thị Hoa',
    '1. Metformin 1000 mg: sáng 1, tối 1 viên',
    '2. Gliclazide MR 60 mg: sáng 1 viên',
    '3. Atorvastatin 20 mg: tối 1 viên',
    'Tái khám sau 4 tuần.',
  ),
});

// Goes to the other plan, so it does not appear in the diabetes plan's list.
add(
  8,
  TEST,
  'Holter huyết áp 24 giờ',
  { ...doctor, ...pdf('Holter huyết áp', 'Trung bình ban ngày: 142/88 mmHg') },
  pressurePlan,
);
