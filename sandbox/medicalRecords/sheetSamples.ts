/*
 * Gives one sample record a sheet with its fields filled in, while the other records keep the
 * empty `master` they were made with. The record has to exist first, which the import of
 * samples.ts ensures. Dates come from the sandbox clock and move with it, but times and day counts
 * written as text or numbers don't. Many of the texts are HTML with lists, tables and
 * superscripts, so a reader that takes them as plain text would show the tags.
 */
import { at, dayTime, writtenDay } from '../clock.ts';
import type { MedicalRecordRow } from './records.ts';
import { records } from './samples.ts';

/**
 * Three places must agree with this: the record's age of 22 days in samples.ts, the literal 15:09
 * in `reception_at`, and `treatment_days`. The stays add up too: 19 days from day -22 lead to day
 * -3, where the second department takes over for 3 more.
 */
const admitted = at(-22, '15:09');

/** Each field of the sheets filled in */
const complete: MedicalRecordRow['master'] = {
  reception_at: `15:09 ${writtenDay(admitted)}`,
  reception_location: 2,
  inouts: [
    { department: 'Khoa Nội tiết', start_time: dayTime(admitted), days: 19 },
    { department: 'Khoa Ngoại tổng quát', start_time: dayTime(at(-3, '09:30')), days: 3 },
  ],
  transfer_hospital: 3,
  transfer_to: 'Khoa Ngoại tổng quát',
  treatment_days: 22,

  diagnose_lowerfacility_name: 'Nhiễm trùng bàn chân',
  diagnose_lowerfacility_code: 'L08.9',
  diagnose_emergencydept_name: 'Loét bàn chân đái tháo đường',
  diagnose_emergencydept_code: 'E11.5',
  diagnose_treatmentdept_name: 'Đái tháo đường típ 2 có loét bàn chân',
  diagnose_treatmentdept_code: 'E11.5',
  surgery_status: 1,
  is_catastrophe: 2,
  is_complications: 2,
  disease_main_name: 'Đái tháo đường típ 2',
  disease_including_name: 'Rối loạn lipid máu',
  treatment_results: 2,
  biopsy_pathology: 1,

  visit_reasons: '<p>Loét ngón cái bàn chân phải, <b>đau và sưng 3 tuần</b>.</p>',
  pathological:
    '<p>Đái tháo đường típ 2 phát hiện 6 năm trước. Vết loét xuất hiện sau khi mang giày chật.</p><ul><li>Tự rửa vết thương tại nhà</li><li>Sốt 38,2 °C hai ngày nay</li></ul>',
  exam_body: '<p>Tỉnh, tiếp xúc tốt, da niêm hồng.</p>',
  exam_pulse: '92 lần/phút',
  exam_temperature: '38,2 °C',
  exam_blood_pressure: '135/85 mmHg',
  exam_breathing: '20 lần/phút',
  exam_weight: '58 kg',
  exam_wound_desc: '<p>Loét mặt lòng ngón cái 2,1 × 1,4 cm, đáy có giả mạc.</p>',
  part_neurological: '<p>Giảm cảm giác rung hai bàn chân.</p>',
  part_circulatory: '<p>Mạch mu chân phải yếu, ABI 0,82.</p>',
  part_respiratory: '<p>Phổi trong.</p>',
  laboratory_test: '<p>Công thức máu, CRP, HbA1c, cấy mủ vết loét.</p>',
  exam_summary:
    '<p>Bạch cầu 12 × 10<sup>9</sup>/L, CRP tăng.</p><script>alert("không chạy")</script>',

  treat_dept_main_name: 'Đái tháo đường típ 2 có loét bàn chân',
  treat_dept_main_code: 'E11.5',
  treat_dept_including_name: 'Rối loạn lipid máu',
  treat_dept_separate: 'Bệnh động mạch ngoại biên',
  exam_prognosis: '<p>Dè dặt.</p>',
  treatment_direction: '<p>Kháng sinh, kiểm soát đường huyết, chăm sóc vết thương.</p>',
  nutritional_option: 3,
  abstinence: 3,
  care_option: 2,
  clinical_progress: '<p>Hết sốt ngày thứ 3, vết loét sạch dần.</p>',
  laboratory_test_summary:
    '<table><tr><th>Xét nghiệm</th><th>Nhập viện</th><th>Hôm nay</th></tr><tr><td>Bạch cầu</td><td>12 × 10<sup>9</sup>/L</td><td>8,1 × 10<sup>9</sup>/L</td></tr><tr><td>CRP</td><td>64 mg/L</td><td>21 mg/L</td></tr></table>',
};

// Replaces the whole object instead of merging. Nothing is lost, as the record began with `{}`,
// but code that reads it before this module has loaded sees an empty sheet.
records.hoa.master = complete;
