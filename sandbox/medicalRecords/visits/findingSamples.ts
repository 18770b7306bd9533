/*
 * Builds the findings that sample visits carry: a complete set, a short one with only a reason and
 * a diagnosis, and a fixed one for an earlier visit. Small helpers expand tuples and partial
 * objects into the full shapes. Building has side effects, since papers are put into storage and
 * ids are drawn from a shared counter, so each call of `completeFindings` stores its files again
 * under new ids. `beforeLast` is built once, at import.
 */
import type { ExaminationResultValue } from '../../../src/api/records/medicalRecords.ts';
import { at, dayTime } from '../../clock.ts';
import { chestXray } from '../../papers/drawings.ts';
import { pdfOf } from '../../papers/pdf.ts';
import { addFile, type Content, secretPath } from '../../storage.ts';
import { countFrom } from '../../Table.ts';
import type { Findings } from './visits.ts';

/**
 * Stores the content at once and returns where it lies, as a path without a host.
 */
const paper = (name: string, content: Content) =>
  `storage/${addFile(secretPath('visits', name), content)}`;

/**
 * Values, medicines, indications and files all draw from this one counter, so an id isn't repeated
 * between the kinds.
 */
const nextId = countFrom(150_001);

/**
 * Numbers are kept as text with a decimal comma, such as '9,4', which `Number` would turn into
 * NaN. They need converting before they can be compared with their limits.
 */
type Value = [name: string, value: string, unit: string, lower: string, upper: string];

/**
 * Notes are looked up by the value's name, so two rows of one name would share a note, and a name
 * without one gets ''. In the complete findings Glucose 9,4 lies above its range, Kali 3,3 below
 * and Creatinin 72 within, which covers the three cases.
 */
const valuesOf = (rows: Value[], notes: Record<string, string> = {}): ExaminationResultValue[] =>
  rows.map(([name, value, unit, lower, upper]) => ({
    id: nextId(),
    name,
    value,
    unit,
    lower,
    upper,
    note: notes[name] ?? '',
  }));

/**
 * The list is optional in `Findings`, so `undefined` has to be taken off before the element type
 * can be read.
 */
type Sheet = NonNullable<Findings['consultation_list']>[number];

/** Of a sheet most fields stay empty. */
const sheet = (start: Date, given: Partial<Sheet>): Sheet => ({
  start_time: dayTime(start),
  reason: '',
  prehistoric: '',
  prehistoric_family: '',
  progression: '',
  examine: '',
  examine_parts: '',
  diagnose: '',
  conclusion: '',
  treatment: '',
  solution: '',
  handling_direction: '',
  ...given,
});

/**
 * The unit is fixed, so this suits tablets only. The amounts fit the notes: 60 at two a day and 30
 * at one a night both last 30 days.
 */
const medicine = (name: string, amount: number, doctor_note: string, side_effect = '') => ({
  id: nextId(),
  name,
  amount,
  amount_unit: 'viên',
  side_effect,
  doctor_note,
});

/** Every section filled, in the words of the patient's care plan */
export const completeFindings = (start: Date): Findings => ({
  consultation_list: [
    sheet(start, {
      document_link: paper(
        'phieu-kham.pdf',
        pdfOf('# Phiếu khám bệnh', 'Đái tháo đường típ 2, loét bàn chân độ 1'),
      ),
      reason: 'Tái khám đái tháo đường, tê hai bàn chân',
      prehistoric: 'Đái tháo đường típ 2 phát hiện 6 năm trước, dị ứng penicillin',
      prehistoric_family: 'Mẹ và chị gái mắc đái tháo đường',
      progression: 'Đường huyết lúc đói tại nhà 8–10 mmol/L, tê tăng về đêm.',
      examine: 'Tỉnh, tiếp xúc tốt. Mạch 84, huyết áp 135/85 mmHg.',
      examine_parts: 'Giảm cảm giác rung hai bàn chân. Bạch cầu 11,2 × 10<sup>9</sup>/L.',
      diagnose: 'Đái tháo đường típ 2 có biến chứng thần kinh ngoại biên',
      conclusion: 'Kiểm soát đường huyết chưa đạt',
      treatment: 'Chỉnh liều insulin nền, chăm sóc bàn chân',
    }),
  ],
  presciption: [
    {
      name: 'Đơn thuốc ngoại trú',
      person_medicine: [
        medicine('Metformin 1000 mg', 60, 'Ngày 2 lần, sau ăn', 'Đầy bụng, buồn nôn'),
        medicine('Gabapentin 300 mg', 30, 'Tối trước khi ngủ'),
      ],
    },
  ],
  indication_exam: [
    {
      name: 'Sinh hóa máu',
      examination_result: {
        examination_result_values: valuesOf(
          [
            ['Glucose', '9,4', 'mmol/L', '3,9', '6,4'],
            ['Kali', '3,3', 'mmol/L', '3,5', '5,1'],
            ['Creatinin', '72', 'µmol/L', '44', '80'],
          ],
          { Glucose: 'Lấy máu lúc đói' },
        ),
      },
    },
    {
      name: 'Công thức máu',
      examination_result: {
        examination_result_values: valuesOf([
          ['Bạch cầu', '11,2', '10<sup>9</sup>/L', '4,0', '10,0'],
        ]),
      },
    },
  ],
  indication_pacs: [
    {
      id: nextId(),
      name: 'X-quang bàn chân phải',
      indication_files: [
        {
          id: nextId(),
          name: 'Phiếu đọc phim',
          file_name: 'doc-phim.pdf',
          url: paper('doc-phim.PDF', pdfOf('# Đọc phim', 'Không thấy hủy xương.')),
        },
        { id: nextId(), file_name: paper('ban-chan.png', chestXray) },
      ],
      examination_result: {
        description: 'Phù nề mô mềm quanh ngón cái',
        examination_result_values: [{ value: 'Không thấy hủy xương' }],
        conclusion_result: 'Theo dõi, chụp lại sau 4 tuần',
      },
    },
    {
      id: nextId(),
      name: 'Siêu âm Doppler chi dưới',
      indication_files: [],
      examination_result: {},
    },
  ],
  indication_other: [],
  file_list: [
    {
      name: 'Hướng dẫn chăm sóc bàn chân',
      url: paper('cham-soc.pdf', pdfOf('# Chăm sóc bàn chân', 'Rửa và lau khô mỗi ngày.')),
    },
  ],
});

/**
 * The other sections are absent, not empty, so readers must cope with missing lists. `start`
 * should be the visit's own start, as `beforeLast` repeats the time of the visit 30 days ago that
 * uses it.
 */
export const shortFindings = (start: Date, reason: string, diagnose: string): Findings => ({
  consultation_list: [sheet(start, { reason, diagnose })],
});

/** What the clinic before had found, so that one sees whose findings are shown */
export const beforeLast: Findings = {
  ...shortFindings(at(-30, '09:00'), 'Tái khám định kỳ', 'Đái tháo đường típ 2'),
  indication_exam: [
    {
      name: 'Sinh hóa máu',
      examination_result: {
        examination_result_values: valuesOf([['Glucose', '6,1', 'mmol/L', '3,9', '6,4']]),
      },
    },
  ],
};
