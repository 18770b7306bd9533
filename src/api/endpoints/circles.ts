/*
 * Adds the requests for circles to a given request class, covering the circle itself, its
 * membership and its folders and files. Addresses under `api/go` and `api/doctor` are mixed, and
 * the reply shapes differ with them, so paging has to be read per method. Membership starts from
 * an invitation or a request, and later steps go by either the circle's id or the member's id.
 * Nothing is stored between calls; a caller that changes a circle must fetch it again to see the
 * result elsewhere.
 */
import { settings } from '../../utils/settings';
import type { RequestClass } from '../BaseRequest';
import type {
  Circle,
  CircleAttachment,
  CircleAttachmentBody,
  CircleBody,
  CircleByCode,
  CircleDocumentEntry,
  CircleFolder,
  CircleJoinResult,
  CircleMember,
  CirclePatient,
  CircleStatistic,
  CircleUser,
} from '../records/circles';
import type { PagedReply, PageQuery, PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/** Communities of doctors, their members and documents. Two services keep the same circles. */
export const circleEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /** Joined circles, invitations ("pending") or the doctor's own requests ("waiting"). */
    getMyCircles(
      params: Omit<PageQuery, 'sort_by'> &
        PaginatorQuery & { status?: 'accepted' | 'pending' | 'waiting'; keyword?: string },
    ) {
      // The type drops `sort_by` from `PageQuery` before joining it with `PaginatorQuery`. An
      // intersection would otherwise hold that key to both types at once.
      return this.get<PagedReply<Circle>>('api/go/circle/doctor/list', params);
    }

    getCircleDetail(circleId: GivenId) {
      // The answer may be null, so a caller needs a branch for a circle that isn't there.
      return this.get<Answer<Circle | null>>(path`api/go/circle/doctor/${circleId}`);
    }

    /**
     * `type` is asked for on creation and isn't among the keys added for `updateCircle`, which in
     * turn requires `is_private` as the literal 0.
     */
    createCircle(body: CircleBody & Pick<Circle, 'type'>) {
      return this.post<Answer<Circle>>('api/go/circle/doctor/create', body);
    }

    updateCircle(circleId: GivenId, body: CircleBody & { is_private: 0 }) {
      return this.post<Answer<Circle>>(path`api/doctor/circles/${circleId}/update`, body);
    }

    deleteCircle(circleId: GivenId, body?: object) {
      // Deletion is a POST to an address ending in `/delete`, not the DELETE verb that
      // `rejectMemberToCircle` uses.
      return this.post<Answer<unknown>>(path`api/doctor/circles/${circleId}/delete`, body);
    }

    getCircleStatistic(circleId: GivenId, params?: Params) {
      return this.get<HttpReply<CircleStatistic>>(
        path`api/go/circle/doctor/statistic/${circleId}`,
        params,
      );
    }

    // Members

    /** `role` may name several: "1,2" */
    getCircleMembersList(
      params: PageQuery & {
        circle_id: GivenId;
        /**
         * Taken from the record by its key, so a change to the states in `CircleMember` carries
         * over to this filter.
         */
        status?: CircleMember['status'];
        /**
         * The added `string` lets a joined list such as "1,2" through, and with it the compiler
         * accepts any other text.
         */
        role?: CircleMember['role'] | string;
        keyword?: string;
      },
    ) {
      return this.get<PagedReply<CircleMember>>('api/go/circle/doctor/listmember', params);
    }

    getCircleMembers(
      circleId: GivenId,
      params: PaginatorQuery & { status: 2 | 'accepted'; keyword?: string },
    ) {
      // Covers much the same ground as `getCircleMembersList`, but the circle's id is in the
      // address and the reply is a `Paginator` in an `Answer`. Code that pages through one can't
      // take the other's reply as it is.
      return this.get<Answer<Paginator<CircleMember>>>(
        path`api/doctor/circles/${circleId}/members`,
        params,
      );
    }

    /** The user's membership, whatever its state. */
    getMemberCircle(circleId: GivenId, userId: number, body?: object) {
      // A lookup sent as a POST. The answer may be null, which has to be told apart from a
      // membership in some other state.
      return this.post<Answer<CircleMember | null>>(
        path`api/doctor/circles/${circleId}/member/${userId}`,
        body,
      );
    }

    /** Accepts the doctor's invitation; the answer has no `id` when there was none. */
    acceptMemberToCircle(circleId: GivenId, body?: object) {
      // Goes by the circle's id, since the doctor answers for himself. `Partial` makes the
      // compiler demand a check of `id` before the membership is used.
      return this.post<HttpReply<Partial<CircleMember>>>(
        path`api/go/circle/doctor/acceptJoin/${circleId}`,
        body,
      );
    }

    /** Lets in a doctor who asked. */
    acceptMemberToCirclePublic(memberId: number, body?: object) {
      // Takes the id of the membership where `acceptMemberToCircle` takes the circle's. Mixing the
      // two would address another record.
      return this.post<HttpReply<CircleMember>>(
        path`api/go/circle/doctor/accept/${memberId}`,
        body,
      );
    }

    /** Ends a membership, an invitation or a request, from either side. */
    rejectMemberToCircle(memberId: number, body?: object) {
      return this.delete<HttpReply<unknown>>(path`api/go/circle/doctor/reject/${memberId}`, body);
    }

    /** `user_ids` are accounts. */
    postInvitePatientIntoCircle(body: { circle_id: GivenId; user_ids: number[] }) {
      return this.post<HttpReply<unknown>>('api/go/circle/doctor/invitepatient', body);
    }

    getAddPatientForCircle(params: PageQuery & { circle_id: GivenId; keyword?: string }) {
      return this.get<PagedReply<CirclePatient>>(
        'api/go/core/doctor/listPersonNotInCircle',
        params,
      );
    }

    /** Finds a circle by the code to join it with. */
    attendCircle(code: string) {
      // Spaces around a typed or pasted code are cut off, so " AB12 " is sent as "AB12"; spaces
      // inside stay. The reply is a page of circles, so handle an empty list as well as a match.
      return this.get<Answer<Paginator<CircleByCode>>>('api/doctor/circles', {
        code: code.trim(),
      });
    }

    joinCircle(circleId: GivenId, body?: object) {
      return this.post<Answer<CircleJoinResult>>(path`api/doctor/circles/${circleId}/join`, body);
    }

    showUserByEmail(email: string) {
      // The email travels in the body, not in the address. Null in the answer leaves the caller
      // without a user to show.
      return this.post<Answer<CircleUser | null>>('api/doctor/show-user-by-email', { email });
    }

    sendInviteCircle(circleId: GivenId, body: { members: { email: string }[] }) {
      // Posts to the address that `getCircleMembers` reads. Several people can be invited at once,
      // each as an object with an `email`.
      return this.post<Answer<CircleMember[]>>(path`api/doctor/circles/${circleId}/members`, body);
    }

    // Documents

    /** One folder; `folderId` 0 is the top. */
    getDocumentCircle(
      circleId: GivenId,
      params: PaginatorQuery & { folderId: number; keyword?: string },
    ) {
      // The page numbers are under `meta`, beside `data`, unlike the `Paginator` replies above.
      // The folder's key is `folderId` here, while a new folder names its parent as `parent_id`.
      return this.get<
        HttpReply<{
          data: CircleDocumentEntry[];
          meta: { current_page: number; last_page: number };
        }>
      >(path`api/go/core/circle/${circleId}/attachment`, params);
    }

    uploadLinkDocumentCircle(body: CircleAttachmentBody) {
      return this.post<Answer<CircleAttachment>>(
        'api/doctor/circle-attachment/create/single',
        body,
      );
    }

    uploadFolderDocumentCircle(circleId: GivenId, body: { name: string; parent_id?: number }) {
      return this.post<Answer<CircleFolder>>(
        path`api/doctor/circle-attachment/${circleId}/folder/create`,
        body,
      );
    }

    updateDocumentFolderCircle(circleId: GivenId, folderId: number, body: { name: string }) {
      // A folder is named by the circle's id and its own together, whereas `deleteDocumentCircle`
      // needs the attachment's id alone.
      return this.post<Answer<CircleFolder>>(
        path`api/doctor/circle-attachment/${circleId}/folder/${folderId}/update`,
        body,
      );
    }

    deleteDocumentCircle(attachmentId: number, body?: object) {
      return this.post<Answer<CircleAttachment>>(
        path`api/doctor/circle-attachment/${attachmentId}/delete`,
        body,
      );
    }

    /** A link for a short while to the stored file with the key `fileName`. */
    getLinkDownloadAwsRc(
      body: { fileName: string },
      headers: Record<string, string> = { 'x-api-key': settings.downloadKey },
    ) {
      // The default headers are built on each call that passes none, so `settings.downloadKey` is
      // read at that moment. Headers given by the caller replace them whole, and `x-api-key` must
      // then be among them if it's still wanted.
      return this.post<HttpReply<{ data: string }>>(
        'api/core/v1/uploads/s3-get-rc-presigned',
        body,
        headers,
      );
    }
  };
