/*
 * Builds a class on top of any request class passed in, adding the requests for workspaces and
 * their people. A method here only fills in a path, passes the parameters or body on to the
 * inherited `get` or `post`, and returns what that gives. The type arguments describe the expected
 * answer to the compiler; nothing here checks it at run time. No state is kept and no method calls
 * another, so callers may use them in whatever order they need.
 */
import type { RequestClass } from '../BaseRequest';
import type { ConsultingRoom } from '../records/appointments';
import type { EcomSupplier } from '../records/market';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import type {
  DoctorProfile,
  DoctorWorkingTime,
  DoctorWorkingTimeBody,
  HomeStatistic,
  Organisation,
  OrganisationMember,
  PartnerUser,
  UpcomingMeeting,
  Workspace,
  WorkspaceMember,
  WorkspaceMemberEntry,
  WorkspaceServices,
} from '../records/workspaces';
import { path } from './path';

/**
 * The lists of a clinic's doctors filter by `search` instead, so a filter can't be moved between
 * the two kinds unchanged.
 */
type PageFilter = PaginatorQuery & { keyword?: string };
/** Without rows there may be no list at all. */
type BarePage<Row> = { data: Row[] | null; current_page: number; last_page: number };

/** Workspaces, which the back end calls clinics, organisations, colleagues and working time. */
export const workspaceEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getClinics(params?: PageFilter) {
      return this.get<Answer<Paginator<Workspace>>>('api/doctor/v2/clinics', params);
    }

    getClinicInfor(clinicId: number, params?: Params) {
      return this.get<Answer<Workspace>>(`api/doctor/clinics/${clinicId}`, params);
    }

    getClinicDoctor(clinicId: number, params?: PaginatorQuery & { search?: string }) {
      return this.get<Answer<Paginator<WorkspaceMember>>>(
        `api/doctor/clinics/${clinicId}/doctors`,
        params,
      );
    }

    /**
     * Takes the same parameters and declares the same rows as `getClinicDoctor`. Its version
     * stands behind the clinic's id, not in front of `clinics` as in `getClinics`.
     */
    getDoctorsV2(clinicId: number, params?: PaginatorQuery & { search?: string }) {
      return this.get<Answer<Paginator<WorkspaceMember>>>(
        `api/doctor/clinics/${clinicId}/v2/doctors`,
        params,
      );
    }

    /** Asks to join the workspace that has this code. */
    sendInvitationWs(body: { type: 'clinic'; code: string }) {
      return this.post<Answer<unknown>>('api/auth/invites', body);
    }

    wsServices(params?: Params) {
      return this.get<Answer<WorkspaceServices>>('api/go/core/org/ws-services', params);
    }

    getWSServices(workspaceId: number) {
      return this.get<Answer<WorkspaceServices>>(`api/go/core/org/ws-services/${workspaceId}`);
    }

    getEcomSupplier(orgId: number) {
      return this.get<HttpReply<EcomSupplier>>(`api/go/ecom/supplier/${orgId}`);
    }

    /** The role of the first entry decides whether the doctor sees the vouchers. */
    checkVoucherRole() {
      return this.get<Answer<PartnerUser[]>>('api/go/partner_user');
    }

    // Organisations and members

    getOrg(params: PageFilter & { status: 'accepted' }) {
      // `pageOf` accepts this form: `{ data: null, current_page: 1, last_page: 1 }` becomes no
      // rows on page 1 of 1. Code that reads `data` directly has to allow for null.
      return this.get<HttpReply<BarePage<Organisation>>>('api/go/core/org/related', params);
    }

    getOrgMember(params: PageFilter & { orgId: number; status: 1 }) {
      return this.get<HttpReply<BarePage<OrganisationMember>>>('api/go/core/org/members', params);
    }

    getWorkspaceMemberByWID(workspaceId: number, params?: PageFilter) {
      return this.get<
        HttpReply<{
          data: WorkspaceMemberEntry[] | null;
          /**
           * Paging is in `meta` here, not beside the rows as in `getOrgMember`. `pageOf` reads
           * both forms.
           */
          meta: { current_page: number; last_page: number };
        }>
      >(`api/go/core/org/workspace/member/${workspaceId}`, params);
    }

    // The home's figures

    /** `dateTime` is "YYYY/MM/DD HH:mm" by the hospital's clocks: appointments count from then on. */
    getWorkspaceStatistic(doctorId: number, params: { dateTime: string; time_type: 3 }) {
      return this.get<Answer<HomeStatistic>>(`api/go/core/doctor/statistic/${doctorId}`, params);
    }

    getWorkspaceIncoomingMeetAndMDTM(
      doctorId: number,
      params: PageFilter & { repeat_type?: number },
    ) {
      return this.get<
        Answer<UpcomingMeeting[]> & { meta?: { current_page: number; last_page: number } }
      >(`api/go/core/meet/upcomingmeet/${doctorId}`, params);
    }

    // Working time

    getListCRRooms(doctorId: number, params?: Params) {
      return this.get<HttpReply<{ data: ConsultingRoom[]; error?: unknown }>>(
        `api/go/core/cr/listAllCrByDoctor/${doctorId}`,
        params,
      );
    }

    getListDoctorWorkingTime(doctorId: number, params?: Params) {
      return this.get<HttpReply<{ data: DoctorWorkingTime[] }>>(
        `api/go/core/drWt/${doctorId}`,
        params,
      );
    }

    /**
     * Writes to the path that `getListDoctorWorkingTime` reads from, but without a doctor's id in
     * it. As `error` and `code` may come in an ordinary reply, a caller has to look at them even
     * when the request succeeded.
     */
    postListDoctorWorkingTime(body: DoctorWorkingTimeBody) {
      return this.post<HttpReply<{ data?: unknown; error?: unknown; code?: number }>>(
        'api/go/core/drWt',
        body,
      );
    }

    // Other doctors

    getDoctorInfo(doctorId: GivenId) {
      // A `GivenId` goes through the `path` tag, unlike the plain numbers above: a tag receives
      // the value apart from the fixed text, before the two are joined.
      return this.get<Answer<DoctorProfile>>(path`api/auth/doctors/${doctorId}`);
    }
  };
