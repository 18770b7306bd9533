/*
 * Turns the visit and record shapes of the API into the few values that the screens show. Visits
 * come in two shapes, from two lists, and are brought to one type here so that the code after it
 * needn't know the source. The rest prepares names, contacts and day spans as text, reckoned by
 * the hospital's clock where the present day matters.
 */
import type { Dayjs } from 'dayjs';
import type {
  HealthRecord,
  PatientVisitOfRecord,
  PatientVisitRow,
  VisitStatus,
} from '../../../api/records/medicalRecords';
import type { Id } from '../../../api/records/values';
import { hospitalNow } from '../../../utils/hospitalClock';
import { DAY, DAY_OF_YEAR } from '../../../utils/timeFormats';
import { dayText, wordsOf } from '../records';

/** What a visit's state is called; while it has none there is nothing to say. */
export const visitStates: Partial<Record<VisitStatus, string>> = {
  1: 'Chờ khám',
  2: 'Đang khám',
  3: 'Chờ kết quả',
  4: 'Đang đọc kết quả',
  5: 'Đã khám xong',
  6: 'Bỏ khám',
  7: 'Lượt tiếp theo',
  8: 'Bỏ lỡ lượt khám',
};

/**
 * `startTime` and `reason` are strings even when there is nothing to show, whereas the doctor may
 * be missing.
 */
export type Visit = {
  id: Id;
  startTime: string;
  status: VisitStatus;
  reason: string;
  doctorName?: string | null;
};

/** One visit, from either of its two lists */
export const visitOf = (listed: PatientVisitOfRecord | PatientVisitRow): Visit => {
  const { status } = listed;
  const reason = wordsOf(listed.visit_reason);
  // `patient_visit_id` tells the shapes apart, and testing for it also narrows the type. Without
  // it the row is the visit itself, and its own `id` is the visit's.
  if (!('patient_visit_id' in listed)) {
    const { id, start_time, doctor, doctor_ref_name } = listed;
    return {
      id,
      startTime: start_time,
      status,
      reason,
      doctorName: doctor?.User?.name || doctor_ref_name,
    };
  }
  // Here the visit is nested and may be absent: the start then becomes an empty string, and the id
  // still comes from the outer row. The referring name goes before the account's, the reverse of
  // the other shape, and `||` lets an empty name fall through to the next.
  const { start_time = '', doctor, doctor_ref_name } = listed.patient_visit ?? {};
  return {
    id: listed.patient_visit_id,
    startTime: start_time,
    status,
    reason,
    doctorName: doctor_ref_name || doctor?.user?.name,
  };
};

/** The organisation that a clinic belongs to, or the clinic itself */
export const clinicOf = ({ workspace }: HealthRecord) => ({
  name: workspace?.organization?.name ?? workspace?.name,
  logo: workspace?.organization?.logo,
});

/**
 * Without a phone the field stays empty, so the prefix never stands alone.
 */
export const contactOf = ({ person }: HealthRecord) => ({
  name: person?.name,
  born: dayText(person?.birthday),
  phone: person?.phone && `SĐT: ${person.phone}`,
});

/** By the hospital's clocks */
export type Span = { from: Dayjs; to: Dayjs };

/**
 * Both edges come from one reading of the clock, so midnight can't fall between them. The end is
 * the last millisecond of the day, not the next midnight.
 */
export const today = (): Span => {
  const now = hospitalNow();
  return { from: now.startOf('day'), to: now.endOf('day') };
};

/** 20/12 – 23/12/2026 */
export const daysText = ({ from, to }: Span) => {
  // The end always carries its year. The start drops it only within the same year, so a span over
  // New Year reads 30/12/2026 – 02/01/2027, and a single day is written once.
  const last = to.format(DAY);
  if (from.isSame(to, 'day')) return last;
  return `${from.format(from.isSame(to, 'year') ? DAY_OF_YEAR : DAY)} – ${last}`;
};
