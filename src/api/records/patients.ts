import type { Id, StoredPath } from './values';

/** One patient profile; an app account may hold several. */
export type Person = {
  id: Id;
  /** The account that holds the profile; without one the patient can't be called. */
  user_id: Id | null;
  user: { id: Id; name: string; avatar: StoredPath | null } | null;
  name: string;
  /** male, female, other; 0 or absent where nobody gave it */
  gender?: 0 | 1 | 2 | 3;
  age?: number;
  birthday?: string;
  identify_card?: string;
  insurance_number?: string;
  phone?: string;
  address?: string;
  avatar?: StoredPath | null;
  /** Relation to the holder of the account; empty for the holder himself. */
  parent_type?: string | null;
};

export type NewPersonBody = {
  name: string;
  gender: 1 | 2 | 3;
  identify_card: '';
  phone: string;
  workspace_id: Id;
  /** "YYYY/MM/DD" */
  birthday?: string;
};

export type SurveyAnswer = { question: { content: string }; answer: string };

export type PartnerPatientCode = {
  person_id: Id;
  zid: string | number;
  ref_code?: string;
  org_id?: Id;
};
