import type { DateTime, GivenId, Id, StoredPath, Translated } from './values';

/** A community of doctors, or of doctors and patients. */
export type Circle = {
  id: Id;
  name: string;
  description?: string;
  /** A full address */
  logo?: string;
  /** Eight characters to join with */
  code: string;
  /** doctors only, open to patients */
  type: 1 | 2;
  /** The owner's account */
  created_by: Id;
  /** The founder */
  seed_info?: CircleUserInfo;
  member_count: number;
  /** 2 is on air. */
  is_live_stream: 1 | 2;
  live_room_id?: string;
  hls_url?: string;
  meet_room_id: Id;
  twilio_conversation?: { twilio_conv_id: string; name: string };
  /** The conference's video room, absent until the owner makes it */
  one_hundred_ms_conf_id?: string;
};

type DoctorWork = { chuc_vu?: string; work?: string };

/** A circle as found by its code. */
export type CircleByCode = Pick<Circle, 'id' | 'name' | 'description' | 'logo'> & {
  seed?: { name: string; avatar?: StoredPath | null; doctor?: DoctorWork };
};

export type CircleBody = { name: string; description: string };

export type CircleUserInfo = {
  /** The account's */
  id: Id;
  name?: string;
  email?: string;
  avatar?: StoredPath | null;
  /** Absent for patients */
  doctor_infor?: { id: Id } & DoctorWork;
  multilang?: Translated<{ name?: string; job_title?: string; workplace?: string }>[];
};

/** A membership. The newer service fills `user_info`, the older one `user`. */
export type CircleMember = {
  id: Id;
  circle_id: Id;
  /** Absent for an invited address without an account */
  user_id?: Id;
  /** admin, specialist, patient; in conference rooms also chair and speaker, with 1 as staff */
  role: 1 | 2 | 3 | 4 | 5;
  /** asks to join, invited, joined */
  status: 0 | 1 | 2;
  name?: string;
  avatar?: StoredPath | null;
  /** Absent for an invited address, too */
  user_info?: Partial<CircleUserInfo>;
  doctor?: { id: Id } & DoctorWork;
  user?: {
    name?: string;
    email?: string;
    avatar?: StoredPath | null;
    doctor?: { id: Id; name: string; majors?: string } & DoctorWork & {
        user: { name?: string; email?: string; avatar?: StoredPath | null };
      };
  };
  /** JSON text `{ "conference": role, "livestream": role }` */
  one_hundred_ms_role?: string;
};

export type CircleJoinResult = Pick<CircleMember, 'id' | 'circle_id' | 'status'>;

/** Joined members by role, then all joined, invited and asking ones. */
export type CircleStatistic = {
  specialist_count: number;
  patient_count: number;
  admin_count: number;
  member_count: number;
  invited_count: number;
  pending_count: number;
};

/** A patient to invite: `id` is the person's, the invitation takes the account's. */
export type CirclePatient = {
  id: Id;
  /** Absent for somebody without an account */
  user?: { id: Id; name: string; avatar?: StoredPath | null };
};

export type CircleUser = { id: Id; name: string; email: string; avatar?: StoredPath | null };

/** One of the two. */
export type CircleDocumentEntry = { folder?: CircleFolder; file?: CircleAttachment };

export type CircleFolder = {
  id: Id;
  name: string;
  created_by: Id;
  user?: { name: string };
  updated_at: DateTime;
  parent_id?: Id;
};

export type CircleAttachment = {
  id: Id;
  circle_id: Id;
  folder_id?: Id;
  /** stored file, link */
  type: 1 | 2;
  name?: string;
  /** The file's key in the store */
  file_name?: string;
  url?: string;
  uploaded_by: Id;
  user?: { name: string };
  updated_at: DateTime;
  /** An imaging study: 1 processing, 2 ready; any other status has failed. */
  pac?: { id: Id; status: number; accession: string };
};

export type CircleAttachmentBody = { circle_id: GivenId; name: string; folder_id?: Id } & (
  | { type: 1; file_name: string; pac_id: null }
  | { type: 2; url: string }
);
