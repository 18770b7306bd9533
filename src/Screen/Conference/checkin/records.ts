/*
 * Turns ticket and check-in data into entry ids and display texts. Arrival and departure both look
 * for the first entry whose time falls on today, judged by the server's clock, and format it the
 * same way. Whatever can't be given comes back as null or undefined.
 */
import type { ConferenceTicket, TicketCheckin } from '../../../api/records/conferences';
import { localTime } from '../../../utils/dates';
import { serverClock } from '../../../utils/serverClock';
import { TIME } from '../../../utils/timeFormats';

const PAID = '2';

/** What a ticket holds; nothing when a part of it isn't paid. */
export const paidEntriesOf = ({ org_service_trans }: ConferenceTicket) => {
  const isPaid = org_service_trans?.every(
    ({ id, payment_status }) => String(payment_status) === PAID && /^\d+$/.test(String(id)),
  );
  // `every` is true for an empty list, so the length is checked too.
  return isPaid && org_service_trans?.length ? org_service_trans.map(({ id }) => Number(id)) : null;
};

const isToday = (time: number | string | undefined) => {
  // A missing time becomes NaN and an empty text 0; neither is above 0, so neither counts as
  // today.
  const moments = Number(time);
  return moments > 0 && localTime(moments).isSame(serverClock.now(), 'day');
};

const clock = (time: number | string | undefined) => localTime(Number(time)).format(TIME);

const MINUTE = 60_000;

/**
 * Begun minutes count in full: 61 min 10 s gives 62, so "1 giờ 2 phút". 120 minutes give "2 giờ",
 * and 0 gives "0 phút" rather than an empty text.
 */
const lengthOf = (from: number, to: number) => {
  const minutes = Math.ceil((to - from) / MINUTE);
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return [hours && `${hours} giờ`, (rest || !hours) && `${rest} phút`].filter(Boolean).join(' ');
};

/** When an attendee came today; nothing when he didn't. */
export const arrivalOf = (entries: TicketCheckin[]) => {
  const entry = entries.find(({ checkin_time }) => isToday(checkin_time));
  return entry && clock(entry.checkin_time);
};

/** When he left today, and how long he was there. */
export const departureOf = (entries: TicketCheckin[]) => {
  const entry = entries.find(({ checkout_time }) => isToday(checkout_time));
  if (!entry) return undefined;
  const { checkin_time, checkout_time } = entry;
  const end = clock(checkout_time);
  // Without a check-in today there is no start to show, and so no length.
  if (!isToday(checkin_time)) return { end };
  const total = lengthOf(Number(checkin_time), Number(checkout_time));
  return { start: clock(checkin_time), end, total };
};
