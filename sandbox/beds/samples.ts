import { MINUTE } from '../clock.ts';
import { doctors } from '../doctors/samples.ts';
import type { MedicalRecordRow } from '../medicalRecords/records.ts';
import { records } from '../medicalRecords/samples.ts';
import './bedSamples.ts';
import { halfHour, onDay } from '../hospitalClock.ts';
import { beds } from './beds.ts';
import { addBeginning, addEntry, addMove, NOTE } from './diary.ts';
import { CANCELLED, DISCHARGED, MOVED, RUNNING, type StayRow, stays } from './stays.ts';

const { anh, ha, lan, son } = doctors;

const bedNamed = (name: string) => {
  const bed = beds.rows.find((row) => row.name === name);
  if (!bed) throw new Error(`No bed ${name}`);
  return bed;
};

const before = (date: Date, minutes: number) => new Date(date.getTime() - minutes * MINUTE);

const registered = (dateIn: Date) => (dateIn > halfHour() ? halfHour(-20) : before(dateIn, 25));

/** In a bed since `dateIn`, with a beginning in the diary unless he came from another bed. */
const add = (
  { id: recordId }: Pick<MedicalRecordRow, 'id'>,
  bed: string,
  dateIn: Date,
  dateOut: Date,
  given: Partial<StayRow> = {},
) => {
  const stay = stays.add({
    recordId,
    bed: bedNamed(bed),
    status: RUNNING,
    dateIn,
    dateOut,
    ...given,
  });
  if (!given.previousId) addBeginning(stay, son.id, registered(dateIn));
  return stay;
};

const move = (from: StayRow, bed: string, dateIn: Date, dateOut: Date) => {
  const stay = add({ id: from.recordId }, bed, dateIn, dateOut, { previousId: from.id });
  from.status = MOVED;
  from.endedAt = before(dateIn, 18);
  addMove(from, stay, lan.id, from.endedAt);
  return stay;
};

// Nguyễn Thị Hoa has been moved twice.
const admitted = add(records.hoa, '204-1', onDay(-22, '15:30'), onDay(-12, '10:00'));
addEntry(admitted, NOTE, anh.id, {
  content: 'Dị ứng penicillin. Thay băng bàn chân phải mỗi sáng.',
  createdAt: onDay(-21, '08:40'),
});
const second = move(admitted, '207-3', onDay(-12, '10:00'), onDay(2, '10:00'));
addEntry(second, NOTE, ha.id, {
  content: 'Người nhà ở lại ban đêm.',
  createdAt: onDay(-8, '19:15'),
});
const latest = move(second, '305-2', onDay(-3, '09:30'), onDay(4, '10:00'));
addEntry(latest, NOTE, anh.id, {
  content: 'Hạn chế đi lại, kê cao chân.',
  createdAt: onDay(-2, '08:20'),
});

// Until after the end of next month
add(records.man, '401-1', onDay(-38, '09:00'), onDay(65, '10:00'));
// His time has gone, and he is still there.
add(records.tu, '201-2', onDay(-6, '14:00'), halfHour(-2));

// One after the other in the same bed
const change = new Date(Math.min(+halfHour(2), +onDay(0, '23:30')));
add(records.loc, '203-1', onDay(-5, '10:30'), change);
add(records.nguyet, '203-1', change, onDay(3, '11:00'));

// Leaving soon
add(records.nguyen, '202-4', halfHour(-1), halfHour(3));
add(records.danh, '302-1', onDay(-4, '08:30'), onDay(1, '10:00'));

add(records.viet, '302-3', onDay(-9, '13:00'), onDay(8, '10:00'));
add(records.nam, '303-2', onDay(-2, '16:00'), onDay(3, '09:30'));
add(records.lien, '204-3', onDay(-3, '11:00'), onDay(5, '10:00'));
add(records.phuong, '308-1', onDay(-5, '09:00'), onDay(2, '15:00'));
add(records.tuyen, '205-2', onDay(-8, '10:00'), onDay(4, '14:00'));
add(records.thanh, '401-3', onDay(-7, '07:30'), onDay(6, '10:00'));
add(records.thinh, '409-2', onDay(-4, '15:30'), onDay(3, '10:00'));

// Not there any more, or not yet
const recovered = halfHour(-3);
const early = add(records.hieu, '206-1', onDay(-9, '09:00'), onDay(1, '10:00'), {
  status: DISCHARGED,
  endedAt: recovered,
});
addEntry(early, DISCHARGED, anh.id, { createdAt: recovered });
const refused = add(records.cuc, '308-2', halfHour(1), onDay(3, '10:00'), {
  status: CANCELLED,
  endedAt: halfHour(-2),
});
addEntry(refused, CANCELLED, ha.id, { createdAt: refused.endedAt });
add(records.hanh, '206-3', onDay(1, '09:00'), onDay(4, '10:00'), { status: 1 });
