/*
 * Answers the requests that show a doctor's colleagues: one profile by doctor id, and three
 * listings of a workspace's members. The listings share one path: memberships of the workspace in
 * the path are joined to their doctors, filtered by name, shaped for the client and only then cut
 * into pages, so the page counts cover the matches alone. They differ in order, in the name of the
 * search parameter and in the shape of a row. Nothing is stored here.
 */
import type {
  DoctorProfile,
  WorkspaceMember,
  WorkspaceMemberEntry,
} from '../../src/api/records/identity.ts';
import {
  addressOf,
  type Call,
  envelope,
  matches,
  paginator,
  type Requests,
  refusal,
} from '../router.ts';
import { accountOfDoctor, type Doctor, doctorById } from './data.ts';
import { type Membership, membersOf, workspaceById } from './workspaces.ts';

/**
 * The account is looked up apart from the doctor, since a doctor may have none; `user_id` is then
 * undefined.
 */
const profileOf = (doctor: Doctor): DoctorProfile => {
  const { id, name, code, avatar, work, chuc_vu, majors, exps, edus } = doctor;
  const user_id = accountOfDoctor(id)?.id;
  return { id, user_id, name, code, user: { avatar }, work, chuc_vu, majors, exps, edus };
};

/** The doctors of the workspace in the path whose name fits the search, with their membership. */
const found = ({ params, query }: Call, field: 'search' | 'keyword') =>
  membersOf(Number(params.id)).flatMap((membership) => {
    // A membership whose doctor can't be found is dropped by the empty array, so later steps can
    // rely on both halves of the pair.
    const doctor = doctorById(membership.doctorId);
    return doctor && matches(query.get(field), doctor.name) ? [{ membership, doctor }] : [];
  });

const memberOf =
  ({ request }: Call) =>
  ({ membership, doctor }: { membership: Membership; doctor: Doctor }): WorkspaceMember => {
    const { id, name, work } = doctor;
    const account = accountOfDoctor(id);
    // Only doctors flagged with `avatarHasAddress` get a picture address built from the request;
    // the others keep the stored path, or null.
    const avatar =
      doctor.avatar && doctor.avatarHasAddress
        ? addressOf(request, `storage/${doctor.avatar}`)
        : doctor.avatar;
    return {
      id: membership.id,
      doctor_id: id,
      created_at: membership.created_at,
      doctor: {
        ...{ id, name, work },
        user_id: account?.id,
        clinic_id: membership.workspaceId,
        user: { id: account?.id ?? 0, name, email: account?.email ?? '', avatar },
      },
    };
  };

export const colleagueRequests: Requests = {
  'GET api/auth/doctors/:id': ({ params }) => {
    const doctor = doctorById(params.id ?? '');
    if (!doctor) throw refusal(404, { message: 'Unknown doctor' });
    return envelope(profileOf(doctor));
  },
  /** The newest members first, as the request asks. */
  'GET api/doctor/clinics/:id/doctors': (call) =>
    envelope(paginator(found(call, 'search').reverse().map(memberOf(call)), call.query)),
  'GET api/doctor/clinics/:id/v2/doctors': (call) =>
    envelope(paginator(found(call, 'search').map(memberOf(call)), call.query, 15)),
  'GET api/go/core/org/workspace/member/:id': (call) => {
    const workspace_name = workspaceById(call.params.id ?? '')?.name ?? '';
    const rows = found(call, 'keyword').map(({ doctor }): WorkspaceMemberEntry => {
      const { id, name, avatar, chuc_vu, majors } = doctor;
      // Here `id` is the doctor's, whereas in `memberOf` it is the membership's.
      return { id, UserData: { name, avatar }, chuc_vu, majors, workspace_name };
    });
    const { data, current_page, last_page } = paginator(rows, call.query);
    return { data, meta: { current_page, last_page } };
  },
};
