/*
 * Collects requests from many families in the same mixin form as those families, so a method can
 * be moved without changing its body. Most replies are typed `unknown`, which forces whoever takes
 * one up to describe the reply before reading it. Ids typed `number` are often put into plain
 * template strings, while those typed `GivenId` go through `path`; keep that when an id's type is
 * widened. The methods share no state and don't call one another.
 */
import type { RequestClass } from '../BaseRequest';
import type { MdtRoom } from '../records/mdtRooms';
import type { PersonTestValue } from '../records/monitoring';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/**
 * For the contract alone: the back end answers these requests, but nothing in the app sends them, and
 * `backEnd()` doesn't know them. Whoever needs one takes it to its family.
 */
export const contractOnlyEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    // Account

    getNewestVersion() {
      return this.get<Answer<unknown>>('api/version');
    }

    getQuestions(params?: Params) {
      return this.get<Answer<unknown>>('api/auth/questions', params);
    }

    getUserDetail(userId: number, body?: object) {
      // Reads a user through a POST. `undefined` holds the place of the headers so that `false`
      // comes fourth.
      return this.post<Answer<unknown>>(`api/auth/user/${userId}`, body, undefined, false);
    }

    getConnectyCubeUser(params?: Params) {
      return this.get<Answer<unknown>>('api/auth/connecty-user', params);
    }

    getPatientCCId(personId: number, params?: Params) {
      // Goes by the patient's person id, while `getConnectyCubeUser` puts no id in its address.
      return this.get<Answer<unknown>>(`api/auth/persons/${personId}/connecty-user`, params);
    }

    // Appointments and visits

    getAppointments(params?: Params) {
      return this.get<Answer<unknown>>('api/v3/doctor/appointments', params);
    }

    getDetailAppointment(appointmentId: number, params?: Params) {
      // `get` has no place for a body, so the flag is its third argument here, where `post` has it
      // fourth. Moving a call from one verb to the other means moving the flag.
      return this.get<Answer<unknown>>(`api/doctor/appointments/${appointmentId}`, params, false);
    }

    updateRoomInfo(roomCallId: number, body?: object) {
      // Shares its address with `checkUserCallPermission`: the POST changes the room call and the
      // GET asks about it. Swapping the verbs would turn a question into a change.
      return this.post<Answer<unknown>>(
        `api/doctor/room-calls/${roomCallId}`,
        body,
        undefined,
        false,
      );
    }

    ratingCall(roomCallId: number, body?: object) {
      // Goes to `/rating` below the room call, so it doesn't touch the address that
      // `updateRoomInfo` posts to.
      return this.post<Answer<unknown>>(`api/doctor/room-calls/${roomCallId}/rating`, body);
    }

    checkUserCallPermission(roomCallId: number, params?: Params) {
      return this.get<Answer<unknown>>(`api/doctor/room-calls/${roomCallId}`, params, false);
    }

    getWorkTime(id: number, params?: Params) {
      return this.get<Answer<unknown>>(`api/auth/work-time/${id}/show`, params);
    }

    // Care plans

    getHealthHistories(personDiseaseId: GivenId, params?: PaginatorQuery) {
      // The same address as `getCareplanHistory` among the care plans, which already has the reply
      // typed as pages of history entries.
      return this.get<Answer<unknown>>(
        path`api/doctor/person-diseases/${personDiseaseId}/histories`,
        params,
      );
    }

    getCarePlansOfPatient(personId: GivenId, params?: Params) {
      // Goes by the person's id and not by a plan's, unlike its neighbours here. A plan's id would
      // fit the type `GivenId` just as well, so the compiler won't notice a mix-up.
      return this.get<Answer<unknown>>(
        path`api/go/core/personDisease/listByPersonId/${personId}`,
        params,
      );
    }

    getExplorerResult(personDiseaseId: GivenId, params?: Params) {
      return this.get<Answer<unknown>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-exploration`,
        params,
      );
    }

    createNewCareTeam(body?: object) {
      // The address names no care team, so all details must be in `body`, which the type leaves
      // open. The update below puts the team's id into the address instead.
      return this.post<Answer<unknown>>('api/doctor/v3/care-teams/create', body, undefined, false);
    }

    updateCareTeam(careTeamId: number, body?: object) {
      return this.post<Answer<unknown>>(
        path`api/doctor/v3/care-teams/${careTeamId}/update`,
        body,
        undefined,
        false,
      );
    }

    // Chat

    getDirectMsgs(params?: Params) {
      return this.get<Answer<unknown>>('api/auth/my-direct-conversations', params);
    }

    postChatRegisterEncryption(_options: object) {
      return this.post<Answer<unknown>>('api/go/getStream/registerEncryption');
    }

    // Circles

    joinCircleGo(circleId: GivenId, body?: object) {
      // Asks under `circle/patient/request`, while `joinCircle` among the circles posts to the
      // circle's own `/join`. The two differ in reply type as well, so one can't simply replace
      // the other.
      return this.post<HttpReply<unknown>>(path`api/go/circle/patient/request/${circleId}`, body);
    }

    uploadDocumentCircle(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/circle-attachment', body);
    }

    uploadPacsDocument(body?: object) {
      // Posts to the collection, whereas `uploadPACSDocumentCircle` posts to one entry below it by
      // `pacsId`.
      return this.post<Answer<unknown>>('api/doctor/pacs-dicoms', body);
    }

    uploadPACSDocumentCircle(pacsId: number, body?: object) {
      return this.post<Answer<unknown>>(path`api/doctor/pacs-dicoms/${pacsId}`, body);
    }

    // Devices

    getSendBirdGenerationToken() {
      // `expires_at` may be a string or a number, so convert it to one form before comparing it
      // with the clock.
      return this.get<HttpReply<{ token: string; expires_at: string | number }>>(
        'api/go/sendbird/access_token',
      );
    }

    // Case meetings

    getDisciplinary(params: PaginatorQuery) {
      // This and the detail request below have typed replies: a page of `MdtRoom` here, a single
      // one there. The paging params are required here, while the detail's `params` may be left
      // out.
      return this.get<Answer<Paginator<MdtRoom>>>('api/doctor/multidisciplinary-team/get', params);
    }

    getDisciplinaryDetail(mdtRoomId: GivenId, params?: Params) {
      return this.get<Answer<MdtRoom>>(
        path`api/doctor/multidisciplinary-team/${mdtRoomId}/show`,
        params,
      );
    }

    getTotalDisciplinary(params?: Params) {
      return this.get<Answer<unknown>>('api/doctor/multidisciplinary-team/count-by-date', params);
    }

    // Meeting rooms

    getMeetingName(meetRoomId: GivenId, params?: Params) {
      // Ends in `/show-name` below the room's id, so it asks for less than the room itself. The
      // reply is still `unknown` and has to be narrowed before a name is read from it.
      return this.get<Answer<unknown>>(path`api/auth/meet-room/${meetRoomId}/show-name`, params);
    }

    // Monitoring

    getSymptomValue(personId: GivenId, params?: Params) {
      return this.get<Answer<unknown>>(
        path`api/doctor/persons/${personId}/person-symptoms`,
        params,
      );
    }

    updatePersonStats(personId: GivenId, body?: object) {
      // Sends the values as the body of a POST to the person's `/stats`. As `body` is any object,
      // the compiler won't catch a misspelt key.
      return this.post<Answer<unknown>>(
        path`api/doctor/persons/${personId}/stats`,
        body,
        undefined,
        false,
      );
    }

    getPersonTestResult(params: PaginatorQuery & { person_diseases_id: GivenId }) {
      // The plan's id is a query param here, under `person_diseases_id`, while `getPersonTest` has
      // it in the address and types its reply.
      return this.get<Answer<unknown>>('api/doctor/person-test-result', params);
    }

    getPersonTest(personDiseaseId: GivenId, params?: Params) {
      return this.get<Answer<Paginator<PersonTestValue>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-test`,
        params,
      );
    }

    // Notices

    getUnread(params?: Params) {
      // `false` stands third, directly after `params`, as in the other `get` calls here that pass
      // it. `params` must keep its place even when it's undefined.
      return this.get<Answer<unknown>>('api/doctor/notification/unread', params, false);
    }

    getUnreadRequest(params?: Params) {
      return this.get<Answer<unknown>>('api/doctor/requests-unread', params, false);
    }

    // Patients

    getDoctorPersons(params?: Params) {
      return this.get<Answer<unknown>>('api/doctor/doctor-persons', params);
    }

    getClinicPersons(params?: Params) {
      return this.get<Answer<unknown>>('api/doctor/clinic-persons', params);
    }

    getParentInfor(params?: Params) {
      // The address ends in a slash with no id after it. Adding an id through this method isn't
      // possible; `getHealthHistory` and `getPatientCase` build theirs from `personId`.
      return this.get<Answer<unknown>>('api/auth/persons/', params);
    }

    getHealthHistory(personId: number, params?: Params) {
      return this.get<Answer<unknown>>(`api/auth/persons/${personId}/histories`, params, false);
    }

    getPatientCase(personId: number, params?: Params) {
      return this.get<Answer<unknown>>(`api/doctor/persons/${personId}/cases`, params);
    }

    getCaseDetail(caseId: number, params?: Params) {
      // Goes by the case's own id, without the person's, so a case from `getPatientCase` can be
      // opened by its id alone.
      return this.get<Answer<unknown>>(`api/doctor/cases/${caseId}`, params);
    }

    getSurveyGroups(params?: Params) {
      return this.get<Answer<unknown>>('api/auth/question-groups', params);
    }

    getSurveyGroupsQuestion(groupId: number, params?: Params) {
      // One group is opened by its id below the address that `getSurveyGroups` lists.
      return this.get<Answer<unknown>>(`api/auth/question-groups/${groupId}`, params);
    }

    getAnswers(userId: number, params?: Params) {
      // Takes a user's id, where the requests for histories and cases above take a person's. Both
      // are plain numbers, so the compiler can't tell them apart.
      return this.get<Answer<unknown>>(`api/auth/users/${userId}/answers`, params);
    }

    addDoctorNote(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/doctor-notes', body);
    }

    getDoctorNote(params?: Params) {
      // Notes are read under `api/auth` but added under `api/doctor`, so the two addresses don't
      // change together.
      return this.get<Answer<unknown>>('api/auth/doctor-notes', params);
    }

    // Topics

    softDeleteMedia(body?: object) {
      // The address names no media, so the choice of what to delete lies wholly in `body`.
      return this.post<Answer<unknown>>('api/doctor/medias/soft-delete/multi', body);
    }

    getPreviewTopic(params?: Params) {
      return this.get<HttpReply<unknown>>('api/go/core/topic/preview', params);
    }

    postTopicCommentMarkread(body?: object) {
      return this.post<HttpReply<unknown>>('api/go/core/topicComment/markread', body);
    }

    // Workspaces

    getWorkspaceMember(params?: Params) {
      return this.get<Answer<unknown>>('api/go/core/org/workspace/members', params);
    }

    getMDTmMeetingList(workspaceId: number, params?: Params) {
      // The workspace is part of the address here, while `getWorkspaceMember` has to be told of it
      // through `params`.
      return this.get<Answer<unknown>>(`api/go/core/meet/all/${workspaceId}`, params);
    }

    getDoctorDetail(doctorId: number) {
      return this.get<Answer<unknown>>(path`api/auth/doctors/${doctorId}`);
    }

    searchDoctor(params?: Params) {
      return this.get<Answer<unknown>>('api/auth/doctors', params);
    }

    getFriends(params?: Params) {
      return this.get<Answer<unknown>>('api/doctor/doctor-friends', params);
    }

    sendInvitationCircle(body?: object) {
      // Posts to the address from which `getFriends` reads, so it adds to the doctor's friends
      // and, despite its name, addresses no circle.
      return this.post<Answer<unknown>>('api/doctor/doctor-friends', body);
    }
  };
