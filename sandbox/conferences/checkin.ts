/*
 * Lets conference staff look up a ticket by its code and record arrivals and departures, and lets
 * registered doctors report their presence online. `ticketOf` hands out the entry ids that
 * `checkIn` later takes, and both rely on `mayCheckIn`. The times are kept on the shared ticket
 * entries, so a later request sees what an earlier one stored.
 */
import type { ConferenceTicket } from '../../src/api/records/conferences.ts';
import { now } from '../clock.ts';
import { type Call, envelope, type Requests, refusal } from '../router.ts';
import { checkinStaff, conferenceRooms } from './samples.ts';
import { type Entry, tickets } from './ticketSamples.ts';

const IN = 1;

const mayCheckIn = ({ account }: Call, conferenceId: number) =>
  !!checkinStaff.get(conferenceId)?.includes(account.doctorId);

const ticketOf = (call: Call) => {
  const conferenceId = Number(call.query.get('conference_id'));
  // Before anything else: it would tell who has a ticket.
  if (!mayCheckIn(call, conferenceId)) throw refusal(403, { message: 'Not the staff' });
  const ticket = tickets.get(call.params.code ?? '');
  // A ticket for another conference gets the same answer as a code that doesn't exist.
  if (ticket?.conferenceId !== conferenceId)
    throw refusal(404, { Error: 'Something wrong when get doctor info by code' });
  const { doctor, entries } = ticket;
  return envelope({
    code: doctor.code,
    User: { name: doctor.name },
    org_service_trans: entries.map(({ id, payment_status }) => ({
      id: String(id),
      payment_status,
    })),
  } satisfies ConferenceTicket);
};

/**
 * A missing time becomes an invalid date, whose text equals no day, so a first arrival is
 * recorded.
 */
const isToday = (time?: number | string) =>
  new Date(Number(time)).toDateString() === now().toDateString();

/** The first arrival of a day and the last departure count. */
const record = (entry: Entry, type: number) => {
  const { checkin_time, checkout_time } = entry.times;
  // Not because he has left: with one request, a helper could keep everybody out the next morning.
  if (entry.isUsedUp) return entry.times;
  const time = now().getTime();
  // Each departure overwrites the one before, while a second arrival on the same day changes
  // nothing: in at 8, in again at 9, out at 11 and out at 17 leaves 8 and 17.
  if (type !== IN) entry.times = { checkin_time, checkout_time: time };
  else if (!isToday(checkin_time)) entry.times = { checkin_time: time, checkout_time };
  return entry.times;
};

const checkIn = (call: Call) => {
  const { org_service_trans_ids: ids, type } = call.body;
  // Ids from conferences where the caller isn't staff are dropped silently; the request is refused
  // only if none remain. `includes` compares strictly, so the strings from `ticketOf` must come
  // back as numbers.
  const found = [...tickets.values()].flatMap(({ conferenceId, entries }) =>
    mayCheckIn(call, conferenceId) ? entries.filter(({ id }) => ids.includes(id)) : [],
  );
  if (!found.length) throw refusal(403, { message: 'Not the staff, or no such ticket' });
  return envelope(found.map((entry) => record(entry, type)));
};

/** Nobody asks here who has come, so it keeps no list. */
const checkInOnline = ({ account, query }: Call) => {
  const room = conferenceRooms.find(
    ({ one_hundred_ms_conf_id }) => one_hundred_ms_conf_id === query.get('room_id'),
  );
  if (!room) throw refusal(404, { message: 'No such conference room' });
  if (!account.doctor.conferences.includes(room.conference_id))
    throw refusal(403, { message: 'Not registered' });
  return {};
};

export const checkinRequests: Requests = {
  'GET api/go/conference/conference_registrants/valid-checkin-role/:id': (call) =>
    mayCheckIn(call, Number(call.query.get('conference_id'))),
  'GET api/go/core/doctor/qrcode/:code': ticketOf,
  'POST api/go/core/doctor/checkin': checkIn,
  'POST second/api/go/online-checkin': checkInOnline,
};
