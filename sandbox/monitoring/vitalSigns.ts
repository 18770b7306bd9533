import type {
  PersonStat,
  StatHistory,
  VitalSignSetting,
} from '../../src/api/records/monitoring.ts';
import { wallTime } from '../hospitalClock.ts';
import { Table } from '../Table.ts';

const signs = {
  huyet_ap: ['Huyết áp', 'mmHg'],
  glucose: ['Đường huyết', 'mmol/L'],
  spo2: ['SpO₂', '%'],
  nhiet_do: ['Nhiệt độ', '°C'],
  nhip_tho: ['Nhịp thở', 'lần/phút'],
  tim_mach: ['Nhịp tim', 'nhịp/phút'],
  weight: ['Cân nặng', 'kg'],
  height: ['Chiều cao', 'cm'],
} as const;

export type Sign = keyof typeof signs;

type Reading = StatHistory & { personId: number };

export const isSign = (code: string): code is Sign => Object.hasOwn(signs, code);

const settings = new Table<VitalSignSetting>(8001);
const readings = new Table<Reading>(80_001);

/** Nothing is watched on a new plan, but everything can be. */
export const settingsOf = (planId: number) => {
  const ofPlan = () => settings.rows.filter((setting) => setting.person_diseases_id === planId);
  if (ofPlan().length === 0)
    for (const code of Object.keys(signs).filter(isSign))
      addSetting(planId, code, { is_monitor: 0 });
  return ofPlan();
};

export const addSetting = (planId: number, code: Sign, rest: Partial<VitalSignSetting> = {}) => {
  const [name, unit] = signs[code];
  settings.add({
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

export const monitor = (planId: number, code: Sign, is_monitor: 0 | 1) => {
  const known = settingsOf(planId).find((setting) => setting.code === code);
  if (known) known.is_monitor = is_monitor;
  else addSetting(planId, code, { is_monitor });
};

export const addReading = (personId: number, code: Sign, value: string, when: Date) => {
  const created_at = wallTime(when);
  readings.add({ personId, code, value, created_at, updated_at: created_at });
};

const byTime = (a: Reading, b: Reading) => a.created_at.localeCompare(b.created_at) || a.id - b.id;

/** All values of a patient, the oldest first. */
export const readingsOf = (personId: number) =>
  readings.rows.filter((reading) => reading.personId === personId).sort(byTime);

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
