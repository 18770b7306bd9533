/*
 * Adds sample appointments as a side effect of being imported; nothing is exported. Each one goes
 * through `add`, which looks the patient up by place in `persons`, fills in defaults, and for an
 * online visit also makes an invoice and a room call. The care plans have to exist by then,
 * because `add` searches `plans` at once, so their samples are imported for their effect alone.
 * Times are counted from today or from now, so the set keeps its shape whatever day it is loaded.
 */
import { plans } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { at, day } from '../clock.ts';
import { demoAccount, doctorById } from '../identity/data.ts';
import { consultingRooms } from '../identity/workingTime.ts';
import { MAIN_WORKSPACE } from '../identity/workspaces.ts';
import { persons } from '../patients/persons.ts';
import { createRoomCall } from '../rooms/rooms.ts';
import { type AppointmentRecord, addAppointment, newInvoice, spanAt } from './appointments.ts';
import { transferPhoto, visitReport } from './papers.ts';

const SECOND_WORKSPACE = 302;
const HALF_HOUR = 30 * 60_000;
const PRICE = 150_000;

/**
 * Depends on the order of `consultingRooms`: the first is the default room in `add`, the second
 * the one for evenings.
 */
const [normalRoom = 0, eveningRoom] = consultingRooms.map(({ id }) => id);
const secondRoom = consultingRooms.find(({ clinic_id }) => clinic_id === SECOND_WORKSPACE)?.id;
const doctorId = demoAccount('doctor').doctorId;

/** The half hour that comes at least `minutes` from now. */
const soon = (minutes: number) => {
  // Rounds up to a full half hour: at 10:05, 16 minutes ahead is 10:21, which becomes 10:30. A
  // time already on the half hour stays. Since 16 and 106 differ by three half hours, the two
  // visits below start 90 minutes apart.
  const start = new Date(Math.ceil((Date.now() + minutes * 60_000) / HALF_HOUR) * HALF_HOUR);
  return { start, end: new Date(start.getTime() + HALF_HOUR) };
};

type Sample = Partial<AppointmentRecord> &
  Pick<AppointmentRecord, 'method' | 'start' | 'end'> & {
    /** Place in the table of patients, from 0 */
    patient: number;
    /**
     * Counts only for an online visit that brings no `invoice` of its own.
     */
    price?: number;
    paid?: 'photo' | 'accepted';
    withoutRoom?: true;
  };

/**
 * Fields in `given` replace the defaults, even when they are null or undefined. `patient`,
 * `price`, `paid` and `withoutRoom` are taken out first, so they don't end up in the record.
 */
const add = ({ patient, price = PRICE, paid, withoutRoom, ...given }: Sample) => {
  const person = persons[patient];
  if (!person) throw new Error(`No patient ${patient}`);
  const isOnline = given.method === 2;
  // An online visit has status 1 until its payment is accepted, even at price 0; a clinic visit
  // starts with 2. `invoice` comes after the spread so that an absent one still gets its default.
  const record = addAppointment({
    status: isOnline && paid !== 'accepted' ? 1 : 2,
    note: null,
    reason: null,
    createdAt: at(-6, '10:20'),
    personId: person.id,
    planId: plans.find(({ personId }) => personId === person.id)?.id ?? null,
    doctorId,
    clinicId: MAIN_WORKSPACE,
    roomId: normalRoom,
    visitStatus: 1,
    report: null,
    ...given,
    invoice: given.invoice ?? (isOnline ? newInvoice(price) : null),
  });
  // A clinic visit has no invoice by default, so `paid` changes nothing there. The loop below
  // relies on this when it passes `paid` for both methods.
  if (record.invoice && paid) {
    record.invoice.status = paid === 'photo' ? 2 : 3;
    if (paid === 'photo') record.invoice.verify_photo = transferPhoto(record.invoice, person.name);
  }
  if (isOnline && !withoutRoom) {
    // Comes after the record because it needs its id, and reads clinic and doctor from it so that
    // overrides reach the call too.
    createRoomCall({
      appt_id: record.id,
      clinic_id: record.clinicId,
      doctor_id: record.doctorId,
      person_id: person.id,
      name: person.name,
      receiver_phone: person.phone ?? '',
      status: 1,
    });
  }
  return record;
};

// A notice has announced this photo.
const transferred = newInvoice(PRICE);

// The one to join, then the clinic visit: both have notices.
add({
  ...soon(16),
  patient: 0,
  method: 2,
  paid: 'accepted',
  reason: 'Đường huyết tăng, khát nước nhiều',
  note: 'Chuẩn bị sẵn nhật ký đường huyết và các thuốc đang dùng.',
});
add({
  ...soon(106),
  patient: 0,
  method: 1,
  reason: 'Khám bàn chân định kỳ',
  note: 'Nhịn ăn sáng để lấy máu xét nghiệm.',
});

