import { appointments } from '../appointments/appointments.ts';
import { mayRead, plans } from '../carePlans/plans.ts';
import { type Call, refusal } from '../router.ts';
import { patientOf, topicsOf } from '../topics/topics.ts';
import { workspacesOf } from '../workspaces/workspaces.ts';
import { type PersonRecord, persons, personsOfAccount } from './persons.ts';

/** By a workspace, a care plan, a visit or a topic that both share */
const caresFor = (doctorId: number, { id, clinicIds }: PersonRecord) =>
  workspacesOf(doctorId).some((workspace) => clinicIds.includes(workspace.id)) ||
  appointments.rows.some((visit) => visit.personId === id && visit.doctorId === doctorId) ||
  plans.rows.some((plan) => plan.personId === id && mayRead(plan, doctorId)) ||
  topicsOf(doctorId).some((topic) => patientOf(topic).id === id);

/** His patients and their families: whom he may look up and treat, whatever the area. */
const isPatientOf = (doctorId: number, person: PersonRecord) =>
  caresFor(doctorId, person) ||
  (!!person.user_id && personsOfAccount(person.user_id).some((one) => caresFor(doctorId, one)));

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
