import { appointments } from '../appointments/appointments.ts';
import { mayRead, type PlanRecord, plans } from '../carePlans/plans.ts';
import { type Call, refusal } from '../router.ts';
import { patientOf, topicsOf } from '../topics/topics.ts';
import { workspacesOf } from '../workspaces/workspaces.ts';
import { type PersonRecord, persons, personsOfAccount } from './persons.ts';

/**
 * By a workspace, a care plan, a visit or a topic that both share. What he has begun himself opens
 * nothing: he would read on after others have taken him out. `askedFor`: whose right depends on this
 * answer.
 */
const caresFor = (doctorId: number, person: PersonRecord, askedFor: number[]): boolean => {
  const { id, clinicIds } = person;
  const doctors = [...askedFor, doctorId];
  const opens = ({ madeBy }: Pick<PlanRecord, 'madeBy'> = {}) =>
    !madeBy || (!doctors.includes(madeBy) && isPatientOf(madeBy, person, doctors));
  return (
    workspacesOf(doctorId).some((workspace) => clinicIds.includes(workspace.id)) ||
    appointments.rows.some(
      (visit) => visit.personId === id && visit.doctorId === doctorId && !visit.isByDoctor,
    ) ||
    plans.rows.some((plan) => plan.personId === id && mayRead(plan, doctorId) && opens(plan)) ||
    topicsOf(doctorId).some(
      (topic) => patientOf(topic).id === id && opens(plans.byId(topic.planId)),
    )
  );
};

/** His patients and their families: whom he may look up and treat, whatever the area. */
const isPatientOf = (doctorId: number, person: PersonRecord, askedFor: number[] = []): boolean =>
  caresFor(doctorId, person, askedFor) ||
  (!!person.user_id &&
    personsOfAccount(person.user_id).some((one) => caresFor(doctorId, one, askedFor)));

const foreign = () => refusal(403, { message: 'Đây không phải bệnh nhân của bạn.' });

export const ownPatient = ({ account }: Call, id: number | string | null | undefined) => {
  const person = persons.byId(id);
  if (!person) throw refusal(404, { message: 'Không tìm thấy bệnh nhân này.' });
  if (!isPatientOf(account.doctorId, person)) throw foreign();
  return person;
};

/** Whether a patient's account speaks for a patient of the doctor */
export const isFamilyOf = (doctorId: number, accountId: number) =>
  personsOfAccount(accountId).some((person) => isPatientOf(doctorId, person));

/** The profiles of one account, the holder's own first */
export const ownFamily = ({ account }: Call, accountId: unknown) => {
  if (!isFamilyOf(account.doctorId, Number(accountId))) throw foreign();
  return personsOfAccount(Number(accountId));
};
