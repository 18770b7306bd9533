import type { Person } from '../../src/api/records/appointments.ts';
import { at, day } from '../clock.ts';
import { patientAccounts } from '../identity/patientAccounts.ts';
import { MAIN_WORKSPACE, workspacesOf } from '../identity/workspaces.ts';

/** A patient profile as it is kept; age and account are worked out when it is shown. */
export type PersonRecord = Omit<Person, 'user' | 'age'> & {
  /** The workspaces that list him. */
  clinicIds: number[];
  createdAt: number;
};

const SECOND_WORKSPACE = 302;
const FIRST_PERSON = 20001;
const STREETS = ['Lê Lợi', 'Trần Hưng Đạo', 'Nguyễn Trãi', 'Điện Biên Phủ', 'Hai Bà Trưng'];

export const persons: PersonRecord[] = [];

const phoneOf = (id: number) => `09${String((id * 7_919_137) % 100_000_000).padStart(8, '0')}`;

const bornYearsAgo = (years: number, id: number) => {
  const date = at(-(id % 300) - 10);
  date.setFullYear(date.getFullYear() - years);
  return day(date);
};

export const addPerson = (person: Omit<PersonRecord, 'id'>) => {
  const record = { id: FIRST_PERSON + persons.length, ...person };
  persons.push(record);
  return record;
};

const AGES = [58, 64, 47, 39, 31, 72, 55, 43, 36, 81, 28, 60];

/** Those whose first names don't tell. */
const MEN = ['Việt', 'Nguyên', 'Thịnh', 'Quý'];

for (const [index, { id, name, avatar }] of patientAccounts.entries()) {
  const isMan = avatar ? avatar.includes('/nam-') : MEN.some((man) => name.endsWith(man));
  addPerson({
    user_id: id,
    name,
    avatar,
    gender: isMan ? 1 : 2,
    birthday: bornYearsAgo(AGES[index % AGES.length] ?? 50, id),
    identify_card: `0790${String(id * 31_337).padStart(8, '0')}`,
    phone: phoneOf(id),
    address: `${((index * 17) % 190) + 3} ${STREETS[index % STREETS.length]}, TP. Hồ Chí Minh`,
    clinicIds: index % 4 === 0 ? [MAIN_WORKSPACE, SECOND_WORKSPACE] : [MAIN_WORKSPACE],
    createdAt: at(-12 * index - 3).getTime(),
  });
}

type Sample = Partial<PersonRecord> & { name: string };

const others: Sample[] = [
  // Without account, age, gender and address.
  { name: 'Võ Văn Tài', phone: '0918273645' },
  { name: 'Kiều Ngân', phone: '0987123456', gender: 3 },
  { name: 'Nguyễn Văn Bảy', phone: '0913456780', gender: 1, birthday: bornYearsAgo(77, 5) },
  { name: 'Lưu Thị Sáu', phone: '0935112233', gender: 2, birthday: bornYearsAgo(69, 9) },
  // Two more of the first patient's family, on her account.
  {
    ...{ name: 'Phạm Văn Hùng', gender: 1, birthday: bornYearsAgo(61, 3), parent_type: 'Chồng' },
    ...{ user_id: patientAccounts[0]?.id, phone: '0908111222', clinicIds: [] },
  },
  {
    ...{ name: 'Phạm Gia Bảo', gender: 1, birthday: bornYearsAgo(6, 7), parent_type: 'Cháu' },
    ...{ user_id: patientAccounts[0]?.id, clinicIds: [] },
  },
  // The second patient's wife.
  {
    ...{ name: 'Lê Thị Thu', gender: 2, birthday: bornYearsAgo(62, 11), parent_type: 'Vợ' },
    ...{ user_id: patientAccounts[1]?.id, clinicIds: [] },
  },
];
for (const [index, other] of others.entries()) {
  addPerson({
    user_id: null,
    clinicIds: [MAIN_WORKSPACE],
    createdAt: at(-200 - index).getTime(),
    ...other,
  });
}

export const personById = (id: number | string) =>
  persons.find((person) => person.id === Number(id));

/** The profiles of one account, the holder's own first. */
export const personsOfAccount = (accountId: number) =>
  persons
    .filter(({ user_id }) => user_id === accountId)
    .sort((a, b) => Number(Boolean(a.parent_type)) - Number(Boolean(b.parent_type)));

export const patientsOfClinic = (clinicId: number) =>
  persons
    .filter(({ clinicIds }) => clinicIds.includes(clinicId))
    .sort((a, b) => b.createdAt - a.createdAt);

/** The patients of all his workspaces, the newest first. */
export const patientsOfDoctor = (doctorId: number) => {
  const own = workspacesOf(doctorId).map(({ id }) => id);
  return persons
    .filter(({ clinicIds }) => clinicIds.some((id) => own.includes(id)))
    .sort((a, b) => b.createdAt - a.createdAt);
};

const ageOf = (birthday: string) => {
  const birth = new Date(birthday);
  const now = new Date();
  const isBefore = now.getMonth() * 100 + now.getDate() < birth.getMonth() * 100 + birth.getDate();
  return now.getFullYear() - birth.getFullYear() - Number(isBefore);
};

export const viewOfPerson = ({ clinicIds: _, createdAt: __, ...person }: PersonRecord): Person => {
  const account = patientAccounts.find(({ id }) => id === person.user_id);
  return {
    ...person,
    user: account ? { ...account } : null,
    ...(person.birthday && { age: ageOf(person.birthday) }),
  };
};
