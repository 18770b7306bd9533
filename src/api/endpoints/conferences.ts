/*
 * Adds the conference requests to a given request class: reading conferences, their groups, rooms,
 * sessions and people, and checking attendees in. The lists take paging in `params` and return a
 * `PagedReply`, while single records are fetched by an id in the address. At the door the order is
 * role, ticket, check-in: the ticket is looked up by its scanned code, and the check-in then goes
 * by transaction ids. The methods don't enforce that order, so the caller has to.
 */
import type { RequestClass } from '../BaseRequest';
import type {
  Conference,
  ConferenceCircle,
  ConferenceGroup,
  ConferenceRegistrant,
  ConferenceSession,
  ConferenceTicket,
  TicketCheckin,
} from '../records/conferences';
import type { PagedReply, PageQuery } from '../records/paging';
import type { Answer, HttpReply, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/** Medical conferences. Their rooms are circles: members and video are among the live streams. */
export const conferenceEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /** `conference_ids`: ids joined by "," */
    getConferenceList(params: PageQuery & { conference_ids: string }) {
      // `conference_ids` is one string, so join the ids first: 4 and 9 go in as "4,9".
      return this.get<PagedReply<Conference>>('api/go/conference', params);
    }

    getConferenceInfo(conferenceId: GivenId) {
      return this.get<HttpReply<Conference>>(path`api/go/conference/${conferenceId}`);
    }

    getConferenceCircleGroupsList(params: PageQuery & { conference_id: GivenId }) {
      return this.get<PagedReply<ConferenceGroup>>('api/go/conference/conference_groups', params);
    }

    /** The rooms of a group, those where the doctor chairs or speaks, or all of his conferences. */
    getConferenceCircleList(params?: PageQuery & { conference_group_id?: number; is_faculty?: 1 }) {
      // The params choose between the cases: `conference_group_id` for one group, `is_faculty` 1
      // for the doctor's own part, neither for the wide list. `is_faculty` has no 0; leave it out
      // instead.
      return this.get<PagedReply<ConferenceCircle>>('api/go/conference/conference_circle', params);
    }

    getConferenceCircleDetails(conferenceCircleId: GivenId, params?: Params) {
      return this.get<HttpReply<ConferenceCircle>>(
        path`api/go/conference/conference_circle/${conferenceCircleId}`,
        params,
      );
    }

    getConferenceSessionList(params: PageQuery & { conference_id: GivenId; keyword?: string }) {
      return this.get<PagedReply<ConferenceSession>>(
        'api/go/conference/conference_session',
        params,
      );
    }

    getConferenceSchedulesDetails(scheduleId: GivenId, params?: Params) {
      // The session is wrapped in `circle_session_data` here, while `getConferenceSessionList`
      // yields sessions as the list's items.
      return this.get<HttpReply<{ circle_session_data: ConferenceSession }>>(
        path`api/go/conference/schedules/${scheduleId}`,
        params,
      );
    }

    /** `registration_type`: 1 guests, 2 presenters */
    getConferenceMemberList(
      params: PageQuery & {
        conference_id: GivenId;
        /**
         * Fixed to 2 by the type, so a caller must send it and can't ask for another status.
         */
        status: 2;
        registration_type: 1 | 2;
        keyword?: string;
      },
    ) {
      return this.get<PagedReply<ConferenceRegistrant>>(
        'api/go/conference/conference_registrants',
        params,
      );
    }

    // Check-in at the door

    /** Whether the user may check attendees in. */
    checkConferenceRole(userId: number, conferenceId: GivenId) {
      // The user is part of the path and the conference part of the query: user 8 and conference 3
      // end the address in `/8?conference_id=3`. The reply is typed as a bare boolean, with no
      // `data` around it.
      return this.get<HttpReply<boolean>>(
        path`api/go/conference/conference_registrants/valid-checkin-role/${userId}?conference_id=${conferenceId}`,
      );
    }

    /** `ticketCode` comes from a scanned code. */
    getTicketInfor(ticketCode: string, conferenceId: GivenId) {
      // A scanned code may hold any character, and a "/" or "?" joined as it is would change the
      // address. `path` receives the code apart from the fixed text.
      return this.get<Answer<ConferenceTicket>>(
        path`api/go/core/doctor/qrcode/${ticketCode}?conference_id=${conferenceId}`,
      );
    }

    /** `type`: 1 in, 2 out */
    checkInWithTicket(body: { org_service_trans_ids: number[]; type: 1 | 2 }) {
      // Takes a list, so several transactions can be checked in or out together. One `type` holds
      // for all of them.
      return this.post<Answer<TicketCheckin[]>>('api/go/core/doctor/checkin', body);
    }
  };
