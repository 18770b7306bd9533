import { appointments, isVisitOf } from '../appointments/appointments.ts';
import { mayRead, type PlanRecord, placeIn, plans } from '../carePlans/plans.ts';
import { type Call, refusal } from '../router.ts';
import { doctorsOf, topics } from '../topics/topics.ts';
import { hasMember } from '../workspaces/workspaces.ts';
import { countPatient } from '../writingLimits.ts';
import { type PersonRecord, persons, personsOfAccount } from './persons.ts';

/** Some have written in a topic of a plan without being in its team. */
const followsTopicOf = ({ id }: PlanRecord, doctorId: number) =>
  topics.rows.some((topic) => topic.planId === id && doctorsOf(topic).has(doctorId));

/** Whoever works in two houses would open all patients of one to everybody in the other. */
const isAmongReaders = (plan: PlanRecord, doctorId: number) =>
  plan.madeBy ? !!placeIn(plan, doctorId) : mayRead(plan, doctorId);

/**
 * By a workspace, a care plan, a visit or a topic that he shares with one of a family, he may look up
 * and treat them all, whatever the area. What he has begun himself opens nothing: he would read on
 * after others have taken him out. `asked`: whose right has been looked for already, on the way to his.
 */
const caresFor = (doctorId: number, family: PersonRecord[], asked = new Set<number>()): boolean => {
  if (asked.has(doctorId)) return false;
  asked.add(doctorId);
  const isTheirs = ({ personId }: { personId: number }) => family.some(({ id }) => id === personId);
  return (
    family.some(({ clinicIds }) => clinicIds.some((id) => hasMember(id, doctorId))) ||
    appointments.rows.some(
      (visit) => isTheirs(visit) && !visit.isByDoctor && isVisitOf(visit, doctorId),
    ) ||
    plans.rows.some(
      (plan) =>
        isTheirs(plan) &&
        (isAmongReaders(plan, doctorId) || followsTopicOf(plan, doctorId)) &&
        (!plan.madeBy || caresFor(plan.madeBy, family, asked)),
    )
  );
};

const familyOf = (person: PersonRecord) =>
  person.user_id ? personsOfAccount(person.user_id) : [person];

/**
 * A plan that a doctor has begun by himself is closed to whoever may read its patient no more: he would
 * go on telling him what to take.
 */
export const isOpenTo = ({ madeBy, personId }: PlanRecord, doctorId: number) => {
  const person = madeBy && persons.byId(personId);
  return !person || caresFor(doctorId, familyOf(person));
};

const foreign = () => refusal(403, { message: 'Đây không phải bệnh nhân của bạn.' });

export const ownPatient = (call: Call, id: number | string | null | undefined) => {
  const person = persons.get(id);
  if (!caresFor(call.account.doctorId, familyOf(person))) throw foreign();
  countPatient(call, person.id);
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
