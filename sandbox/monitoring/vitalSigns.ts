import type {
  PersonStat,
  StatHistory,
  VitalSignSetting,
} from '../../src/api/records/monitoring.ts';
import { planById } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { at } from '../clock.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { chosenTime } from './days.ts';

type Reading = StatHistory & { personId: number };

const signs: Record<string, [name: string, unit: string]> = {
  huyet_ap: ['Huyết áp', 'mmHg'],
  glucose: ['Đường huyết', 'mmol/L'],
  spo2: ['SpO₂', '%'],
  nhiet_do: ['Nhiệt độ', '°C'],
  nhip_tho: ['Nhịp thở', 'lần/phút'],
  tim_mach: ['Nhịp tim', 'nhịp/phút'],
  weight: ['Cân nặng', 'kg'],
  height: ['Chiều cao', 'cm'],
};

export const isSign = (code: string) => Object.hasOwn(signs, code);

const settings: VitalSignSetting[] = [];
const readings: Reading[] = [];

export const settingsOf = (planId: number) =>
  settings.filter(({ person_diseases_id }) => person_diseases_id === planId);

const addSetting = (planId: number, code: string, rest: Partial<VitalSignSetting> = {}) => {
  const [name = '', unit = ''] = signs[code] ?? [];
  settings.push({
    id: 8001 + settings.length,
    person_diseases_id: planId,
    code,
    name,
    unit,
    is_monitor: 1,
    min_threshold: null,
    max_threshold: null,
    cycle: null,
    cycle_unit: null,
    ...rest,
  });
};

export const monitor = (planId: number, code: string, is_monitor: 0 | 1) => {
  const known = settingsOf(planId).find((setting) => setting.code === code);
  if (known) known.is_monitor = is_monitor;
  else addSetting(planId, code, { is_monitor });
};

export const addReading = (personId: number, code: string, value: string, when: Date) => {
  const created_at = chosenTime(when);
  const id = 80_001 + readings.length;
  readings.push({ id, personId, code, value, created_at, updated_at: created_at });
};

const byTime = (a: Reading, b: Reading) => a.created_at.localeCompare(b.created_at) || a.id - b.id;

/** All values of a patient, the oldest first. */
export const readingsOf = (personId: number) =>
  readings.filter((reading) => reading.personId === personId).sort(byTime);

/** The latest value of each sign that the patient has measured. */
export const statsOf = (personId: number): PersonStat[] => {
  const latest = new Map(readingsOf(personId).map((reading) => [reading.code, reading]));
  return Object.entries(signs).flatMap(([code, [name, unit]], index) => {
    const value = latest.get(code)?.value;
    if (value === undefined) return [];
    const stat = { min_threshold: null, max_threshold: null };
    return [{ id: personId * 10 + index, person_id: personId, code, name, unit, value, stat }];
  });
};

const { person_diseases_id: diabetes } = noticeTargets.carePlan;
const hypertension = diabetes + 1;
const patient = planById(diabetes)?.personId ?? 0;
const daily = { cycle: 1, cycle_unit: 'ngày' } as const;

addSetting(diabetes, 'huyet_ap', { min_threshold: 60, max_threshold: 140, ...daily });
addSetting(diabetes, 'glucose', { max_threshold: 10, ...daily });
addSetting(diabetes, 'spo2', { min_threshold: 94 });
addSetting(diabetes, 'nhiet_do', { min_threshold: 36, max_threshold: 37.5 });
addSetting(diabetes, 'nhip_tho', { min_threshold: 12, max_threshold: 20 });
addSetting(diabetes, 'tim_mach', { min_threshold: 60, max_threshold: 100, is_monitor: 0 });
addSetting(hypertension, 'huyet_ap', { min_threshold: 60, max_threshold: 130, ...daily });

/** Moves up and down without a rhythm that one would see, the same after each start. */
const sway = (step: number) => (Math.sin(step * 1.7) + Math.sin(step * 0.61)) / 2;

const YEAR = 365;
for (let ago = YEAR; ago >= 2; ago -= 1) {
  const upper = Math.round(133 + 8 * Math.sin(ago / 45) + 9 * sway(ago));
  const lower = Math.round(72 + 6 * Math.sin(ago / 45) + 9 * sway(ago + 3));
  addReading(patient, 'huyet_ap', `${upper}/${lower}`, at(-ago, '06:40'));
  if (ago % 2 === 0 && ago <= 60)
    addReading(patient, 'glucose', (8.6 + 2 * sway(ago)).toFixed(1), at(-ago, '06:30'));
}
for (const [value, time] of [
  ['152/88', '00:01'],
  ['146/84', '00:02'],
  ['138/82', '00:03'],
] as const)
  addReading(patient, 'huyet_ap', value, at(0, time));
addReading(patient, 'glucose', '8.4', at(-1, '06:30'));
addReading(patient, 'spo2', '97', at(-3, '20:10'));
for (const [ago, value] of [
  [16, '38.2'],
  [15, '37.8'],
  [14, '36.567'],
] as const)
  addReading(patient, 'nhiet_do', value, at(-ago, '19:00'));
for (const ago of [20, 12, 4])
  addReading(patient, 'tim_mach', String(80 + Math.round(9 * sway(ago))), at(-ago, '06:45'));
addReading(patient, 'weight', '61.5', at(-30, '07:00'));
addReading(patient, 'weight', '60.8', at(-9, '07:00'));
addReading(patient, 'height', '156', at(-200, '09:00'));
