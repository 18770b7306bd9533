/*
 * Fills the case table of the daily case meeting as soon as the module is loaded. Each sample goes
 * through one helper, which puts defaults under whatever the sample states and turns its texts
 * into one entry per language. Papers and pictures are stored on the way, and the cases keep just
 * their paths. The meeting room, the people and their records come from other sample modules,
 * which must have run first; the imports see to that.
 */
import type { MdtAttachment, MdtCase } from '../../src/api/records/mdtRooms.ts';
import { at, day, dayTime } from '../clock.ts';
import { addStudy } from '../labResults/imaging.ts';
import { records } from '../medicalRecords/samples.ts';
import { docxOf } from '../papers/docx.ts';
import { chestXray, paperPhotoOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import { xlsOf } from '../papers/xls.ts';
import type { PersonRecord } from '../patients/persons.ts';
import { people } from '../patients/samples.ts';
import type { Content } from '../storage.ts';
import { addFile, secretPath } from '../storage.ts';
import { cases } from './cases.ts';
import { dailyCaseMeeting } from './mdtRoomSamples.ts';

const WAITING = 0;
const DISCUSSED = 1;
const APPROVED = 2;
const SURGERY = 1;
const VIETNAMESE = 1;
const ENGLISH = 2;
const FRENCH = 3;

/**
 * Stores the content and returns the path under which a case refers to it.
 */
const paper = (name: string, content: Content) =>
  `storage/${addFile(secretPath('cases', name), content)}`;
const report = (name: string, ...lines: string[]) =>
  paper(`${name}.pdf`, pdfOf('# Biên bản hội chẩn', ...lines));

type Texts = { diagnostic: string; cure: string; conclusion?: string; treatment?: string };

/**
 * Renames the two texts that a case has under longer names; conclusion and treatment pass through,
 * and are absent where the texts lack them.
 */
const inLanguage = (lang: 1 | 2 | 3, { diagnostic, cure, ...result }: Texts) => ({
  lang,
  patient_diagnostic: diagnostic,
  patient_diseases_current_cure: cure,
  ...result,
});

/**
 * Fields of a case given here replace the defaults of add; the others are its own shorthand and
 * are taken apart there.
 */
type Sample = Partial<MdtCase> & {
  vi: Texts;
  en?: Texts;
  fr?: Texts;
  daysAgo?: number;
  files?: MdtAttachment[];
  recordNumber?: string;
};

const add = (
  { name, gender, birthday }: PersonRecord,
  { vi, en, fr, daysAgo = 0, files = [], recordNumber, ...given }: Sample,
) => {
  // Vietnamese comes first and is required; the other languages follow where the sample has them.
  const multilang = [
    inLanguage(VIETNAMESE, vi),
    ...(en ? [inLanguage(ENGLISH, en)] : []),
    ...(fr ? [inLanguage(FRENCH, fr)] : []),
  ];
  // The spread of given comes last, so a sample can replace a default, even with undefined. With
  // daysAgo 4 the meeting is four days back, the case was created five days back and the patient
  // admitted seven. The hour of creation depends on the rows already there: none gives 8:10, eight
  // give 16:10, nine give 8:10 again. Reordering the samples therefore changes these times.
  return cases.add({
    roomId: dailyCaseMeeting.id,
    date: day(at(-daysAgo)),
    status: WAITING,
    type: 0,
    created_at: dayTime(at(-daysAgo - 1, `${8 + (cases.rows.length % 9)}:10`)),
    admission_date: day(at(-daysAgo - 3)),
    patient_name: name,
    patient_gender: gender === 1 ? 1 : 2,
    patient_birthday: birthday ?? undefined,
    doctor: { name: 'Nguyễn Minh Anh' },
    patient_diagnostic: vi.diagnostic,
    patient_diseases_current_cure: vi.cure,
    ...(recordNumber && { medical_record: { ref_id: recordNumber } }),
    multilang,
    files,
    ...given,
  });
};

// The accession ties this study to the attachment of the first case whose pac names the same
// MDT-2601. Change both together.
addStudy({
  planId: 0,
  name: 'Cộng hưởng từ bàn chân',
  patient_name: people.hoa.name,
  accession: 'MDT-2601',
  status: 2,
} as Parameters<typeof addStudy>[0]);

const picture = (name: string, content: Content) => paper(`${name}.png`, content);

/** The case under discussion; the others wait. */
add(people.hoa, {
  status: DISCUSSED,
  recordNumber: records.hoa.ref_id,
  vi: {
    diagnostic: 'Đái tháo đường típ 2, loét bàn chân phải độ 2',
    cure: '<p>Loét mặt lòng ngón cái 3 tuần, đường huyết 9–14 mmol/L.</p><ul><li>Insulin nền 18 đơn vị</li><li>Clindamycin ngày thứ 5</li></ul><p>Xem <a href="https://zeva.test/ban-chan">hướng dẫn chăm sóc</a>.</p>',
  },
  en: {
    diagnostic: 'Type 2 diabetes, right foot ulcer, grade 2',
    cure: 'Ulcer under the big toe for three weeks, glucose 9–14 mmol/L. Basal insulin 18 units, clindamycin on day 5.',
  },
  fr: {
    diagnostic: 'Diabète de type 2, ulcère du pied droit de grade 2',
    cure: 'Ulcère sous le gros orteil depuis trois semaines, glycémie de 9 à 14 mmol/L. Insuline basale 18 unités.',
  },
  image_url_1: picture('loet-1', paperPhotoOf('Loét ngón cái', '2,1 × 1,4 cm, đáy sạch')),
  image_name_1: 'Trước khi cắt lọc',
  image_url_2: picture('x-quang', chestXray),
  image_name_2: 'X-quang ngực',
  image_url_3: picture('cay-khuan', paperPhotoOf('Cấy khuẩn', 'S. aureus nhạy oxacillin')),
  image_name_3: 'Kháng sinh đồ',
  image_url_4: picture('doppler', paperPhotoOf('Doppler động mạch', 'ABI phải 0,82')),
  image_name_4: 'Doppler chi dưới',
  image_url_5: picture('loet-2', paperPhotoOf('Loét ngón cái', 'Sau cắt lọc ngày 3')),
  image_name_5: 'Sau khi cắt lọc',
  files: [
    { id: 96_001, type: 1, name: 'Ảnh vết loét', url: picture('loet-3', paperPhotoOf('Vết loét')) },
    { id: 96_002, type: 1, name: 'Tóm tắt bệnh án', url: report('tom-tat', 'Loét bàn chân độ 2.') },
    {
      id: 96_003,
      type: 1,
      name: 'Nhật ký đường huyết',
      url: paper(
        'duong-huyet.xls',
        xlsOf([
          ['Ngày', 'mmol/L'],
          ['21/12', 9.4],
          ['22/12', 11.2],
        ]),
      ),
    },
    {
      id: 96_004,
      type: 1,
      name: 'Ý kiến khoa Ngoại',
      url: paper('y-kien.docx', docxOf('Ý kiến khoa Ngoại', 'Theo dõi thêm, chưa can thiệp.')),
    },
    // Announced, not yet there
    { id: 96_005, type: 1, name: 'Kết quả giải phẫu bệnh' },
    { id: 96_006, type: 3, name: 'Cộng hưởng từ bàn chân', pac: { accession: 'MDT-2601' } },
    { id: 96_007, type: 3, name: 'Phim từ tuyến trước', pac: { accession: 'MDT-0000' } },
  ],
});

// Keeps the default status, so it waits, and has no French entry: its multilang holds two
// languages.
add(people.viet, {
  recordNumber: records.viet.ref_id,
  vi: {
    diagnostic: 'Nhân giáp thùy trái TIRADS 4',
    cure: 'Siêu âm: nhân 18 mm, giảm âm, bờ không đều. Chọc hút tế bào: nghi ngờ.',
  },
  en: {
    diagnostic: 'Left thyroid nodule, TIRADS 4',
    cure: 'Nodule of 18 mm, hypoechoic with an irregular margin. Cytology is suspicious.',
  },
});
// Without birthday, and only the translations tell the diagnosis.
add(people.tai, {
  patient_gender: 1,
  vi: { diagnostic: 'Bệnh thận mạn giai đoạn 3', cure: 'eGFR 48 mL/phút, kali 5,4 mmol/L.' },
  patient_diagnostic: undefined,
  patient_diseases_current_cure: undefined,
});
// Replaces the default type 0. The operation carries its own conclusion and printed paper, while
// the status stays that of a waiting case.
add(people.lien, {
  type: SURGERY,
  recordNumber: records.lien.ref_id,
  vi: { diagnostic: 'Bướu giáp đa nhân chèn ép', cure: 'Khó nuốt, khí quản lệch phải.' },
  operation: {
    id: 97_001,
    conclusion: 'Đồng ý mổ cắt toàn bộ tuyến giáp.',
    anaesthetic_method: 'Mê nội khí quản',
    surgical_team: 'BS. Võ Mạnh Hùng, BS. Phan Thành Long',
    anaesthetic_team: 'BS. Lại Thanh Trúc',
    file_name_printing: report('duyet-mo', 'Đồng ý mổ cắt toàn bộ tuyến giáp.'),
  },
});

/**
 * The part of a case that a finished discussion adds, to be spread into a sample over the defaults
 * of add. Conclusion and treatment stand both at the top of concluding and in its Vietnamese
 * entry. Without a paper nothing is stored and file_name_printing is undefined.
 */
const concluded = (name: string, texts: Texts, hasPaper = true): Partial<MdtCase> => {
  const { conclusion = '', treatment = '' } = texts;
  const file_name_printing = hasPaper ? report(name, conclusion, treatment) : undefined;
  return {
    status: APPROVED,
    concluding: {
      conclusion,
      treatment,
      multilang: [{ lang: VIETNAMESE, conclusion, treatment, file_name_printing }],
    },
  };
};

/**
 * Serves twice: as the Vietnamese texts of the case and as the source of its conclusion, so the
 * two agree.
 */
const approved = {
  diagnostic: 'Suy giáp sau điều trị i-ốt phóng xạ',
  cure: 'TSH 6,8 mIU/L, còn mệt và sợ lạnh.',
  conclusion: 'Suy giáp chưa đủ liều thay thế.',
  treatment: 'Tăng levothyroxine lên 88 µg, kiểm tra TSH sau 6 tuần.',
};
add(people.danh, { vi: approved, ...concluded('suy-giap', approved) });
/**
 * Keeps the conclusion and treatment of the case before and changes the other two texts; the false
 * below leaves out the printed paper.
 */
const withoutPaper = { ...approved, diagnostic: 'Hạ natri máu kéo dài', cure: 'Na 128 mmol/L.' };
add(people.phuong, { vi: withoutPaper, ...concluded('ha-natri', withoutPaper, false) });

const { dung, nguyen, tuyen, thanh, cuc, loc } = people;
// Six decided cases from earlier meetings. The index spreads them out: the first was discussed 1
// day ago with an HbA1c of 8 %, the second 4 days ago with 8.1 %, the last 16 days ago with 8.5 %.
for (const [index, person] of [dung, nguyen, tuyen, thanh, cuc, loc].entries()) {
  const texts = {
    diagnostic: 'Đái tháo đường típ 2 khó kiểm soát',
    cure: `HbA1c ${8 + index / 10} % dù đã dùng ba thuốc uống.`,
    conclusion: 'Cần insulin nền.',
    treatment: 'Bắt đầu 10 đơn vị buổi tối, chỉnh liều mỗi 3 ngày.',
  };
  // The number in the paper's name starts at 1, so the papers run from cu-1 to cu-6.
  add(person, { vi: texts, daysAgo: 1 + index * 3, ...concluded(`cu-${index + 1}`, texts) });
}
