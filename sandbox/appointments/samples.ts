import type { BankAccount } from '../../src/api/records/appointments.ts';
import { plans } from '../carePlans/plans.ts';
import '../carePlans/samples.ts';
import { ago, at, MINUTE, next, now, writtenDay } from '../clock.ts';
import { doctors } from '../doctors/samples.ts';
import type { PersonRecord } from '../patients/persons.ts';
import { people } from '../patients/samples.ts';
import { consultingRooms } from '../workingTime/samples.ts';
import { workspaces } from '../workspaces/samples.ts';
import { type AppointmentRecord, appointments, newInvoice, openVisitRoom } from './appointments.ts';
import { transferPhoto, visitReport } from './papers.ts';

// Nobody has two appointments at the same time of day, also not with what the journeys book for Hoa,
// on full and half hours: they are told apart by name and time.

const HALF_HOUR = 30 * MINUTE;
const PRICE = 150_000;

type Sample = Partial<AppointmentRecord> &
  Pick<AppointmentRecord, 'method' | 'start'> & {
    price?: number;
    paid?: 'photo' | 'accepted';
    withoutRoom?: true;
  };

const add = (patient: PersonRecord, { price = PRICE, paid, withoutRoom, ...given }: Sample) => {
  const isOnline = given.method === 2;
  const record = appointments.add({
    end: new Date(given.start.getTime() + HALF_HOUR),
    status: isOnline && paid !== 'accepted' ? 1 : 2,
    note: null,
    reason: null,
    createdAt: at(-6, '10:20'),
    personId: patient.id,
    planId: plans.rows.find(({ personId }) => personId === patient.id)?.id ?? null,
    doctorId: doctors.anh.id,
    clinicId: workspaces.main.id,
    roomId: consultingRooms.daytime.id,
    visitStatus: 1,
    report: null,
    ...given,
    invoice: given.invoice ?? (isOnline ? newInvoice(price) : null),
  });
  if (record.invoice && paid) {
    record.invoice.status = paid === 'photo' ? 2 : 3;
    if (paid === 'photo') record.invoice.verify_photo = transferPhoto(record.invoice, patient.name);
  }
  if (isOnline && !withoutRoom) openVisitRoom(record);
  return record;
};

/** The quarter past or to, 15 to 45 minutes from now */
const soon = () => {
  const start = now();
  start.setMinutes(start.getMinutes() < 30 ? 45 : 75, 0, 0);
  return start;
};

/** A notice has announced the photo of its transfer. */
export const transferred = newInvoice(PRICE);

/** The one to join */
export const nextVisit = add(people.hoa, {
  id: 6001,
  start: soon(),
  method: 2,
  paid: 'accepted',
  createdAt: ago(0.6),
  reason: 'Đường huyết tăng, khát nước nhiều',
  note: 'Chuẩn bị sẵn nhật ký đường huyết và các thuốc đang dùng.',
});
export const clinicVisit = add(people.hoa, {
  id: 6002,
  start: next('15:15', 1.5),
  method: 1,
  reason: 'Khám bàn chân định kỳ',
  note: 'Mang theo đôi giày thường đi.',
});

// Tomorrow
add(people.thao, {
  id: 6003,
  start: at(1, '09:00'),
  method: 2,
  reason: 'Chỉnh liều insulin',
});
add(people.nam, {
  start: at(1, '10:30'),
  method: 2,
  invoice: transferred,
  paid: 'photo',
  reason: 'Tư vấn kết quả xét nghiệm',
});
add(people.lan, { start: at(1, '14:00'), method: 1, reason: 'Đau đầu buổi sáng' });

// In two days: free and yet new, without a room, and a patient whose team invites the doctor.
add(people.lien, { start: at(2, '08:30'), method: 2, price: 0 });
add(people.danh, { start: at(2, '10:00'), method: 2, withoutRoom: true });
add(people.minh, { start: at(2, '15:30'), method: 1, reason: 'Tái khám huyết áp' });

