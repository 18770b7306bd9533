/*
 * Turns a scanned text into a `Finding`: it looks up the ticket, checks that it is paid and
 * records the arrival or departure. Failures thrown along the way end in `checkInOrOut`, which
 * answers with `serverError`, so callers read the state instead of catching.
 */
import { backEnd } from '../../../api/backEnd';
import { mayHaveArrived } from '../../../api/lostAnswers';
import type { ConferenceTicket } from '../../../api/records/conferences';
import type { RequestFailure } from '../../../api/records/reply';
import type { GivenId } from '../../../api/records/values';
import { arrivalOf, departureOf, paidEntriesOf } from './records';

/**
 * These values are also sent to the server as the `type` of the request.
 */
export const CHECK_IN = 1;
export const CHECK_OUT = 2;
export type Mode = typeof CHECK_IN | typeof CHECK_OUT;

/** What has become of a scanned code. `who` is the attendee. */
export type Finding =
  | { state: 'arrived'; who: string; time: string }
  | { state: 'left'; who: string; start?: string; end: string; total?: string }
  | { state: 'refused' | 'invalid' | 'serverError'; who?: string };

/**
 * The mode matters just for `refused` and `invalid`. An invalid code gets a title of its own at
 * check-in, but the general failure title at check-out.
 */
export const titleOf = ({ state }: Finding, mode: Mode) => {
  if (state === 'arrived') return 'Check-In thành công';
  if (state === 'left') return 'Checkout thành công';
  if (state === 'serverError') return 'Lỗi hệ thống';
  if (mode !== CHECK_IN) return 'Check-out thất bại';
  return state === 'invalid' ? 'Mã QR không hợp lệ' : 'Check-In thất bại';
};

const UNKNOWN_CODE = 'Something wrong when get doctor info by code';

/**
 * Undefined means that the server doesn't know the code, recognised by its exact error text; other
 * failures are passed on. Line breaks are removed from the scan first, so "ZV0508\r\n" is looked
 * up as "ZV0508".
 */
const ticketOf = async (text: string, conferenceId: GivenId) => {
  try {
    return await backEnd().getTicketInfor(text.replace(/[\r\n]+/g, ''), conferenceId);
  } catch (failure) {
    const { response } = failure as RequestFailure;
    const { Error: reason } = (response?.data ?? {}) as { Error?: string };
    if (reason === UNKNOWN_CODE) return undefined;
    throw failure;
  }
};

/**
 * "Đức" with the code "ZV0508" gives "Đức - ZV0508"; without a name the code stands alone.
 */
const nameOf = ({ code, User }: ConferenceTicket) => [User?.name, code].filter(Boolean).join(' - ');

const record = async (ticket: ConferenceTicket, ids: number[], type: Mode): Promise<Finding> => {
  const who = nameOf(ticket);
  if (!ticket.code) return { state: 'refused' };
  // A failure that cannot have reached the server's records leaves `entries` undefined. It is then
  // read as an empty list, which has no times and so gives `refused`.
  const entries = await backEnd()
    .checkInWithTicket({ org_service_trans_ids: ids, type })
    .catch((failure) => {
      // The check-in may have arrived although the answer was lost. Scanning again will tell.
      if (mayHaveArrived(failure)) throw failure;
    });
  if (type === CHECK_IN) {
    const time = arrivalOf(entries ?? []);
    return time ? { state: 'arrived', who, time } : { state: 'refused', who };
  }
  const times = departureOf(entries ?? []);
  return times ? { state: 'left', who, ...times } : { state: 'refused', who };
};

/**
 * Looks up the ticket behind a scanned code and records that its owner has come or left. The whole
 * ticket has to be paid.
 */
export const checkInOrOut = async (
  text: string,
  conferenceId: GivenId,
  mode: Mode,
): Promise<Finding> => {
  // Declared outside the `try`, so a failure after the lookup can still name the attendee.
  let who: string | undefined;
  try {
    const ticket = await ticketOf(text, conferenceId);
    who = ticket && nameOf(ticket);
    const ids = ticket && paidEntriesOf(ticket);
    // The `await` is needed: without it a rejection from `record` would slip past the `catch`
    // below.
    return ids ? await record(ticket, ids, mode) : { state: 'invalid', who };
  } catch {
    return { state: 'serverError', who };
  }
};
