import type { ConfigType } from 'dayjs';
import type {
  ChosenTime,
  PersonStat,
  StatHistory,
  VitalSignCode,
  VitalSignSetting,
} from '../../../api/records/monitoring';
import type { GivenId } from '../../../api/records/values';
import { ageInYears } from '../../../utils/age';
import { getColor } from '../../../utils/colors';
import { localTime, toServerDay } from '../../../utils/dates';
import { hospitalTime, hospitalToday } from '../../../utils/hospitalClock';
import { serverClock } from '../../../utils/serverClock';
import { DAY, TIME } from '../../../utils/timeFormats';

type Thresholds = Pick<VitalSignSetting, 'min_threshold' | 'max_threshold'>;

/** A sign with its latest value, if it has any, and the thresholds of the plan. */
export type VitalSign = Pick<PersonStat, 'code' | 'name' | 'unit'> & {
  person_id: GivenId;
  value?: string;
  stat: Thresholds;
};

export const isBloodPressure = (code: VitalSignCode) => code === 'huyet_ap';

const glucoseFactors: Record<string, number> = {
  'mg/dl to mmol/l': 1 / 18.02,
  'mmol/l to mg/dl': 18.02,
};

/** Thresholds count as they stand, but glucose is measured in two units: 180 mg/dL are 9.99 mmol/L. */
const thresholdIn = (unit = '', threshold: number | null, setting: SignSetting) => {
  const units = `${setting.unit} to ${unit}`.toLowerCase();
  const factor = setting.code === 'glucose' && glucoseFactors[units];
  return threshold && factor ? Number((threshold * factor).toPrecision(3)) : threshold;
};

/** The signs that are watched on a plan, in the order of its settings. */
export const watchedSigns = (
  settings: VitalSignSetting[],
  stats: PersonStat[],
  personId: GivenId,
): VitalSign[] =>
  settings
    .filter(({ is_monitor }) => is_monitor === 1)
    .map((setting) => {
      const { code, name, unit, min_threshold, max_threshold } = setting;
      const sign = stats.find((stat) => stat.code === code) ?? {
        code,
        name,
        unit,
        person_id: personId,
      };
      return {
        ...sign,
        stat: {
          min_threshold: thresholdIn(sign.unit, min_threshold, setting),
          max_threshold: thresholdIn(sign.unit, max_threshold, setting),
        },
      };
    });

/** A sign in the settings; one that has never been set knows its name only. */
export type SignSetting = Pick<VitalSignSetting, 'code' | 'name' | 'unit'> &
  Partial<VitalSignSetting>;

/** The plan's settings, then what the patient measures without one. */
export const allSigns = (settings: VitalSignSetting[], stats: PersonStat[]): SignSetting[] => [
  ...settings,
  ...stats
    .filter(({ code }) => settings.every((setting) => setting.code !== code))
    .map(({ code, name, unit }) => ({ code, name, unit })),
];

/** A value as numbers: two for the blood pressure. What is none gives nothing to draw. */
export const numbersOf = (value?: string | number) => {
  const numbers = String(value ?? '')
    .split('/')
    .map((part) => (part.trim() ? Number(part.replace(',', '.')) : Number.NaN));
  return numbers.every(Number.isFinite) ? numbers : [];
};

/** As it is read: 36.50 is 36.5, and what isn't a number stays as it was stored. */
export const readingText = (value = '') => numbersOf(value).join('/') || value;

/** "36.5 °C"; a reading that came without its value isn't one of 0. */
export const measuredText = (value: string | number, unit = '') =>
  `${value === '' ? '--' : value} ${unit}`.trimEnd();

const alarms = {
  high: { sign: '↑', tx: 'CareplanParticipatingDetail.VitalSign.high', color: getColor('danger') },
  low: { sign: '↓', tx: 'CareplanParticipatingDetail.VitalSign.low', color: getColor('danger') },
} as const;

export type Alarm = (typeof alarms)[keyof typeof alarms];

/** On which side of the plan's thresholds a value lies beyond them. One of 0 is none. */
export const alarmAt = (value: number, { min_threshold, max_threshold }: Thresholds) => {
  if (max_threshold && value > max_threshold) return alarms.high;
  return min_threshold && value < min_threshold ? alarms.low : undefined;
};

/**
 * How a reading is shown as alarming, if it is, also one beyond what the device can measure: "> 33.3". Of a
 * blood pressure only the upper value counts: the plan's thresholds may be meant for that one alone, and a
 * healthy lower value would be below them.
 */
export const alarmOf = (reading: string | undefined, thresholds: Thresholds) => {
  const [value = Number.NaN] = numbersOf(reading?.replace(/^\s*[<>≤≥]=?/, ''));
  return alarmAt(value, thresholds);
};

/**
 * Hardly anybody lives beyond these, but what is meant in another unit lies there: 126 mg/dL of glucose.
 * The thresholds of a plan are no measure for that: real alarms lie outside them.
 */