// Later: an evening, a patient without an account, one without a care plan, the second workspace.
add(people.tu, {
  start: at(3, '18:00'),
  method: 1,
  roomId: consultingRooms.evening.id,
  reason: 'Khám ngoài giờ',
});
add(people.tai, { start: at(3, '09:30'), method: 2, paid: 'accepted' });
add(people.tuyen, { start: at(4, '11:00'), method: 1, planId: null });

const atBinhAn = { clinicId: workspaces.binhAn.id, roomId: consultingRooms.binhAn.id };
add(people.phuong, {
  start: at(5, '21:00'),
  method: 2,
  reason: 'Tư vấn dinh dưỡng',
  ...atBinhAn,
});

// Another doctor's
add(people.hoa, {
  start: at(1, '16:00'),
  method: 2,
  paid: 'accepted',
  doctorId: doctors.lan.id,
  reason: 'Hội ý về phác đồ điều trị',
});

// What was: one held and reported, one that nobody came to.
const yesterday = add(people.hoa, {
  start: at(-1, '15:00'),
  method: 2,
  paid: 'accepted',
  reason: 'Tư vấn chế độ ăn',
  visitStatus: 5,
});
yesterday.report = {
  createdAt: yesterday.end,
  pdf_file: visitReport(`ket-qua-kham-${yesterday.id}`, [
    `Bệnh nhân: ${people.hoa.name}`,
    `Bác sĩ: ${doctors.anh.name}`,
    `Ngày khám: ${writtenDay(yesterday.start)}`,
    'Chẩn đoán: Đái tháo đường típ 2, kiểm soát chưa tốt',
    'Điều trị: tiếp tục metformin, thêm đi bộ sau bữa tối',
    'Tái khám sau hai tuần, mang theo nhật ký đường huyết',
  ]),
};
add(people.hoa, { start: at(-3, '09:00'), method: 2, visitStatus: 8 });

// Ordinary weeks before and after: each patient comes once, and most have been here.

const REASONS = ['Tái khám định kỳ', 'Đọc kết quả xét nghiệm', 'Mệt mỏi kéo dài', 'Xin đơn thuốc'];
const COMING = ['07:30', '08:30', '10:00', '13:30', '15:00'];
const PAST = ['09:30', '14:30', '16:00'];

const { nam, thao, viet, lien, danh, phuong, tu, dung, nguyen, tuyen } = people;
const { thanh, cuc, loc, nguyet, thinh, hanh, chiDung, man, hieu, anh } = people;
const regulars = [
  ...[nam, thao, viet, lien, danh, phuong, tu, dung, nguyen, tuyen],
  ...[thanh, cuc, loc, nguyet, thinh, hanh, chiDung, man, hieu, anh],
];
for (const [index, patient] of regulars.entries()) {
  const visit = { method: index % 3 ? 1 : 2, reason: REASONS[index % REASONS.length] } as const;
  add(patient, {
    ...visit,
    start: at(6 + index, COMING[index % COMING.length]),
    paid: index % 2 ? 'accepted' : undefined,
  });
  if (index > 13) continue;
  const start = at(index - 20, PAST[index % PAST.length]);
  add(patient, { ...visit, start, paid: 'accepted', visitStatus: 5 });
}

for (const [index, patient] of [people.hoa, thao, phuong, tuyen, nguyet].entries())
  add(patient, {
    start: at(-4 - index * 3, '20:30'),
    method: 1,
    reason: REASONS[index % REASONS.length],
    visitStatus: 5,
    ...atBinhAn,
  });

/** Only the main workspace has any. */
export const bankAccounts: (BankAccount & { clinic_id: number })[] = [
  ['Ngân hàng Phương Nam Việt', '0071 0045 67890', 'Chi nhánh Quận 5'],
  ['Ngân hàng Sông Tiền', '1903 2244 6688', 'Phòng giao dịch Chợ Lớn'],
].map(([bank_name = '', bank_number = '', bank_branch = ''], index) => ({
  id: 6901 + index,
  clinic_id: workspaces.main.id,
  bank_account: 'BỆNH VIỆN ĐA KHOA MINH TÂM',
  bank_name,
  bank_number,
  bank_branch,
}));
