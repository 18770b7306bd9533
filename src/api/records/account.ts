import type { Id, StoredPath } from './values';

export type Account = {
  id: Id;
  name: string;
  username: string;
  email: string;
  avatar: StoredPath | null;
  address: string | null;
};

/** The signed-in doctor with his account. */
export type Me = {
  id: Id;
  user_id: Id;
  name: string;
  phone: string | null;
  address: string | null;
  code: string;
  majors: string | null;
  gioi_thieu: string | null;
  user: Account;
  org_member: { org_id: number | string; is_default: 0 | 1 }[];
  is_conf_newuser: boolean;
  user_packages?: { member_package: { code: string } }[];
};

/** The signed-in account with its doctor: the same person the other way round. */
export type MeAccount = {
  id: Id;
  username: string;
  avatar: StoredPath | null;
  doctor?: { id: Id; name: string; phone: string | null; code: string };
  conference: Id[];
};

export type PasswordForm = {
  old_password: string;
  password: string;
  password_confirmation: string;
};

export type CallerName = { Name: string; Avatar: StoredPath | null; Type: number };
