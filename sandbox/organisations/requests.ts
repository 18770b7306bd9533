/*
 * Answers which organisations a doctor belongs to and who their members are, and takes him off the
 * list when he leaves. Membership is the doctorIds of the shared organisation records: the leaving
 * hook changes them in place, so the next request already sees it. Both requests filter first and
 * page afterwards.
 */
import type { Organisation, OrganisationMember } from '../../src/api/records/workspaces.ts';
import { doctorById } from '../doctors/accounts.ts';
import { matches, paginator, type Requests, refusal } from '../router.ts';
import { onLeaving, workspaceById, workspacesOf } from '../workspaces/workspaces.ts';
import { organisations } from './samples.ts';

/** Else he would read on who works there, and use up its vouchers. */
onLeaving((workspaceId, doctorId) => {
  const orgId = workspaceById(workspaceId)?.org_id;
  const [doctor, house] = [doctorById(doctorId), organisations.find(({ id }) => id === orgId)];
  // He stays a member while another workspace of his belongs to the same organisation.
  // workspacesOf must no longer list the one he has left, or this would return every time. A
  // workspace without an organisation finds no house and ends here too.
  if (!doctor || !house || workspacesOf(doctorId).some(({ org_id }) => org_id === orgId)) return;
  house.doctorIds = house.doctorIds.filter((id) => id !== doctorId);
  // The doctor's own record repeats the membership, so both have to change together. Its org_id is
  // converted before the comparison, as orgId is a number.
  doctor.org_member = doctor.org_member?.filter(({ org_id }) => Number(org_id) !== orgId);
});

/**
 * Yields a list of one or none, so that flatMap drops ids without a doctor.
 */
const memberOf =
  ({ name }: Organisation) =>
  (doctorId: number): OrganisationMember[] => {
    const doctor = doctorById(doctorId);
    if (!doctor) return [];
    const { chuc_vu, majors, avatar } = doctor;
    return [
      { doctor_id: doctorId, name: doctor.name, avatar, chuc_vu, majors, organization_name: name },
    ];
  };

export const organisationRequests: Requests = {
  'GET api/go/core/org/related': ({ account, query }) =>
    paginator(
      organisations
        .filter(({ doctorIds }) => doctorIds.includes(account.doctorId))
        .filter(({ name }) => matches(query.get('keyword'), name))
        .map(({ doctorIds: _, ...organisation }) => organisation),
      query,
    ),
  'GET api/go/core/org/members': ({ account, query }) => {
    // Without an orgId this looks for 0, which no sample organisation has. An unknown organisation
    // and one he is not in are refused alike.
    const organisation = organisations.find(({ id }) => id === Number(query.get('orgId')));
    if (!organisation?.doctorIds.includes(account.doctorId))
      throw refusal(403, { message: 'Not your organisation' });
    const members = organisation.doctorIds.flatMap(memberOf(organisation));
    return paginator(
      members.filter(({ name }) => matches(query.get('keyword'), name)),
      query,
    );
  },
};
