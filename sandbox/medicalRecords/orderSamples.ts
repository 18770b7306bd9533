import type { ExaminationResultValue } from '../../src/api/records/medicalRecords.ts';
import { daysBack } from '../clock.ts';
import { addStudy } from '../labResults/imaging.ts';
import { docxOf } from '../papers/docx.ts';
import { chestXray } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { xlsOf } from '../papers/xls.ts';
import { people } from '../patients/samples.ts';
import { addFile, type Content, secretPath } from '../storage.ts';
import { countFrom } from '../Table.ts';
import { type OrderRow, orders, resultSheets } from './orders.ts';
import type { MedicalRecordRow } from './records.ts';
import { records } from './samples.ts';

const LABORATORY = 1;
const IMAGING = 2;
const FILE = 1;
const LINK = 2;

const paper = (name: string, content: Content) =>
  `storage/${addFile(secretPath('emr', name), content)}`;
const form = paper('phieu-chi-dinh.pdf', pdfOf('# Phiếu chỉ định', 'Khoa Nội tiết'));

type Value = [
  name: string,
  value: string | number,
  unit?: string,
  lower?: string | number,
  upper?: string | number,
  note?: string,
];

const nextValueId = countFrom(120_001);

const valuesOf = (rows: Value[]): ExaminationResultValue[] =>
  rows.map(([name, value, unit = '', lower = '', upper = '', note = '']) => ({
    id: nextValueId(),
    name,
    value,
    unit,
    lower,
    upper,
    note,
  }));

type Sample = Partial<Omit<OrderRow, 'values'>> & { values?: Value[]; record?: MedicalRecordRow };

const add = (
  kind: OrderRow['kind'],
  name: string,
  [daysAgo, time]: [number, string],
  { values, record = records.hoa, ...given }: Sample = {},
) =>
  orders.add({
    kind,
    name,
    recordId: record.id,
    date: daysBack(daysAgo, time),
    orderedBy: 'Nguyễn Minh Anh',
    department: 'Khoa Nội tiết',
    formUrl: form,
    readBy: new Set(),
    ...(values && { values: valuesOf(values) }),
    ...given,
  });

const result = (
  conclusion: string,
  documents: NonNullable<OrderRow['result']>['documents'] = [],
  performer = 'Khưu Yến Nhi',
): OrderRow['result'] => ({ conclusion, performer: { name: performer }, documents });

const test = (name: string, when: [number, string], values: Value[], given: Sample = {}) =>
  add(LABORATORY, name, when, { values, result: result(''), ...given });

// Laboratory

test(
  'Công thức máu',
  [0, '06:10'],
  [
    ['Bạch cầu', '11,2', '10<sup>9</sup>/L', '4,0', '10,0'],
    ['Hồng cầu', 4.3, '10<sup>12</sup>/L', 3.8, 5.1],
    ['Hemoglobin', 108, 'g/L', 120, 150],
    ['Tiểu cầu', '285', '10<sup>9</sup>/L', '150', '400'],
    ['Nhóm máu', 'O Rh+'],
  ],
);
test(
  'Sinh hóa máu',
  [0, '06:10'],
  [
    ['Glucose', 10, 'mmol/L', 3.9, 10],
    ['HbA1c', '8.1', '%', '4', '6'],
    ['Kali', 3.3, 'mmol/L', 3.5, 5.1],
    ['CRP', '<5', 'mg/L', '0', '5'],
    ['Troponin T', '', 'ng/L', 0, 14],
    ['eGFR', 82, 'mL/phút'],
  ],
  {
    result: result('<p>Tăng đường huyết, <b>hạ kali máu nhẹ</b>.</p>', [
      { name: 'Phiếu sinh hóa', type: FILE, file_name: paper('sinh-hoa.pdf', pdfOf('# Sinh hóa')) },
      { name: 'Nhận xét', type: FILE, file_name: paper('nhan-xet.docx', docxOf('Nhận xét')) },
      {
        name: 'Bảng số liệu',
        type: FILE,
        file_name: paper('so-lieu.xls', xlsOf([['Kali', 3.3]])),
      },
      {
        name: 'Giá trị tham chiếu',
        type: LINK,
        file_name: '',
        url: 'https://zeva.test/tham-chieu',
      },
      { name: 'Ảnh nhuộm', type: FILE, file_name: paper('nhuom.png', chestXray), pacs_dicom: {} },
    ]),
  },
);
add(LABORATORY, 'Cấy mủ vết loét', [0, '06:40']);
test(
  'Tổng phân tích nước tiểu',
  [1, '08:00'],
  [
    ['Đạm niệu', 'Vết'],
    ['Đường niệu', '++'],
  ],
);
// The laboratory doesn't know this one.
add(LABORATORY, 'Xét nghiệm gửi tuyến trên', [1, '08:00'], { result: result('Đã gửi mẫu.') });
test('Điện giải đồ', [2, '06:50'], [['Natri', '128', 'mmol/L', '135', '145']], { isLate: true });

