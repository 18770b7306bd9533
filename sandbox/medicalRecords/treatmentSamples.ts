/*
 * Adds treatment sheets at import, nearly all for one patient's record and a single one for
 * another's. `add` supplies a full default sheet and each call replaces what differs. The order of
 * the calls doesn't matter for the list of days, since `treatmentDaysOf` sorts by date.
 */
import { at, dayTime, last } from '../clock.ts';
import { records } from './samples.ts';
import { type TreatmentRow, treatments } from './treatments.ts';

const PRESCRIBED = 1;
const OWN = 2;
const OTHER = 3;

/**
 * Arrays in `given` replace the default ones whole, so `medicines: []` leaves none. A sheet counts
 * as unsigned when `sign_by_user` is absent, which is the default.
 */
const add = (date: Date, given: Partial<TreatmentRow> = {}) =>
  treatments.add({
    recordId: records.hoa.id,
    date,
    treatment_workspace: 'Khoa Nội tiết',
    diagnostic_code: 'E11.5',
    diagnostic_name: 'Đái tháo đường típ 2 có loét bàn chân',
    examination: '<p>Tỉnh, không sốt. Mạch 84, huyết áp 130/80.</p>',
    disease_progression: '<p>Vết loét khô hơn hôm trước.</p>',
    diet_order: '<p>Cơm, giảm tinh bột.</p>',
    care_order: '<p>Chăm sóc cấp hai, thay băng mỗi ngày.</p>',
    solution: '<p>Đo đường huyết trước ăn và trước ngủ.</p>',
    materials: [{ name: 'Gạc vô trùng 10 × 10' }, { name: 'Que thử đường huyết' }],
    medicines: [
      { name: 'Insulin glargine 18 đơn vị, 21:00', type: PRESCRIBED },
      { name: 'Clindamycin 300 mg × 4', type: PRESCRIBED },
      { name: 'Vitamin B1 250 mg', type: OWN },
      { name: 'Natri clorid 0,9 % 500 mL', type: OTHER },
    ],
    note: '',
    ...given,
  });

/** Signed, with everything that a sheet can hold */
add(last('07:30'), {
  name: 'Phiếu điều trị buổi sáng',
  indications: [{ name: 'Công thức máu' }, { name: 'Sinh hóa máu' }],
  images: [{ name: 'X-quang bàn chân phải' }],
  disease_progression: '<p>Bạch cầu 8,1 × 10<sup>9</sup>/L, vết loét sạch.</p>',
  note: 'Theo dõi kali máu.',
  appt_date: dayTime(at(7, '09:00')),
  sign_by_user: { name: 'Nguyễn Minh Anh' },
});
// In the evening, and not signed yet
add(last('21:15'), { diagnostic_code: '', indications: [], medicines: [], materials: [] });
// Runs from 1 to 22, as many days as the record is old, and gives 22 signed sheets.
for (let daysAgo = 1; daysAgo < 23; daysAgo++)
  add(at(-daysAgo, '08:00'), { sign_by_user: { name: 'Nguyễn Minh Anh' } });

// Falls on the same day as one of the sheets above but under another `recordId`, so it must not
// turn up in that patient's list.
add(at(-1, '08:15'), {
  recordId: records.viet.id,
  diagnostic_code: 'E04.1',
  diagnostic_name: 'Nhân giáp thùy trái',
  note: 'Chờ kết quả chọc hút.',
});
