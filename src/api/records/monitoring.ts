import type { DateTime, GivenId, Id, StoredPath } from './values';

/** "2026-03-05T00:00:00" without a zone: a time that somebody chose shows as chosen. */
export type ChosenTime = string;

export type PersonSymptom = {
  id: Id;
  person_diseases_id: Id;
  person_id: Id;
  symptom_name: string | null;
  /** Names the symptom that has no name of its own. */
  symptom: { name: string } | null;
  symptom_cate_id: Id | null;
  patient_note: string | null;
  doctor_note: string | null;
  is_monitor: 0 | 1 | null;
  /** The answers of the days asked for, latest first */
  person_symptom_value: { has_symptom: 0 | 1; description: string | null }[];
};

export type NewPersonSymptom = {
  person_diseases_id: GivenId;
  person_id: GivenId;
  symptom_name: string;
  doctor_note: string | null;
  is_monitor: 1;
};

/** An answer in the diary. */
export type SymptomValue = {
  id: Id;
  has_symptom: 0 | 1;
  description: string | null;
  frequency: string | null;
  person_symptom?: { symptom_name: string; patient_note: string | null };
  /** Who has written it down */
  person?: { name: string; avatar: StoredPath | null };
  /** The day that it answers for; `updated_at` tells when. */
  created_at: ChosenTime;
  updated_at: DateTime;
};

export type SymptomAnswerBody = {
  person_symptom_id: Id;
  symptom_cate_id: Id | null;
  person_id: GivenId;
  value: null;
  description: string;
  has_symptom: 0 | 1;
  /** "DD/MM/YYYY" */
  created_at: string;
};

/**
 * "huyet_ap" (blood pressure), "tim_mach" (pulse), "nhip_tho" (breathing), "nhiet_do" (temperature),
 * "glucose", "spo2" and others
 */
export type VitalSignCode = string;

/** One vital sign on one care plan. */
export type VitalSignSetting = {
  id: Id;
  person_diseases_id: Id;
  code: VitalSignCode;
  name: string;
  unit?: string;
  is_monitor: 0 | 1;
  min_threshold: number | null;
  max_threshold: number | null;
  cycle: number | null;
  cycle_unit: 'ngày' | 'tuần' | 'tháng' | 'năm' | null;
};

/** The whole setting, or what names it and the new `is_monitor` */
export type VitalSignSettingBody = Partial<Omit<VitalSignSetting, 'person_diseases_id'>> &
  Pick<VitalSignSetting, 'code' | 'is_monitor'> & { person_diseases_id: GivenId };

/** The latest value of a patient's vital sign, the same on all care plans. */
export type PersonStat = {
  id: Id;
  person_id: Id;
  code: VitalSignCode;
  name: string;
  unit?: string;
  /** A number; two joined by "/" for the blood pressure */
  value: string;
  stat: Pick<VitalSignSetting, 'min_threshold' | 'max_threshold'>;
};

export type StatHistory = {
  id: Id;
  code: VitalSignCode;
  value: string;
  created_at: ChosenTime;
  updated_at: ChosenTime;
};

export type StatValuesBody = {
  /** `created_at` is "HH:mm DD-MM-YYYY", now without it. */
  values: { code: VitalSignCode; value: string; created_at?: string }[];
};

export type PersonMedicine = {
  id: Id;
  name: string | null;
  created_at: DateTime;
  is_monitor: 0 | 1;
  amount: number | null;
  amount_unit: string | null;
  freq_per_day: number | null;
  amount_per_one: number | null;
  /** Days between two doses */
  gap_day: number | null;
  doctor_note: string | null;
  side_effect: string | null;
};

export type PersonTestResult = {
  id: Id;
  test_result_name: string | null;
  test_result_desc: string;
  created_at: DateTime;
  created_by: { name: string } | null;
  /** Set when the document couldn't be processed: there is nothing to open. */
  pac: object | null;
};

export type TestResultBody = {
  person_diseases_id: GivenId;
  person_id: GivenId;
  test_result_name: string;
  test_result_desc: '';
  type: 1;
};

/** As the laboratory writes it: "7.200" cells are thousands, and "5.0" is more exact than "5". */
type LabValue = string | number;

export type TestResultDetail = PersonTestResult & {
  document: { link: StoredPath | null; content: string | null; created_at: DateTime | null }[];
  /** The texts may hold HTML. */
  person_exploration: {
    exploration_name: string;
    exploration_desc: string;
    exploration_result: string;
    test_value?: LabValue;
    lower_threshold?: LabValue;
    upper_threshold?: LabValue;
  }[];
};

export type PersonTestValue = {
  test_name: string;
  test_unit: string;
  test_value: LabValue | null;
  lower_threshold: LabValue | null;
  upper_threshold: LabValue | null;
};

/** An imaging study. */
export type PacsItem = {
  accession: string;
  name: string;
  patient_name: string;
  /** 1 processing, 2 finished; any other number has failed */
  status: number;
};