const daily: Value[] = [
  ['Glucose lúc đói', 9.4, 'mmol/L', 3.9, 6.4],
  ['Glucose sau ăn', 12.1, 'mmol/L', 3.9, 7.8],
];
for (let daysAgo = 2; daysAgo < 20; daysAgo++)
  test('Đường huyết mao mạch', [daysAgo, '06:30'], daily);

const sheets = (kind: number, ...names: string[]) =>
  resultSheets.set(
    `${records.hoa.id} ${kind}`,
    names.map((name, index) => ({
      name,
      url: paper(`ket-qua-${kind}-${index}.pdf`, pdfOf(`# ${name}`, 'Bệnh viện Đa khoa Minh Tâm')),
    })),
  );
sheets(LABORATORY, 'Kết quả xét nghiệm tuần này', 'Kết quả xét nghiệm tuần trước');
sheets(IMAGING, 'Kết quả siêu âm');

// Imaging

const khanh = 'Đỗ Gia Khánh';
const study = { accession: 'EMR-3101', name: 'X-quang bàn chân phải' };
addStudy({ ...study, planId: 0, patient_name: people.hoa.name, status: 2 });

add(IMAGING, study.name, [1, '16:15'], {
  result: result(
    '<p>Không thấy hủy xương. <b>Phù nề mô mềm</b> quanh ngón cái.</p>',
    [
      {
        name: 'Phim bàn chân',
        type: FILE,
        file_name: '',
        pacs_dicom: { id: 1 },
        url: study.accession,
      },
      { name: 'Ảnh gốc', type: FILE, file_name: paper('goc.png', chestXray), pacs_dicom: 'x' },
      { name: 'Phiếu đọc phim', type: FILE, file_name: paper('doc-phim.pdf', pdfOf('# Đọc phim')) },
      { name: 'Chưa đủ', type: FILE, file_name: '', pacs_dicom: '' },
    ],
    khanh,
  ),
});
add(IMAGING, 'Siêu âm Doppler chi dưới', [1, '16:15'], {
  result: result('<p>Hẹp nhẹ động mạch chày trước phải, ABI 0,82.</p>', [], khanh),
  formUrl: paper('phieu-sieu-am.docx', docxOf('Phiếu chỉ định siêu âm')),
});
add(IMAGING, '', [1, '14:00'], { formUrl: 'https://zeva.test/phieu-chi-dinh' });
add(IMAGING, 'X-quang ngực thẳng', [1, '10:20'], {
  result: result('<p>Phổi sáng đều hai bên.</p>', [], khanh),
  isLate: true,
});
add(IMAGING, 'Cộng hưởng từ bàn chân', [4, '16:00'], {
  result: result('<p>Không viêm xương tủy.</p>', [], khanh),
  isUnreachable: true,
});

test('Công thức máu', [1, '07:20'], [['Hemoglobin', 131, 'g/L', 130, 170]], {
  record: records.viet,
});
add(IMAGING, 'Siêu âm tuyến giáp', [2, '09:00'], {
  record: records.viet,
  result: result('<p>Nhân thùy trái 18 mm, TIRADS 4.</p>', [], khanh),
});
