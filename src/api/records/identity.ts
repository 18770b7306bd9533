/** An account and its doctor are two records with ids of their own. */
export type Id = number;
/** Shown from REST root + "storage/" + path; a full address stays as it is. */
export type StoredPath = string;
export type DateTime = string;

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

export type NoticeGroup =
  | 'health_records'
  | 'appointment'
  | 'mdt_room_x_meet'
  | 'workspace_x_organization'
  | 'circle'
  | 'system_kyc';

export type Notice = {
  id: Id;
  type: string;
  title: string | null;
  message: string | null;
  created_at: DateTime;
  read_at: DateTime | null;
  data: {
    title?: string;
    body?: string;
    url?: string;
    /** 2: an online appointment */
    method?: 1 | 2;
    appt_id?: Id;
    circle_id?: Id;
    mdt_room_id?: Id;
    meet_room_id?: Id;
    person_diseases_id?: Id;
    person_id?: Id;
    topic_id?: Id;
    invoice_id?: Id;
    invoice_token?: string;
  };
};

export type NoticeGroupCount = { type: NoticeGroup; count: number };

export type TopicPatient = {
  id: Id;
  user_id: Id;
  name: string;
  avatar: StoredPath | null;
  unread_topics: number;
  latest_comment: { updated_at: DateTime } | null;
};

export type Workspace = {
  id: Id;
  name: string;
  avatar: StoredPath | null;
  desc_full: string | null;
  org_id: Id;
  /** JSON text, see `ehc_config` */
  settings: string | null;
  organization?: { id: Id };
};
