/*
 * Gives four doctors a ticket for conference 31 at loading and keeps them in one map by doctor
 * code, so a second sale to the same doctor would replace the first.
 */
import type { TicketCheckin } from '../../src/api/records/conferences.ts';
import { at } from '../clock.ts';
import type { Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';

const PAID = 2;
const UNPAID = 1;
const FIRST_ENTRY = 88_601;

export type Entry = {
  id: number;
  payment_status: number;
  times: TicketCheckin;
  /** Its days are over. */
  isUsedUp?: boolean;
};

type Ticket = { doctor: Doctor; conferenceId: number; entries: Entry[] };

/** By the attendee's code, which is the same as his doctor code */
export const tickets = new Map<string, Ticket>();
let nextEntry = FIRST_ENTRY;

/**
 * Makes one entry for each payment. The ids run on from sale to sale: the first ticket has 88601,
 * the second 88602 and 88603. Without a third argument the entry has not been used yet.
 */
const sell = (
  doctor: Doctor,
  payments: number[],
  use: Pick<Entry, 'times' | 'isUsedUp'> = { times: {} },
) =>
  tickets.set(doctor.code, {
    doctor,
    conferenceId: 31,
    entries: payments.map((payment_status) => ({ id: nextEntry++, payment_status, ...use })),
  });

sell(doctors.lan, [PAID]);
sell(doctors.duc, [PAID, PAID]);
sell(doctors.thao, [PAID, UNPAID]);
/** His ticket was only valid yesterday. */
const yesterday = at(-1, '08:10').getTime();
sell(doctors.hung, [PAID], {
  times: { checkin_time: yesterday, checkout_time: at(-1, '17:05').getTime() },
  isUsedUp: true,
});