const livable: Record<string, [least: number, most: number]> = {
  huyet_ap: [10, 400],
  tim_mach: [5, 400],
  nhip_tho: [1, 200],
  nhiet_do: [13, 47],
  spo2: [10, 100],
  glucose: [0.2, 60],
  'glucose mg/dL': [20, 2700],
  weight: [0.2, 650],
  height: [20, 275],
};

/** In kg. A child's doses go by his weight: without its comma, 9.8 makes them ten times as high. */
const heaviestAt = (birthday: string) => 12 + 18 * ageInYears(birthday);

/** In mmHg, of the upper value: 160/100 are "16/10" for who thinks in centimetres. */
const LEAST_SYSTOLIC = 30;

/** Whether no body, at the patient's age, can have this value, so that a finger has probably slipped. */
export const isImpossible = (
  { code, unit }: Pick<VitalSign, 'code' | 'unit'>,
  value: string,
  birthday?: string,
) => {
  const numbers = numbersOf(value);
  const [first = 0, second = Number.NEGATIVE_INFINITY] = numbers;
  const [least, most] = livable[`${code} ${unit}`] ?? livable[code] ?? [0, Number.MAX_VALUE];
  const isTooHeavy = code === 'weight' && !!birthday && first > heaviestAt(birthday);
  const isTooLow = second > 0 && first < LEAST_SYSTOLIC;
  return (
    isTooHeavy ||
    isTooLow ||
    second >= first ||
    numbers.some((number) => number < least || number > most)
  );
};

/** A value to add. It may wait in its sheet for hours, until the doctor has a network or comes back to it. */
export type NewReading = {
  code: VitalSignCode;
  value: string;
  /** None until one is picked */
  day?: Date;
  /** Absent if the latest value still holds */
  typedAt?: Date;
};

/** The day for which a value is added */
export const dayOf = ({ day, typedAt }: NewReading) =>
  localTime(day ?? typedAt ?? hospitalToday()).format(DAY);

const SENT_TIME = 'HH:mm DD-MM-YYYY';

const isSameDay = (day: Date, time: ConfigType) => toServerDay(day) === toServerDay(time);

/**
 * The time of a measurement, by the hospital's clock, also from a phone abroad or one whose clock is
 * wrong: when it was typed, else the current time; for another day, only the day.
 */
export const measuredAt = (
  { day, typedAt }: Pick<NewReading, 'day' | 'typedAt'> = {},
  now: Date | number = Date.now(),
) => {
  const present = hospitalTime(new Date(+now - serverClock.behind()));
  const time = [typedAt && localTime(typedAt), present].find(
    (known) => known && (!day || isSameDay(day, known)),
  );
  return (time ?? localTime(day)).format(SENT_TIME);
};

/** What was added for an earlier day is stored at its midnight, when nobody has measured it. */
export const measuredAtText = (time: ChosenTime) => {
  const measured = localTime(time);
  const isDayOnly = measured.isSame(measured.startOf('day'));
  return measured.format(isDayOnly ? DAY : `${DAY} ${TIME}`);
};

/**
 * What tells of a sign's latest value when and by whom it was measured, among readings that begin with
 * the newest: null when it is older than all of them. Nothing while that isn't known, or when they were
 * read before or after the value.
 */
export const latestReading = (
  { code, value }: Pick<VitalSign, 'code' | 'value'>,
  readings?: StatHistory[],
) => {
  if (!value || !readings) return undefined;
  const latest = readings.find((reading) => reading.code === code);
  if (!latest) return null;
  return readingText(latest.value) === readingText(value) ? latest : undefined;
};

/**
 * Whether this is the value that was first sent at `since`. How far the phone's clock is off is
 * measured anew with each answer, so the minute may differ by one.
 */
export const isSameReading = (reading: StatHistory, added: NewReading, since: Date) =>
  reading.code === added.code &&
  readingText(reading.value) === readingText(added.value) &&
  Math.abs(localTime(measuredAt(added, since), SENT_TIME).diff(reading.created_at, 'minute')) <= 1;

export type DayPoint = { day: string; numbers: number[] };

/** The last value of each day, day by day, from readings that begin with the newest. */
export const dayPoints = (readings: StatHistory[]): DayPoint[] => {
  const latest = new Map<string, StatHistory>();
  for (const reading of readings) {
    if (numbersOf(reading.value).length === 0) continue;
    // Formatting each of thousands would keep the screen waiting.
    const day = localTime(reading.created_at).toDate().toDateString();
    const known = latest.get(day);
    const isLater =
      !known ||
      reading.created_at > known.created_at ||
      (reading.created_at === known.created_at && reading.id > known.id);
    if (isLater) latest.set(day, reading);
  }
  return [...latest.values()].reverse().map(({ created_at, value }) => ({
    day: localTime(created_at).format(DAY),
    numbers: numbersOf(value),
  }));
};

export type Range = { Start: Date; End: Date };

/** The days that a sign's page shows until others are picked */
export const firstRange = (today: Date): Range => ({
  Start: localTime(today).subtract(7, 'day').toDate(),
  End: today,
});

export const isTurnedRound = ({ Start, End }: Range) => localTime(End).diff(Start, 'day') < 0;
