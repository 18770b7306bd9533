import type { DoctorProfile, Me, StoredPath } from '../../src/api/records/identity.ts';
import { demoDoctors, mainWorkspaceColleagues, otherDoctors } from './people.ts';

/** A doctor as everybody knows him. He may have no account yet. */
export type Doctor = Omit<DoctorProfile, 'user' | 'user_id'> &
  Pick<Me, 'phone' | 'address' | 'gioi_thieu' | 'org_member' | 'is_conf_newuser'> & {
    avatar: StoredPath | null;
    /** Colleague lists give his picture as a full address, as for accounts of older days. */
    avatarHasAddress?: true;
    /** The conferences that he attends. */
    conferences: number[];
  };

/** What signs in, calls and chats. Name and picture are the doctor's own. */
export class Account {
  readonly id: number;
  readonly doctor: Doctor;
  email: string;
  password = PASSWORD;
  /** What the second back end took at its sign-up; nothing while it doesn't know the account. */
  secondPassword: string | undefined = PASSWORD;
  isLocked = false;

  constructor(id: number, email: string, doctor: Doctor) {
    this.id = id;
    this.email = email;
    this.doctor = doctor;
  }

  get doctorId() {
    return this.doctor.id;
  }

  get name() {
    return this.doctor.name;
  }

  get avatar() {
    return this.doctor.avatar;
  }

  get address() {
    return this.doctor.address;
  }
}

export const PASSWORD = 'zeva-sandbox';

const FIRST_ACCOUNT = 1001;
const FIRST_DOCTOR = 501;

export const doctors: Doctor[] = [];
/** Doctors only; those of patients are `patientAccounts`. */
export const accounts: Account[] = [];

for (const { email, ...person } of [...demoDoctors, ...mainWorkspaceColleagues, ...otherDoctors]) {
  const index = doctors.length;
  const doctor: Doctor = {
    id: FIRST_DOCTOR + index,
    code: `ZV${String(FIRST_DOCTOR + index).padStart(4, '0')}`,
    ...person,
  };
  doctors.push(doctor);
  if (email) accounts.push(new Account(FIRST_ACCOUNT + index, email, doctor));
}

export const doctorById = (id: number | string) =>
  doctors.find((doctor) => doctor.id === Number(id));

export const accountByEmail = (email: string) =>
  accounts.find((account) => account.email === email.trim().toLowerCase());

/** The account that signs in as `<user>@zeva.test`. */
export const demoAccount = (user: string) => {
  const account = accountByEmail(`${user}@zeva.test`);
  if (!account) throw new Error(`No account ${user}`);
  return account;
};

export const doctorIdsOf = (...users: string[]) => users.map((user) => demoAccount(user).doctorId);

/** The account behind a doctor; nothing when he has none and so can't be called. */
export const accountOfDoctor = (doctorId: number) =>
  accounts.find((account) => account.doctorId === doctorId);

export const doctorOf = (account: Account) => account.doctor;

demoAccount('locked').isLocked = true;
demoAccount('partner').secondPassword = undefined;
