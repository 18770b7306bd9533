import { diabetesPlan, pressurePlan } from '../carePlans/samples.ts';
import { day, daysBack } from '../clock.ts';
import { people } from '../patients/samples.ts';
import { addAnswer, addSymptom, type Given, type Symptom } from './symptoms.ts';
import { addReading, addSetting, type Sign } from './vitalSigns.ts';

const dizzy = addSymptom(diabetesPlan, {
  symptom_name: 'Chóng mặt',
  symptom_cate_id: 11,
  doctor_note: 'Đo đường huyết ngay khi chóng mặt.',
});
const numb = addSymptom(diabetesPlan, {
  symptom: { name: 'Tê bì bàn chân' },
  symptom_cate_id: 12,
  patient_note: 'Tê nhiều về đêm, đi lại thì đỡ.',
});
const thirsty = addSymptom(diabetesPlan, {
  symptom_name: 'Khát nước nhiều',
  doctor_note: 'Ghi lại lượng nước uống trong ngày.',
});
const unnamed = addSymptom(diabetesPlan, {});
addSymptom(diabetesPlan, {
  symptom_name: 'Mờ mắt',
  doctor_note: 'Khám mắt mỗi năm.',
  is_monitor: 0,
});
addSymptom(diabetesPlan, { symptom_name: 'Vã mồ hôi', is_monitor: null });
const headache = addSymptom(pressurePlan, {
  symptom_name: 'Đau đầu',
  doctor_note: 'Đo huyết áp.',
});

const husband = { name: people.hoasHusband.name, avatar: null };

const answer = (symptom: Symptom, ago: number, time: string, given: Given = {}) => {
  const writtenAt = daysBack(ago, time);
  addAnswer(symptom, day(writtenAt), { writtenAt, ...given });
};

answer(dizzy, 0, '06:45', { description: 'Chóng mặt khi đứng dậy, ngồi nghỉ 5 phút thì hết.' });
answer(thirsty, 0, '06:45', { has_symptom: 0 });
answer(dizzy, 1, '20:15', { has_symptom: 0 });
answer(thirsty, 1, '20:15', { description: 'Uống gần 3 lít nước, đi tiểu đêm 3 lần.' });
answer(numb, 3, '21:40');
answer(dizzy, 3, '09:20', { description: 'Hoa mắt trước bữa trưa.', person: husband });
answer(thirsty, 6, '19:05', { frequency: '3 lần trong ngày' });
answer(unnamed, 9, '18:30');
answer(numb, 12, '22:10', { description: 'Tê cả hai bàn chân, mất ngủ.' });
answer(dizzy, 17, '07:45', {
  description: 'Run tay, vã mồ hôi, đường huyết 3,9.',
  person: husband,
});
answer(thirsty, 24, '20:00', { description: 'Khát nhiều sau bữa tiệc cưới.' });
answer(numb, 33, '21:00');
answer(headache, 2, '06:50', { description: 'Đau sau gáy khi ngủ dậy.' });

const daily = { cycle: 1, cycle_unit: 'ngày' } as const;

addSetting(diabetesPlan.id, 'huyet_ap', { min_threshold: 60, max_threshold: 140, ...daily });
addSetting(diabetesPlan.id, 'glucose', { max_threshold: 10, ...daily });
addSetting(diabetesPlan.id, 'spo2', { min_threshold: 94 });
addSetting(diabetesPlan.id, 'nhiet_do', { min_threshold: 36, max_threshold: 37.5 });
addSetting(diabetesPlan.id, 'nhip_tho', { min_threshold: 12, max_threshold: 20 });
addSetting(diabetesPlan.id, 'tim_mach', { min_threshold: 60, max_threshold: 100, is_monitor: 0 });
addSetting(pressurePlan.id, 'huyet_ap', { min_threshold: 60, max_threshold: 130, ...daily });

const measure = (code: Sign, value: string, ago: number, time: string) =>
  addReading(people.hoa.id, code, value, daysBack(ago, time));

/** Moves up and down without a rhythm that one would see, the same after each start. */
const sway = (step: number) => (Math.sin(step * 1.7) + Math.sin(step * 0.61)) / 2;

const YEAR = 365;
for (let ago = YEAR; ago >= 2; ago -= 1) {
  const upper = Math.round(133 + 8 * Math.sin(ago / 45) + 9 * sway(ago));
  const lower = Math.round(72 + 6 * Math.sin(ago / 45) + 9 * sway(ago + 3));
  measure('huyet_ap', `${upper}/${lower}`, ago, '06:40');
  if (ago % 2 === 0 && ago > 3 && ago <= 60)
    measure('glucose', (8.6 + 2 * sway(ago)).toFixed(1), ago, '06:30');
}
// Yesterday she forgot, and today she measured until she was content.
measure('huyet_ap', '152/88', 0, '06:30');
measure('huyet_ap', '146/84', 0, '06:35');
measure('huyet_ap', '138/82', 0, '06:40');
// Her notices and her topic tell of these.
for (const [ago, value] of ['14.2', '13.1', '12.8', '12.4'].entries())
  measure('glucose', value, ago, '06:30');
measure('spo2', '97', 3, '20:10');
measure('nhiet_do', '38.2', 16, '19:00');
measure('nhiet_do', '37.8', 15, '19:00');
measure('nhiet_do', '36.6', 14, '19:00');
for (const ago of [20, 12, 4])
  measure('tim_mach', String(80 + Math.round(9 * sway(ago))), ago, '06:45');
measure('weight', '61.5', 30, '07:00');
measure('weight', '60.8', 9, '07:00');
measure('height', '156', 200, '09:00');
