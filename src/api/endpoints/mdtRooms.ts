/*
 * Adds the calls around team rooms to a request class, from finding a room and joining it to
 * logging a meeting and deciding on its cases. Two families of addresses are mixed: those under
 * `api/go` are typed as `HttpReply`, those under `api/doctor` as `Answer`, so code that unwraps
 * one kind can't be assumed to fit the other. The caller carries room, member and case ids between
 * calls, and these three kinds of id aren't interchangeable.
 */
import type { RequestClass } from '../BaseRequest';
import type { WallTime } from '../records/appointments';
import type {
  MdtAttachment,
  MdtCase,
  MdtCaseCounts,
  MdtCheckin,
  MdtCheckinBody,
  MdtMember,
  MdtRole,
  MdtRoom,
} from '../records/mdtRooms';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { Day, GivenId } from '../records/values';
import { path } from './path';

/**
 * The room is required and the filters below it are optional. `status` and `type` are looked up in
 * `MdtCase`, so a change of the record's values reaches this query too.
 */
type CaseQuery = PaginatorQuery & {
  mdt_room_id: GivenId;
  date?: Day;
  status?: MdtCase['status'];
  type?: MdtCase['type'];
  search?: string;
};

/** Rooms of multidisciplinary teams: members, attendance and the cases discussed. */
export const mdtRoomEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /**
     * `clinic_id` may be null but can't be left out, so a caller without a clinic has to say so.
     */
    getDisciplinaryByWs(params: PaginatorQuery & { clinic_id: number | null }) {
      return this.get<Answer<Paginator<MdtRoom>>>('api/doctor/mdt-rooms-by-clinics', params);
    }

    getMdtRoomDetail(mdtRoomId: GivenId, params?: Params) {
      return this.get<HttpReply<MdtRoom>>(path`api/go/mdt_rooms/${mdtRoomId}`, params);
    }

    getMdtStatisticMdtDisease(mdtRoomId: GivenId, params?: Params) {
      return this.get<HttpReply<MdtCaseCounts>>(
        path`api/go/mdt_rooms/statistic_mdt_disease/${mdtRoomId}`,
        params,
      );
    }

    // Members

    /** The members, `date` being "DD-MM-YYYY"; with `status` 0 those who ask to join. */
    getMemberDisciplinary(
      mdtRoomId: GivenId,
      params: (PaginatorQuery & { date: string }) | { status: 0 },
    ) {
      // Both forms of params give a plain array without paging data, so the reply holds no total
      // or last page to rely on.
      return this.get<Answer<MdtMember[]>>(
        path`api/doctor/multidisciplinary-team/${mdtRoomId}/member`,
        params,
      );
    }

    /**
     * First step of joining. The request then shows up in `getMemberDisciplinary` with `status` 0,
     * and is settled with `acceptJoinMember` or `rejectJoinMember`.
     */
    askToJoin(mdtRoomId: GivenId, body: { role: 2 }) {
      return this.post<Answer<MdtMember>>(
        path`api/doctor/multidisciplinary-team/${mdtRoomId}/member-ask-to-join`,
        body,
      );
    }

    /**
     * Takes the member's id and no room: for member 31 the address is
     * `api/doctor/mdt-room-member/31/accept-join-member`. A room's id here would address some
     * other member.
     */
    acceptJoinMember(memberId: number, body?: object) {
      return this.post<Answer<unknown>>(
        path`api/doctor/mdt-room-member/${memberId}/accept-join-member`,
        body,
      );
    }

    rejectJoinMember(memberId: number, body?: object) {
      return this.post<Answer<unknown>>(
        path`api/doctor/mdt-room-member/${memberId}/reject-join-member`,
        body,
      );
    }

    /**
     * Names the person by room and `doctor_id`, unlike `removeMember`, which takes the member's
     * id.
     */
    changeRoleMember(mdtRoomId: GivenId, body: { doctor_id: number; role: MdtRole }) {
      return this.post<Answer<unknown>>(
        path`api/doctor/multidisciplinary-team/${mdtRoomId}/role`,
        body,
      );
    }

    removeMember(memberId: number, body?: object) {
      return this.post<Answer<unknown>>(path`api/doctor/mdt-room-member/${memberId}/remove`, body);
    }

    // Attendance and the meeting's log

    /** Without a room and a doctor the caller's own. */
    getDisciplinaryCheckin(
      params: PaginatorQuery & { mdt_room_id?: GivenId; doctor_id?: number; date?: Day },
    ) {
      return this.get<Answer<Paginator<MdtCheckin>>>('api/doctor/mdt-checkin', params);
    }

    /**
     * Shares its address with `getDisciplinaryCheckin`; the verb alone tells writing from listing.
     */
    updateReasonNotAttend(body: MdtCheckinBody) {
      return this.post<Answer<MdtCheckin>>('api/doctor/mdt-checkin', body);
    }

    /** Opens the log, or tells when the open one began. */
    startConference(roomId: GivenId, body?: object) {
      // Since an open log answers with its own start, a doctor who calls at 9:20 for a log opened
      // at 9:00 gets 9:00. A meeting's timer should therefore run from `start_time`, not from the
      // moment of the call.
      return this.post<Answer<{ start_time: WallTime }>>(
        path`api/doctor/mdt-room-log/${roomId}/start`,
        body,
      );
    }

    /**
     * The log is found by its room, so no id has to be kept from `startConference`.
     */
    endConference(roomId: GivenId, body?: object) {
      return this.post<Answer<unknown>>(path`api/doctor/mdt-room-log/${roomId}/end`, body);
    }

    // Cases

    getMdtRoomDiseases(params: CaseQuery) {
      return this.get<Answer<Paginator<MdtCase>>>('api/doctor/mdt-room-diseases', params);
    }

    getMdtRoomDiseaseDetail(mdtDiseaseId: GivenId, params?: Params) {
      return this.get<Answer<MdtCase>>(
        path`api/doctor/mdt-room-diseases/${mdtDiseaseId}/show`,
        params,
      );
    }

    /** 2 approves the case, 0 takes it back. */
    postApprovaUpdateStatuslMDT(mdtDiseaseId: GivenId, body: { status: 0 | 2 }) {
      return this.post<Answer<unknown>>(
        path`api/doctor/mdt-room-diseases/${mdtDiseaseId}/update-status`,
        body,
      );
    }

    /**
     * The case goes in the params here, and `type` is required, so files of different types take
     * separate calls.
     */
    getMdtRoomDiseaseAttachment(params: {
      mdt_room_disease_id: GivenId;
      type: MdtAttachment['type'];
      search?: string;
      page?: number;
    }) {
      return this.get<Answer<Paginator<MdtAttachment>>>(
        'api/doctor/mdt-room-disease-attachment',
        params,
      );
    }

    /** The address of a page that shows the study. */
    getMdtRoomDiseaseUrlPacs(params: { accession: string }) {
      // The answer is the text itself, not an object with a `url` field.
      return this.get<Answer<string>>('api/doctor/pacs-dicoms/get-url', params);
    }
  };
