import type { PersonStat } from './monitoring';
import type { Person } from './patients';
import type { DateTime, Id, StoredPath } from './values';

/** What a doctor fills in. */
export type PlanTexts = {
  /** The plan's title; empty when it was made without one. */
  diseases_name: string;
  /** Course of the disease */
  diseases_stage: string;
  /** Present state, in spite of the name */
  diseases_current_cure: string;
  /** Treatment */
  diseases_previous_cure: string;
  background_diseases: string;
  treatment_summary: string;
  contact_name: string;
  contact_phone: string;
  contact_relationship: string;
};

/** A care plan. Its id is `person_diseases_id` in most other records. */
export type PersonDisease = PlanTexts & {
  id: Id;
  person_id: Id;
  /** Absent once he is gone */
  person?: Person & { stats: PersonStat[] };
  /** The workspace that it belongs to */
  clinic_id?: Id;
  created_at: DateTime;
  updated_at: DateTime;
  /** Whether the asking doctor has read it; only 1 is a yes. */
  doctor_read: 0 | 1 | null;
  sign?: CareplanSign | null;
  care_team?: CareTeam | null;
};

/** An earlier state of the plan, recorded at `created_at`. */
export type CareplanHistoryEntry = Omit<PersonDisease, 'sign' | 'doctor_read'>;

export type CareplanFlag = 'health_flag' | 'diary_flag' | 'document_flag';

/** 1 marks changes that the asking doctor hasn't seen. */
export type CareplanSign = { id: Id } & Record<CareplanFlag, 0 | 1>;

export type CareTeam = { id: Id; person_diseases_id: Id; care_team_doctor?: CareTeamDoctor[] };

export type CareTeamDoctor = {
  doctor_id: Id;
  /** main doctor, supporter, treating doctor */
  role: 1 | 2 | 4;
  /** 0: invited */
  is_accepted: 0 | 1;
  invite_message: string | null;
  /** Absent once he is gone */
  doctor?: {
    id: Id;
    user_id: Id;
    name: string;
    clinic_id: Id;
    user?: { avatar: StoredPath | null };
  };
};

type PlanDoctor = { doctor_id: Id; clinic_id: Id };

export type PersonDiseaseBody = Omit<PlanTexts, 'diseases_name'> & {
  diseases_name?: string;
  person_id: Id;
  clinic_id: Id;
  /** One entry, an empty one for a plan without a main doctor */
  main_doctors: [Partial<PlanDoctor>];
  /** The treating doctors */
  follow_doctors: PlanDoctor[];
  supporter_doctors: PlanDoctor[];
};

/** Fills in a new plan. */
export type DiseasesTemplate = Pick<
  PersonDisease,
  | 'id'
  | 'diseases_name'
  | 'diseases_stage'
  | 'diseases_current_cure'
  | 'diseases_previous_cure'
  | 'background_diseases'
>;

export type Icd10Code = { code: string; name: string };

export type AdviceTodo = {
  content: string;
  frequency_value: number;
  frequency_unit: 'ngày' | 'tuần' | 'tháng';
};

export type CarePlanAdvice = {
  id: Id;
  content: string;
  created_at: DateTime;
  updated_at: DateTime;
  todos: AdviceTodo[];
};

export type PersonDocument = {
  id: Id;
  /** 1 health record, 2 prescription, 3 test; any other number is another document */
  type: number;
  name: string;
  /** The title typed at the upload */
  content: string | null;
  link: StoredPath | null;
  /** JSON text `{ "document_link": DocumentFile[] }` of a document with several files */
  document_link?: string | null;
  created_at: DateTime;
  updated_at: DateTime;
  /** Who uploaded it */
  doctor?: { name: string } | null;
  person?: { name: string } | null;
};

export type DocumentFile = { id: Id; title: string; url?: string; updated_at: DateTime };

/** An entry of the plan's folders. */
export type CoreDocument = {
  id: Id;
  name: string;
  /** A full address */
  link: string | null;
  /** '1' is a folder, in spite of the name. */
  is_file: '0' | '1';
  updated_at: DateTime;
};
