import type { Person } from '../../src/api/records/patients.ts';
import type { StoredPath } from '../../src/api/records/values.ts';
import { now } from '../clock.ts';
import { Table } from '../Table.ts';
import { workspacesOf } from '../workspaces/workspaces.ts';
import { people } from './samples.ts';

/** A patient profile as it is kept; age and account are worked out when it is shown. */
export type PersonRecord = Omit<Person, 'user' | 'age'> & {
  /** The workspaces that list him. */
  clinicIds: number[];
  createdAt: Date;
};

export const persons = new Table<PersonRecord>(20_001, 'Không tìm thấy bệnh nhân này.');
for (const person of Object.values<PersonRecord>(people)) persons.add(person);

/** Who has the patients' app: he can be called and written to. */
type PatientAccount = { id: number; name: string; avatar: StoredPath | null };

export const patientAccounts = persons.rows.flatMap(
  ({ user_id, name, avatar = null, parent_type }): PatientAccount[] =>
    user_id && !parent_type ? [{ id: user_id, name, avatar }] : [],
);

/** The profiles of one account, the holder's own first. */
export const personsOfAccount = (accountId: number) =>
  persons.rows
    .filter(({ user_id }) => user_id === accountId)
    .sort((a, b) => Number(Boolean(a.parent_type)) - Number(Boolean(b.parent_type)));

const newestFirst = (a: PersonRecord, b: PersonRecord) => +b.createdAt - +a.createdAt;

export const patientsOfClinic = (clinicId: number) =>
  persons.rows.filter(({ clinicIds }) => clinicIds.includes(clinicId)).sort(newestFirst);

/** The patients of all his workspaces */
export const patientsOfDoctor = (doctorId: number) => {
  const own = workspacesOf(doctorId).map(({ id }) => id);
  return persons.rows
    .filter(({ clinicIds }) => clinicIds.some((id) => own.includes(id)))
    .sort(newestFirst);
};

const ageOf = (birthday: string) => {
  const birth = new Date(birthday);
  const today = now();
  const isBefore =
    today.getMonth() * 100 + today.getDate() < birth.getMonth() * 100 + birth.getDate();
  return today.getFullYear() - birth.getFullYear() - Number(isBefore);
};

/** Without the number of his identity card: the app shows it in his medical record only. */
export const viewOfPerson = ({
  clinicIds: _,
  createdAt: __,
  identify_card: ___,
  ...person
}: PersonRecord): Person => {
  const account = patientAccounts.find(({ id }) => id === person.user_id);
  return {
    ...person,
    user: account ? { ...account } : null,
    ...(person.birthday && { age: ageOf(person.birthday) }),
  };
};
