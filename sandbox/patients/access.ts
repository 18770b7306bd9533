import { appointments, isVisitOf } from '../appointments/appointments.ts';
import { mayRead, plans } from '../carePlans/plans.ts';
import { type Call, refusal } from '../router.ts';
import { hasMember } from '../workspaces/workspaces.ts';
import { type PersonRecord, persons, personsOfAccount } from './persons.ts';

/** By a workspace, a care plan or a visit that he shares with one of a family, he may look up and treat them all. */
const caresFor = (doctorId: number, family: PersonRecord[]) => {
  const isTheirs = ({ personId }: { personId: number }) => family.some(({ id }) => id === personId);
  return (
    family.some(({ clinicIds }) => clinicIds.some((id) => hasMember(id, doctorId))) ||
    appointments.rows.some((visit) => isTheirs(visit) && isVisitOf(visit, doctorId)) ||
    plans.rows.some((plan) => isTheirs(plan) && mayRead(plan, doctorId))
  );
};

const familyOf = (person: PersonRecord) =>
  person.user_id ? personsOfAccount(person.user_id) : [person];

const foreign = () => refusal(403, { message: 'Đây không phải bệnh nhân của bạn.' });

export const ownPatient = (call: Call, id: number | string | null | undefined) => {
  const person = persons.get(id);
  if (!caresFor(call.account.doctorId, familyOf(person))) throw foreign();
  return person;
};

/** Whether a patient's account speaks for a patient of the doctor */
export const isFamilyOf = (doctorId: number, accountId: number) =>
  caresFor(doctorId, personsOfAccount(accountId));

/** The profiles of one account, the holder's own first */
export const ownFamily = ({ account }: Call, accountId: unknown) => {
  if (!isFamilyOf(account.doctorId, Number(accountId))) throw foreign();
  return personsOfAccount(Number(accountId));
};
