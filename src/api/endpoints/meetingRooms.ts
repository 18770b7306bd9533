/*
 * Adds read calls for meeting rooms, their members and their attachments to a request class. A
 * room's id from the list opens the other calls, and attachments share their record type with the
 * team rooms.
 */
import type { RequestClass } from '../BaseRequest';
import type { MdtAttachment } from '../records/mdtRooms';
import type { MeetMember, MeetRoom } from '../records/meetingRooms';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

export const meetingRoomEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getMeetingList(params: PaginatorQuery) {
      return this.get<Answer<Paginator<MeetRoom>>>('api/doctor/meet-room', params);
    }

    /**
     * The type allows null in a successful answer, so check the room before reading its fields.
     */
    getMeetingDetail(meetRoomId: GivenId, params?: Params) {
      return this.get<Answer<MeetRoom | null>>(
        path`api/doctor/meet-room/${meetRoomId}/show`,
        params,
      );
    }

    getMeetingDetailsGo(meetRoomId: GivenId, params?: Params) {
      // Brings the members along with the room in one reply, typed as `HttpReply`, so it isn't a
      // drop-in replacement for `getMeetingDetail`.
      return this.get<HttpReply<MeetRoom & { members: MeetMember[] }>>(
        path`api/go/meet-rooms/${meetRoomId}`,
        params,
      );
    }

    /**
     * `type` may be left out, unlike in `getMdtRoomDiseaseAttachment`, where it is required.
     */
    getMeetingAttachment(
      meetRoomId: GivenId,
      params: PaginatorQuery & { type?: MdtAttachment['type']; search?: string },
    ) {
      return this.get<Answer<Paginator<MdtAttachment>>>(
        path`api/doctor/meet-room/${meetRoomId}/attachment`,
        params,
      );
    }

    /** `date` is "DD-MM-YYYY". */
    getMeetingMembers(meetRoomId: GivenId, params: { date: string }) {
      return this.get<Answer<MeetMember[]>>(
        path`api/doctor/meet-room/${meetRoomId}/members`,
        params,
      );
    }
  };
