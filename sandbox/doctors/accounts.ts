import type { Me } from '../../src/api/records/account.ts';
import type { StoredPath } from '../../src/api/records/values.ts';
import type { DoctorProfile } from '../../src/api/records/workspaces.ts';
import { doctors } from './samples.ts';

/** A doctor as everybody knows him. */
export type Doctor = Omit<DoctorProfile, 'user' | 'user_id'> &
  Pick<Me, 'phone' | 'address' | 'gioi_thieu' | 'org_member' | 'is_conf_newuser'> & {
    /** Who has none has no account either. */
    email: string | null;
    avatar: StoredPath | null;
    /** Colleague lists give his picture as a full address, as for accounts of older days. */
    avatarHasAddress?: true;
    /** The conferences that he attends. */
    conferences: number[];
  };

export const PASSWORD = 'zeva-sandbox';

const ACCOUNT_OFFSET = 500;

/** What signs in, calls and chats. Name, picture and address are the doctor's own. */
export class Account {
  readonly doctor: Doctor;
  password = PASSWORD;
  /** What the second back end took at its sign-up; nothing while it doesn't know the account. */
  secondPassword: string | undefined = PASSWORD;
  isLocked = false;

  constructor(doctor: Doctor) {
    this.doctor = doctor;
  }

  get id() {
    return this.doctor.id + ACCOUNT_OFFSET;
  }

  get doctorId() {
    return this.doctor.id;
  }

  get email() {
    return this.doctor.email ?? '';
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

export const allDoctors: Doctor[] = Object.values(doctors);

/** Doctors only; those of patients are `patientAccounts`. */
export const accounts = allDoctors
  .filter(({ email }) => email)
  .map((doctor) => new Account(doctor));

export const accountById = (accountId?: number) => accounts.find(({ id }) => id === accountId);

export const isDoctor = (accountId: number) => !!accountById(accountId);

export const doctorById = (id: number | string) =>
  allDoctors.find((doctor) => doctor.id === Number(id));

export const accountByEmail = (email: string) =>
  accounts.find((account) => account.email === email.trim().toLowerCase());

/** The author of a record, under the name that he has when somebody reads it. */
export const signatureOf = (account: Account) => ({
  get name() {
    return account.name;
  },
});

/** The account behind a doctor; nothing when he has none and so can't be called. */
export const accountOfDoctor = (doctorId: number) =>
  accounts.find((account) => account.doctorId === doctorId);

/** The same for a sample doctor who is known to have one. */
export const accountOf = ({ id, name }: Doctor) => {
  const account = accountOfDoctor(id);
  if (!account) throw new Error(`${name} has no account`);
  return account;
};

accountOf(doctors.khoa).isLocked = true;
accountOf(doctors.huy).secondPassword = undefined;

type ChangeListener = (accountId: number) => void;

const changeListeners = new Set<ChangeListener>();

/** Services that show others a doctor's name and picture tell them here of new ones. */
export const onProfileChange = (listener: ChangeListener) => changeListeners.add(listener);

export const tellProfileChange: ChangeListener = (accountId) => {
  for (const listener of changeListeners) listener(accountId);
};
