/*
 * Fills the table of walk-in visits at import: first one patient's long history at two clinics,
 * then a queue of today's patients at the main clinic. Whether a visit is waiting or finished, and
 * whether it has findings, is decided against the clock at that moment and isn't updated as time
 * passes. The counts in visits.spec.ts rest on these rows.
 */
import type { VisitStatus } from '../../../src/api/records/medicalRecords.ts';
import '../../appointments/samples.ts';
import { at, last, now } from '../../clock.ts';
import { doctors } from '../../doctors/samples.ts';
import { onDay } from '../../hospitalClock.ts';
import type { PersonRecord } from '../../patients/persons.ts';
import { people } from '../../patients/samples.ts';
import { consultingRooms } from '../../workingTime/samples.ts';
import { workspaces } from '../../workspaces/samples.ts';
import { beforeLast, completeFindings, shortFindings } from './findingSamples.ts';
import { type VisitRow, walkIns } from './visits.ts';

const WAITING = 1;
const FINISHED = 5;

const { daytime, evening, free, binhAn } = consultingRooms;

/**
 * A start later than now means waiting, and one exactly now counts as finished. `given` comes
 * last, so a caller can set another status.
 */
const add = (person: PersonRecord, start: Date, reason: string, given: Partial<VisitRow> = {}) =>
  walkIns.add({
    personId: person.id,
    start,
    reason,
    clinicId: workspaces.main.id,
    roomId: daytime.id,
    doctorId: doctors.lan.id,
    status: start > now() ? WAITING : FINISHED,
    findings: {},
    ...given,
  });

// A patient with everything, and with a visit of each status behind her

const latest = last('07:10');
// The visit and its consultation sheet share one start. While `isLate` is set the detail lacks the
// prescriptions, until the sync request clears it.
add(people.hoa, latest, 'Tái khám đái tháo đường, tê hai bàn chân', {
  findings: completeFindings(latest),
  isLate: true,
});
add(people.hoa, at(-30, '09:00'), 'Tái khám định kỳ', { findings: beforeLast });

const earlier: [status: VisitStatus, reason: string, given?: Partial<VisitRow>][] = [
  [0, 'Khám bàn chân'],
  [1, 'Đo lại đường huyết', { isUnreachable: true }],
  [2, 'Tư vấn dinh dưỡng', { roomId: free.id }],
  [3, 'Xét nghiệm HbA1c', { doctorId: undefined, doctorName: 'BS. Trần Văn Lợi (Nội tiết)' }],
  [4, 'Siêu âm bụng', { roomId: evening.id }],
  [FINISHED, 'Đau vai phải'],
  [6, 'Khám mắt định kỳ'],
  [7, ''],
  [8, 'Tái khám định kỳ'],
  [FINISHED, 'Sốt, ho ba ngày', { roomId: evening.id }],
];
// The position sets the date, 31 days apart: index 0 lies 60 days back and index 9 lies 60 + 279 =
// 339. An entry put in the middle moves all later ones further into the past.
for (const [index, [status, reason, given]] of earlier.entries())
  add(people.hoa, at(-60 - index * 31, '08:30'), reason, { status, ...given });

const atBinhAn = { clinicId: workspaces.binhAn.id, roomId: binhAn.id, doctorId: doctors.khoa.id };
/**
 * Ten days before the record made at the same clinic for the time after the operation.
 */
const appendix = at(-410, '16:20');
add(people.hoa, appendix, 'Đau bụng vùng hố chậu phải', {
  ...atBinhAn,
  findings: shortFindings(appendix, 'Đau bụng vùng hố chậu phải', 'Theo dõi viêm ruột thừa'),
});

// The colleagues' patients of today: one has no birthday, one no phone.

const { lan, nam, thao, viet, lien, danh, phuong, tu, dung } = people;
const { nguyen, tuyen, thanh, cuc, loc, nguyet, tai, minhsWife } = people;
const REASONS = ['Đau đầu', 'Tăng huyết áp', 'Mệt mỏi', 'Ho kéo dài', 'Đau thượng vị', 'Mất ngủ'];
/**
 * The order matters, since the index decides time, room, doctor and reason. With the next line
 * there are 17 patients.
 */
const today = [lan, nam, thao, viet, lien, danh, phuong, tu, dung, nguyen];
today.push(tuyen, thanh, cuc, loc, nguyet, tai, minhsWife);

const HALF_HOUR = 1_800_000;
// Whoever looks before the clinic has opened finds those who came at night.
const opened = onDay(0, onDay(0, '07:00') <= now() ? '07:00' : '00:00');

for (const [index, person] of today.entries()) {
  // Index 0 starts at opening and index 16 eight hours later, at 15:00. At 09:10 the first five
  // have begun and the rest still wait.
  const start = new Date(+opened + index * HALF_HOUR);
  const reason = REASONS[index % REASONS.length] ?? '';
  // Indexes 3, 7, 11 and 15 go to the `free` room, four patients in all. Only visits that have
  // begun get findings, with the reason doubling as the diagnosis.
  add(person, start, reason, {
    roomId: index % 4 === 3 ? free.id : daytime.id,
    doctorId: index % 2 ? doctors.lan.id : doctors.duc.id,
    findings: start > now() ? {} : shortFindings(start, reason, reason),
  });
}