// Tomorrow
add({ ...spanAt(1, '09:00'), patient: 4, method: 2, reason: 'Chỉnh liều insulin' });
add({
  ...spanAt(1, '10:30'),
  patient: 3,
  method: 2,
  invoice: transferred,
  paid: 'photo',
  reason: 'Tư vấn kết quả xét nghiệm',
});
add({
  ...spanAt(1, '14:00'),
  patient: 2,
  method: 1,
  reason: 'Đau đầu buổi sáng',
});

// In two days: free and yet new, without a room, and a patient whose team invites the doctor.
add({ ...spanAt(2, '08:30'), patient: 6, method: 2, price: 0 });
add({ ...spanAt(2, '10:00'), patient: 7, method: 2, withoutRoom: true });
add({
  ...spanAt(2, '15:30'),
  patient: 1,
  method: 1,
  reason: 'Tái khám huyết áp',
});

// In three days: an evening, and a patient without an account.
add({
  ...spanAt(3, '18:00'),
  patient: 9,
  method: 1,
  roomId: eveningRoom,
  reason: 'Khám ngoài giờ',
});
add({ ...spanAt(3, '09:30'), patient: 24, method: 2, paid: 'accepted' });
// The explicit null wins over the plan that `add` would look up.
add({ ...spanAt(4, '11:00'), patient: 12, method: 1, planId: null });

add({
  ...spanAt(1, '16:00'),
  patient: 0,
  method: 2,
  paid: 'accepted',
  doctorId: demoAccount('lan.pham').doctorId,
  reason: 'Hội ý về phác đồ điều trị',
});

// What was: one held and reported, one that nobody came to.
const yesterday = add({
  ...spanAt(-1, '15:00'),
  patient: 0,
  method: 2,
  paid: 'accepted',
  reason: 'Tư vấn chế độ ăn',
  visitStatus: 5,
});
// Set afterwards because the file name needs the id that the record has only now. The date's parts
// are reversed, from 2031-04-09 to 09/04/2031.
yesterday.report = {
  createdAt: yesterday.end,
  pdf_file: visitReport(`ket-qua-kham-${yesterday.id}`, [
    `Bệnh nhân: ${persons[0]?.name}`,
    `Bác sĩ: ${doctorById(doctorId)?.name}`,
    `Ngày khám: ${day(yesterday.start).split('-').reverse().join('/')}`,
    'Chẩn đoán: Đái tháo đường típ 2, kiểm soát chưa tốt',
    'Điều trị: tiếp tục metformin, thêm đi bộ sau bữa tối',
    'Tái khám sau hai tuần, mang theo nhật ký đường huyết',
  ]),
};
add({ ...spanAt(-3, '09:00'), patient: 0, method: 2, visitStatus: 8 });

// Clinic and room are overridden together; otherwise the visit would keep the default room.
add({
  ...spanAt(5, '21:00'),
  patient: 8,
  method: 2,
  clinicId: SECOND_WORKSPACE,
  roomId: secondRoom,
  reason: 'Tư vấn dinh dưỡng',
});

// Ordinary weeks before and after.
const REASONS = ['Tái khám định kỳ', 'Đọc kết quả xét nghiệm', 'Mệt mỏi kéo dài', 'Xin đơn thuốc'];
const TIMES = ['07:30', '08:30', '10:00', '13:30', '15:00'];
for (let index = 0; index < 34; index++) {
  // Indexes 0 to 13 give days -20 to -7, and 14 to 33 give days 6 to 25, which leaves the days
  // around today to the visits above.
  const days = index < 14 ? -20 + index : 6 + (index - 14);
  const isOver = days < 0;
  // 7 and 20 share no factor, so 20 indexes in a row reach 20 different patients, places 3 to 22:
  // index 0 gives 3, 1 gives 10, 3 gives 4. Past visits are all accepted; of the coming online
  // ones, index 15 is accepted and 18 still unpaid.
  add({
    ...spanAt(days, TIMES[index % TIMES.length] ?? '08:30'),
    patient: 3 + ((index * 7) % 20),
    method: index % 3 === 0 ? 2 : 1,
    paid: isOver || index % 2 ? 'accepted' : undefined,
    reason: REASONS[index % REASONS.length],
    visitStatus: isOver ? 5 : 1,
  });
}

// The second workspace has seen some patients too.
for (const [index, patient] of [0, 4, 8, 12, 16].entries()) {
  add({
    ...spanAt(-4 - index * 3, '21:00'),
    patient,
    method: 1,
    clinicId: SECOND_WORKSPACE,
    roomId: secondRoom,
    reason: REASONS[index % REASONS.length],
    visitStatus: 5,
  });
}
