import type { AppointmentBody, RescheduleBody } from '../../src/api/records/appointments.ts';
import { readablePlan } from '../carePlans/access.ts';
import { HOUR, now, time, writtenDay } from '../clock.ts';
import { addControl } from '../controls.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { addNotice } from '../notices/notices.ts';
import { ownPatient } from '../patients/access.ts';
import { persons } from '../patients/persons.ts';
import { type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { roomById } from '../workingTime/workingTime.ts';
import { hasMember, ownClinic } from '../workspaces/workspaces.ts';
import {
  type AppointmentRecord,
  appointmentOfInvoice,
  appointmentOfVisit,
  appointments,
  cancelVisit,
  hasBegun,
  isVisitOf,
  newInvoice,
  upcomingOf,
  viewOfAppointment,
  viewOfUpcoming,
  visitOf,
} from './appointments.ts';
import { freeSlots, isFree } from './freeSlots.ts';
import { transferPhoto } from './papers.ts';
import { bankAccounts } from './samples.ts';

/** The doctor of the appointment and his colleagues there may read it. */
const readable = (call: Call, record: AppointmentRecord | undefined) => {
  if (!record) throw refusal(404, { message: 'Unknown appointment' });
  if (!isVisitOf(record, call.account.doctorId)) ownClinic(call, record.clinicId);
  return record;
};

const foreign = () => refusal(403, { message: 'Another doctor’s appointment' });

/**
 * Time and money are its workspace's. Once its doctor has left that, his colleagues see to them: nobody
 * else could take a payment.
 */
const own = (call: Call, found: AppointmentRecord | undefined) => {
  const record = readable(call, found);
  const clinicId = ownClinic(call, record.clinicId);
  if (record.doctorId !== call.account.doctorId && hasMember(clinicId, record.doctorId))
    throw foreign();
  return record;
};

const taken = () => refusal(409, { message: 'Khung giờ này đã có người đặt.' });
const over = () => refusal(409, { message: 'It is over' });

const isPrice = (price: number) => Number.isSafeInteger(price) && price >= 0;

const book = (call: Call) => {
  const { account } = call;
  const wish = call.body as AppointmentBody;
  if (wish.doctor_id !== account.doctorId) throw refusal(403, { message: 'Not yourself' });
  const room = roomById(wish.cr_id);
  if (!room) throw refusal(422, { message: 'Unknown room' });
  const clinicId = ownClinic(call, room.clinic_id);
  const patient = ownPatient(call, wish.person_id);
  const planId = wish.person_diseases_id;
  const planned = planId ? persons.byId(readablePlan(call, planId).personId) : patient;
  // The way from the visit to the plan would lead to a stranger.
  if (planned !== patient && (!patient.user_id || planned?.user_id !== patient.user_id))
    throw refusal(422, { message: 'The care plan is of another family' });
  const span = { start: new Date(wish.start_time), end: new Date(wish.end_time) };
  // The patient pays what his room costs, whatever comes along.
  const price = room.price ?? wish.price;
  if (![1, 2].includes(wish.method) || !isPrice(price))
    throw refusal(422, { message: 'Neither at the hospital nor online, or no price' });
  if (!isFree({ ...span, roomId: room.id, doctorId: account.doctorId })) throw taken();

  const isPaid = wish.method === 2 && price > 0;
  const record = appointments.add({
    ...span,
    method: wish.method,
    status: isPaid ? 1 : 2,
    note: wish.note || null,
    reason: null,
    createdAt: now(),
    personId: patient.id,
    planId,
    doctorId: account.doctorId,
    clinicId,
    roomId: room.id,
    visitStatus: 1,
    invoice: wish.method === 2 ? newInvoice(price) : null,
    report: null,
  });
  return envelope(viewOfAppointment(record));
};

/** "HH:mm DD/MM/YYYY" */
const momentOf = (text: string) => {
  const [time, date = ''] = text.split(' ');
  return new Date(`${date.split('/').reverse().join('-')}T${time}:00`);
};

const textOf = (moment: Date) => `${time(moment).slice(0, 5)} ${writtenDay(moment)}`;

const reschedule = (call: Call) => {
  const record = own(call, appointments.byId(call.params.id));
  const { appt_time, appt_time_end, note } = call.body as RescheduleBody;
  const span = { start: momentOf(appt_time), end: momentOf(appt_time_end) };
  const { id: moving, roomId, doctorId } = record;
  if (hasBegun(record)) throw over();
  if (!isFree({ ...span, roomId, doctorId, moving })) throw taken();
  Object.assign(record, span, { note: note || null });
  return envelope(viewOfAppointment(record));
};

const cancel = (call: Call) => {
  const record = own(call, appointments.byId(call.params.id));
  if (hasBegun(record)) throw over();
  cancelVisit(record);
  return envelope(null);
};

const invoiceOf = (call: Call, check = own) => {
  const record = check(call, appointmentOfInvoice(call.params.id ?? ''));
  // It was found by its invoice.
  return { record, invoice: record.invoice as NonNullable<typeof record.invoice> };
};

addControl({
  name: 'pay-invoice',
  title: 'The patient of an online appointment sends the photo of his transfer',
  fields: { appointment: '6003' },
  run: ({ appointment }) => {
    const record = appointments.byId(appointment);
    const doctor = record && accountOfDoctor(record.doctorId);
    if (!record?.invoice || !doctor) throw refusal(404, { message: 'No invoice' });
    if (record.invoice.status === 3) throw refusal(409, { message: 'It is paid' });
    const { id, token } = record.invoice;
    const verify_photo = transferPhoto(record.invoice, persons.byId(record.personId)?.name ?? '');
    Object.assign(record.invoice, { status: 2, verify_photo });
    addNotice(doctor.id, 'InvoicePatientPaidNotify', {
      invoice_id: id,
      invoice_token: token,
      title: 'Bệnh nhân đã gửi ảnh chuyển khoản',
    });
  },
});

addControl({
  name: 'move-visit',
  title: 'A patient moves his appointment, or cancels it when no time is given',
  fields: { appointment: '6001', to: '16:30 31/12/2030' },
  run: ({ appointment, to }) => {
    const record = appointments.byId(appointment);
    const doctor = record && accountOfDoctor(record.doctorId);
    if (!doctor) throw refusal(404, { message: 'No such appointment' });
    const about = { appt_id: record.id, method: record.method };
    // The doctor would take another visit for it, or a patient of the same name.
    const visit = `lịch hẹn ${textOf(record.start)}`;
    const name = persons.byId(record.personId)?.name;
    if (!to) {
      cancelVisit(record);
      addNotice(doctor.id, 'AppointmentPatientCancelNotify', {
        ...about,
        body: `${name} hủy ${visit}.`,
      });
      return;
    }
    const start = momentOf(to);
    const end = new Date(start.getTime() + record.end.getTime() - record.start.getTime());
    Object.assign(record, { start, end });
    const body = `${name} chuyển ${visit} sang ${to}.`;
    addNotice(doctor.id, 'NewAppointmentPatientNotify', { ...about, body });
  },
});

export const appointmentRequests: Requests = {
  'GET api/v2/doctor/appointments/:id': (call) =>
    envelope(viewOfAppointment(readable(call, appointments.byId(call.params.id)))),
  'POST api/doctor/appts': book,
  'POST api/doctor/appointments/:id': reschedule,
  'POST api/doctor/appointments/:id/delete': cancel,
  'GET api/go/core/doctor/appointment/upcoming/:doctorId': ({ account, params, query }) => {
    if (Number(params.doctorId) !== account.doctorId)
      throw refusal(403, { message: 'Not your own list' });
    const page = paginator(upcomingOf(account.doctorId), query);
    return envelope(page.data.map(viewOfUpcoming), {
      page: { page_num: page.current_page, total_page: page.last_page, total: page.total },
    });
  },

  'GET api/doctor/patient-visits/:id': (call) =>
    envelope(visitOf(readable(call, appointmentOfVisit(call.params.id ?? '')))),
  'POST api/doctor/patient-visits/:id': (call) => {
    const record = readable(call, appointmentOfVisit(call.params.id ?? ''));
    if (record.doctorId !== call.account.doctorId) throw foreign();
    // The rest of the body was read when the visit began and may be old.
    if (call.body.status !== 5) throw refusal(422, { message: 'A visit can only be finished' });
    // He would come in vain, and nobody could move or cancel it any more.
    if (+record.start > +now() + 24 * HOUR) throw refusal(409, { message: 'It is yet to come' });
    record.visitStatus = 5;
    return envelope(visitOf(record));
  },

  'GET api/auth/v1/timeslots/:roomId': (call) => {
    const { account, params, query } = call;
    const [roomId, doctorId] = [Number(params.roomId), Number(query.get('doctor_id'))];
    // Strangers would learn who works there, and when he has visits.
    if (doctorId !== account.doctorId) ownClinic(call, roomById(roomId)?.clinic_id);
    return envelope(freeSlots({ roomId, doctorId, day: query.get('date') ?? '' }));
  },

  'GET api/invoices/:id': (call) => {
    const { record, invoice } = invoiceOf(call, readable);
    if (call.query.get('token') !== invoice.token) throw refusal(403, { message: 'Wrong token' });
    const { id, request_id, method, clinic_id, person } = viewOfAppointment(record);
    return envelope({ ...invoice, appt: { id, request_id, method, clinic_id, person } });
  },
  'POST api/doctor/invoices/:id': (call) => {
    const { record, invoice } = invoiceOf(call);
    const price = Number(call.body.price);
    // Whoever has sent his transfer has paid what stood there, and after the visit nobody can say no.
    if (invoice.price === 0 || invoice.status !== 1 || hasBegun(record) || !isPrice(price))
      throw refusal(422, { message: 'The price stands' });
    invoice.price = price;
    return envelope(invoice);
  },
  'POST api/doctor/invoices/:id/notify-unpaid': (call) => {
    const { invoice } = invoiceOf(call);
    if (invoice.status === 3) throw refusal(422, { message: 'It is paid' });
    return envelope(null);
  },
  'POST api/doctor/invoices/:id/status': (call) => {
    const { record, invoice } = invoiceOf(call);
    if (call.body.status !== 'accept') throw refusal(422, { message: 'Unknown status' });
    invoice.status = 3;
    record.status = 2;
    return envelope(invoice);
  },
  'GET api/doctor/bank-accounts': (call) => {
    const clinicId = ownClinic(call, call.query.get('clinic_id'));
    const found = bankAccounts.filter(({ clinic_id }) => clinic_id === clinicId);
    return envelope(paginator(found, call.query));
  },
};
