/*
 * Adds sample medicines to two care plans when it is loaded, each through prescribe, which dates
 * it a number of days back. The diabetes plan gets a recent set and a long history, the pressure
 * plan a single medicine.
 */
import type { PersonMedicine } from '../../src/api/records/monitoring.ts';
import type { PlanRecord } from '../carePlans/plans.ts';
import { diabetesPlan, pressurePlan } from '../carePlans/samples.ts';
import { at } from '../clock.ts';
import { medicines } from './medicines.ts';

type Medicine = [
  name: string,
  amount: number | null,
  unit: string | null,
  perDay: number,
  dose: number,
];

/**
 * Whatever rest holds is spread last and so replaces the defaults, such as is_monitor 1 or an
 * empty note.
 */
const prescribe = (
  { id: planId }: PlanRecord,
  daysAgo: number,
  row: Medicine,
  rest: Partial<PersonMedicine> = {},
) => {
  const [name, amount, amount_unit, freq_per_day, amount_per_one] = row;
  medicines.add({
    planId,
    name,
    created_at: at(-daysAgo, '09:30').toISOString(),
    is_monitor: 1,
    amount,
    amount_unit,
    freq_per_day,
    amount_per_one,
    gap_day: null,
    doctor_note: null,
    side_effect: null,
    ...rest,
  });
};

prescribe(diabetesPlan, 6, ['Metformin 1000 mg', 60, 'viên', 2, 1], {
  doctor_note: 'Uống ngay sau ăn sáng và ăn tối.',
  side_effect: 'Đầy bụng, tiêu chảy trong tuần đầu.',
});
prescribe(diabetesPlan, 6, ['Gliclazide MR 60 mg', 30, 'viên', 1, 1], {
  doctor_note: 'Uống trước ăn sáng 30 phút, không bỏ bữa.',
  side_effect: 'Có thể hạ đường huyết: vã mồ hôi, run tay.',
});
prescribe(diabetesPlan, 6, ['Atorvastatin 20 mg', 30, 'viên', 1, 1], {
  doctor_note: 'Uống buổi tối.',
});
// Differs from the others by its gap_day, which is null unless given.
prescribe(diabetesPlan, 20, ['Vitamin D3 2000 IU', 12, 'viên', 1, 1], { gap_day: 7 });
prescribe(diabetesPlan, 20, ['Que thử đường huyết', 50, null, 2, 1]);
// Has neither amount nor unit, and is_monitor is 0.
prescribe(diabetesPlan, 34, ['Nước muối sinh lý', null, null, 3, 1], { is_monitor: 0 });

const earlier: Medicine[] = [
  ['Metformin 850 mg', 60, 'viên', 2, 1],
  ['Gliclazide MR 30 mg', 30, 'viên', 1, 1],
  ['Rosuvastatin 10 mg', 30, 'viên', 1, 1],
  ['Paracetamol 500 mg', 10, 'viên', 3, 1],
  ['Clindamycin 300 mg', 28, 'viên', 4, 1],
  ['Omeprazole 20 mg', 14, 'viên', 1, 1],
  ['Cetirizine 10 mg', 10, 'viên', 1, 1],
  ['Dextromethorphan 15 mg', 15, 'viên', 3, 1],
  ['Vitamin B1-B6-B12', 30, 'viên', 2, 1],
];
// Nine medicines 12 days apart, from 60 to 156 days ago.
for (const [index, row] of earlier.entries()) prescribe(diabetesPlan, 60 + index * 12, row);
// Continues further back, every 90 days from 270 to 900 days ago, which makes the list long.
for (let quarter = 1; quarter <= 8; quarter += 1)
  prescribe(diabetesPlan, 180 + quarter * 90, ['Metformin 500 mg', 90, 'viên', 2, 1]);

prescribe(pressurePlan, 12, ['Amlodipine 5 mg', 30, 'viên', 1, 1], {
  doctor_note: 'Uống buổi sáng.',
});
