import type { WallTime } from './appointments';
import type { Day, GivenId, Id, LanguageNumber, StoredPath } from './values';

export type MeetingSchedule = {
  id: Id;
  name: string;
  location?: string;
  /** The first or only meeting */
  date: Day;
  /** "HH:mm:ss" */
  start_time?: string;
  /** once, every day, every week on the weekday of `date` */
  repeat_type: 0 | 1 | 2;
  /** Of a weekly room, from Sunday, 0 */
  weekday?: number;
};

/** A room in which doctors of several fields discuss cases. */
export type MdtRoom = MeetingSchedule & {
  room?: { room_name?: string };
  /** The owner */
  doctor_id: Id;
  clinic?: { name: string };
  /** The chairman */
  preside?: { name: string };
  /** In the list of a workspace only, requests to join included */
  members?: MdtMember[];
};

/** chairman, participant, expert, secretary */
export type MdtRole = 1 | 2 | 3 | 4;

export type MdtMember = {
  /** The membership's */
  id: Id;
  doctor_id: Id;
  role: MdtRole;
  /** 0 asks to join. */
  status: 0 | 1;
  /** Absent once he is gone */
  doctor?: {
    id: Id;
    user_id: Id;
    name: string;
    user?: { name: string; avatar?: StoredPath | null };
  };
  user?: { name?: string; username?: string; avatar?: StoredPath | null };
};

/** awaited, online, absent, on site */
export type MdtCheckinStatus = 0 | 1 | 2 | 3;

export type MdtCheckin = {
  mdt_room_id: Id;
  doctor_id: Id;
  date: Day;
  status: MdtCheckinStatus;
  reason_not_attend: string | null;
  doctor?: { name: string };
};

export type MdtCheckinBody = {
  mdt_room_id: GivenId;
  doctor_id: Id;
  /** "DD-MM-YYYY", unlike the same field when read */
  date: string;
  status: MdtCheckinStatus;
  reason_not_attend?: string | null;
};

// These texts may hold HTML.

type Diagnosis = { patient_diagnostic?: string; patient_diseases_current_cure?: string };

type Conclusion = { conclusion?: string; treatment?: string };

export type MdtCase = Diagnosis & {
  id: Id;
  /** waiting, under discussion, concluded and approved */
  status: 0 | 1 | 2;
  /** 1 is a surgery. */
  type: 0 | 1;
  created_at: WallTime;
  admission_date?: Day;
  patient_name?: string;
  /** 1 is male; absent where nobody gave it. */
  patient_gender?: 1 | 2;
  patient_birthday?: Day;
  medical_record?: { ref_id?: string };
  /** In charge of the case */
  doctor?: { name: string };
  mdt_room?: { id: Id; name: string };
  multilang: ({ lang: LanguageNumber } & Diagnosis & Conclusion)[];
  /** The signed report, its PDF by language */
  concluding?: Conclusion & {
    multilang: ({ lang: LanguageNumber; file_name_printing?: string } & Conclusion)[];
  };
  /** The surgeons' report */
  operation?: {
    id?: Id;
    conclusion?: string;
    file_name_printing?: string;
    anaesthetic_method?: string;
    surgical_team?: string;
    anaesthetic_team?: string;
  };
  /** In the detail only */
  attachment?: MdtAttachment[];
} & Partial<Record<`image_${'url' | 'name'}_${1 | 2 | 3 | 4 | 5}`, string>>;

/** A file of a case or of a meeting room. */
export type MdtAttachment = {
  id: Id;
  name: string;
  url?: string;
  /** documents and tests, imaging */
  type: 1 | 3;
  status?: number;
  pac?: { accession: string };
  /** Of a meeting room's files only those with 0 count. */
  ditemted?: 0 | 1;
};

export type MdtCaseCounts = {
  pending_cases_count: { total: number };
  finished_cases_count: { total: number };
};
