/*
 * Adds calls for circle conferences, livestreams and scheduled sessions to a request class handed
 * in by the caller. A method builds an address, passes it with its filters or body to the base's
 * `get`, `post`, `put` or `delete`, and returns what that gives. The type argument states the
 * expected reply for the compiler and checks nothing at run time. Nothing is stored here, so a
 * caller carries ids from one reply to the next call itself.
 */
import type { RequestClass } from '../BaseRequest';
import type { CircleMember } from '../records/circles';
import type { CircleSchedule, CircleScheduleBody } from '../records/liveStreams';
import type { PagedReply, PageQuery } from '../records/paging';
import type { HttpReply } from '../records/reply';
import type { GivenId, Milliseconds } from '../records/values';
import { path } from './path';

/** Video conferences, streams and live sessions of circles and conference rooms. */
export const liveStreamEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /**
     * For circle 42 the address ends in `roomConference/42`. The reply is `unknown`, so a caller
     * has to narrow it before reading a field.
     */
    createCircleConference(circleId: GivenId, body?: object) {
      return this.post<HttpReply<unknown>>(
        path`api/go/circle/doctor/create/roomConference/${circleId}`,
        body,
      );
    }

    /** `role` is JSON text, see `one_hundred_ms_role`. */
    putAssignCircleConference(body: { circle_member_id: number; role: string }) {
      return this.put<HttpReply<{ data: CircleMember }>>('api/go/circle/doctor/assign', body);
    }

    /**
     * Both ids travel in the body, so neither needs the `path` tag.
     */
    postMyRoleInCircleConference(body: { circle_id: GivenId; user_id: number }) {
      return this.post<HttpReply<CircleMember>>('api/go/circle/doctor/role/conference', body);
    }

    getCircleConferenceMembersList(
      conferenceCircleId: GivenId,
      params: PageQuery & { role: CircleMember['role'] },
    ) {
      // `role` is required by the type, so a call names one role; to cover several, call once per
      // role.
      return this.get<PagedReply<CircleMember>>(
        path`api/go/conference/conference_circle/${conferenceCircleId}/members`,
        params,
      );
    }

    createLivestream(circleId: GivenId, body?: object) {
      return this.post<HttpReply<unknown>>(
        path`api/go/circle/doctor/create/livestream/${circleId}`,
        body,
      );
    }

    /** A token for one role in a video room; none when it is refused. */
    postTokenLiveCircle(body: { user_id: number; room_id: string; role: string }) {
      return this.post<HttpReply<{ token?: string }>>('api/go/livestream/token/generate', body);
    }

    // Live sessions

    /** Sessions that start from `from_date` on; `to_date` 0 sets no end. */
    getListCircleSchedule(
      params: PageQuery & { circle_id: GivenId; from_date: Milliseconds; to_date: Milliseconds },
    ) {
      // Both bounds are required by the type, so an open end is passed as 0, not left out.
      return this.get<PagedReply<CircleSchedule>>('api/go/circle/schedule/list', params);
    }

    /** An empty record once the session is deleted. */
    getCircleScheduleDetails(scheduleId: GivenId) {
      // `Partial` makes the compiler treat the fields as possibly missing, which forces callers to
      // handle the deleted session.
      return this.get<HttpReply<Partial<CircleSchedule>>>(
        path`api/go/circle/schedule/${scheduleId}`,
      );
    }

    createCircleSchedule(body: CircleScheduleBody) {
      return this.post<HttpReply<CircleSchedule>>('api/go/circle/schedule', body);
    }

    /**
     * The body has the same type as for creation, so the fields required there must be given here
     * too, even to change one of them.
     */
    editCircleSchedule(scheduleId: GivenId, body: CircleScheduleBody) {
      return this.put<HttpReply<CircleSchedule>>(path`api/go/circle/schedule/${scheduleId}`, body);
    }

    deleteCircleSchedule(scheduleId: GivenId) {
      return this.delete<HttpReply<unknown>>(path`api/go/circle/schedule/${scheduleId}`);
    }

    /** Switches the doctor's reminder on or off. */
    setCircleScheduleNotify(circleId: GivenId, scheduleId: GivenId) {
      // The session's id is encoded by the tag although it stands in the query: an "&" in it
      // becomes "%26" and can't start another parameter. The request doesn't say whether on or off
      // is wanted, so read the outcome from the returned session.
      return this.post<HttpReply<CircleSchedule>>(
        path`api/go/circle/patient/notify/${circleId}?circle_schedule_id=${scheduleId}`,
      );
    }
  };
