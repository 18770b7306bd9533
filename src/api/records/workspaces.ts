import type { UpcomingAppointment } from './appointments';
import type { DateTime, Id, StoredPath } from './values';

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

/** What is switched on: the market, and the clinical reference. */
export type WorkspaceServices = { ecomMk?: 0 | 1 | '1'; utd?: 1 };

/** Roles 1, 12 and 13 see the vouchers. */
export type PartnerUser = { partner_role_id: number };

export type Organisation = {
  id: Id;
  name: string;
  logo: StoredPath | null;
  address: string | null;
};

export type DoctorProfile = {
  id: Id;
  /** Without an account he can't be called. */
  user_id?: Id;
  name: string;
  code: string;
  user?: { avatar: StoredPath | null };
  /** Workplace, job title, speciality */
  work: string | null;
  chuc_vu: string | null;
  majors: string | null;
  /** Jobs; one without `end_year` still lasts. */
  exps?:
    | {
        noi_cong_tac: string;
        chuc_vu: string;
        start_year: number | null;
        end_year: number | null;
      }[]
    | null;
  /** Schools and fields of study */
  edus?:
    | {
        noi_tu_nghiep: string;
        chuyen_nganh: string;
        start_year: number | null;
        end_year: number | null;
      }[]
    | null;
};

export type Colleague = {
  id: Id;
  user_id?: Id;
  name: string;
  work: string | null;
  clinic_id: Id;
  user?: { id: Id; name: string; email: string; avatar: StoredPath | null };
};

/** A doctor of a workspace; `id` is the membership's. */
export type WorkspaceMember = {
  id: Id;
  doctor_id: Id;
  created_at: DateTime;
  /** Absent once he is gone */
  doctor?: Colleague;
};

/** The same, as the member list of another workspace has it; `id` is the doctor's. */
export type WorkspaceMemberEntry = {
  id: Id;
  UserData?: { name: string; avatar: StoredPath | null };
  chuc_vu: string | null;
  majors: string | null;
  workspace_name: string;
};

export type OrganisationMember = {
  doctor_id: Id;
  name: string;
  avatar: StoredPath | null;
  chuc_vu: string | null;
  majors: string | null;
  organization_name: string;
};

export type TwoCounts = { allTime: number; untilLastMonth: number };

/** A patient's topic that the doctor hasn't read. */
export type HomeTopic = {
  topic_id: Id;
  ID: Id;
  /** The patient */
  userInfo: { name: string; avatar: StoredPath | null };
  doctorRead: 0 | 1;
  updatedTime: DateTime;
  title: string;
  content: string;
};

export type UpcomingMeeting = {
  /** A meeting room's or a case-meeting room's, as `type` says */
  id: Id;
  type: 1 | 2;
  title: string;
  /** "HH:mm:ss" */
  time: string;
  /** "YYYY-MM-DD" */
  date?: string;
  /** once, every day, every week on the weekday of `date` */
  repeat_type: 0 | 1 | 2;
  workspace_name?: string;
};

export type HomeStatistic = {
  previewAppt?: UpcomingAppointment[];
  apptCountUpcoming: number;
  patientCount: TwoCounts;
  healthProfileCount: TwoCounts;
  interactionCount: TwoCounts;
  previewTopicUnread?: HomeTopic[];
  unReadTopicCount: number;
  incomming_meet?: UpcomingMeeting[];
  /** Set when the whole answer counts as empty. */
  error?: unknown;
};

/** A doctor's week in one consulting room; weekdays count from Sunday, 0. */
export type DoctorWorkingTime = {
  /** Absent once it is closed for good */
  consulting_room?: { id: Id; name: string };
  list_week_days?: {
    week_day: number;
    week_day_status: 0 | 1;
    /** "08:00-12:00" */
    working_slot?: { original_range: string }[];
  }[];
};

export type DoctorWorkingTimeBody = {
  doctor_id: Id;
  list_dr_wt: {
    slot_duration: number;
    cr_id: Id;
    week_days: {
      week_day: number;
      status: 0 | 1;
      /** "HH:mm" */
      slots: { start: string; end: string }[];
    }[];
  }[];
};
