import type { WallTime, WallTimeZ } from './appointments';
import type { Day, Id, StoredPath } from './values';

/** A patient has one in each clinic. */
export type HealthRecord = {
  id: Id;
  person_id: Id;
  person: { name: string; birthday?: Day; phone?: string } | null;
  /** A clinic may have lost its organisation. */
  workspace: {
    name: string;
    organization?: { name: string; logo?: StoredPath | null } | null;
  } | null;
};

/** From 0 to 8; 5 is finished, 0 has no label. */
export type VisitStatus = number;

/** A visit, as the list of one health record has it. */
export type PatientVisitOfRecord = {
  patient_visit_id: Id;
  status: VisitStatus;
  visit_reason: string;
  /** The visit itself may have been deleted. */
  patient_visit: {
    start_time: WallTimeZ;
    doctor_ref_name?: string;
    /** Some have no account. */
    doctor?: { user: { name: string } | null };
  } | null;
};

/** The same visit in the list that filters by consulting room. */
export type PatientVisitRow = {
  id: Id;
  start_time: WallTimeZ;
  status: VisitStatus;
  visit_reason: string;
  doctor_ref_name?: string;
  doctor?: { User: { name: string } | null };
};

/** What was found and done; a section that doesn't apply is absent. */
export type PatientVisitDetail = {
  data: {
    person?: { name: string; phone?: string };
    start_time: WallTimeZ;
    status: VisitStatus;
  };
  consultation_list?: {
    start_time: WallTime;
    document_link?: string;
    reason: string;
    prehistoric: string;
    prehistoric_family: string;
    progression: string;
    examine: string;
    examine_parts: string;
    diagnose: string;
    conclusion: string;
    treatment: string;
    solution: string;
    handling_direction: string;
  }[];
  presciption?: {
    name: string;
    person_medicine?: {
      id: Id;
      name: string;
      amount: number;
      amount_unit: string;
      side_effect: string;
      doctor_note: string;
    }[];
  }[];
  indication_exam?: {
    name: string;
    examination_result: { examination_result_values?: ExaminationResultValue[] };
  }[];
  indication_pacs?: VisitIndication[];
  indication_other?: VisitIndication[];
  indication_service_local?: VisitIndication[];
  file_list?: { name: string; url: string }[];
};

export type VisitIndication = {
  id: Id;
  name: string;
  indication_files?: { id: Id; name?: string; url?: string; file_name?: string }[];
  examination_result: {
    description?: string;
    conclusion_result?: string;
    examination_result_values?: { value: string }[];
  };
};

/** Text of the hospital's system, with its markup */
type Html = string;

/** waiting, being written, under assessment, in treatment, finished */
export type MedicalRecordStatus = 0 | 1 | 2 | 3 | 4;

export type MedicalRecordListEntry = {
  id: Id;
  status: MedicalRecordStatus;
  ref_id?: string;
  medical_record_name: string;
  persons_infor: { name: string; birthday: Day };
};

export type MedicalRecord = {
  status: MedicalRecordStatus;
  /** The record's number in the hospital's system, digits only */
  ref_id?: string;
  /** Absent once he is gone */
  person?: {
    name: string;
    /** 1 is male. */
    gender: number;
    birthday: Day;
    phone: string;
    /** Identity card */
    cmnd: string;
    insurance_number: string;
  };
  main_doctor?: { name: string };
  treat_doctor?: { name: string };
  medical_record_master: MedicalRecordMaster;
};

/** The record's sheets. 0 and empty texts count as not filled in; a code shows beside its name. */
export type MedicalRecordMaster = {
  admission_room?: string;
  admission_bed?: string;
  reception_at?: string;
  /** emergency, outpatient department, treating department */
  reception_location?: 1 | 2 | 3;
  /** Admission, then transfer */
  inouts?: { department: string; start_time: WallTime; days?: number }[];
  /** higher level, lower level, other department */
  transfer_hospital?: 1 | 2 | 3;
  transfer_to?: string;
  /** discharged, left */
  discharge_type?: 1 | 2;
  treatment_days?: number;

  diagnose_lowerfacility_name?: string;
  diagnose_lowerfacility_code?: string;
  diagnose_emergencydept_name?: string;
  diagnose_emergencydept_code?: string;
  diagnose_treatmentdept_name?: string;
  diagnose_treatmentdept_code?: string;
  t_value?: string;
  n_value?: string;
  m_value?: string;
  disease_stage?: string;
  /** yes, no */
  surgery_status?: 1 | 2;
  is_catastrophe?: 1 | 2;
  is_complications?: 1 | 2;

  disease_main_name?: string;
  disease_t_value?: string;
  disease_n_value?: string;
  disease_m_value?: string;
  disease_including_name?: string;
  /** cured, better, unchanged, worse, died */
  treatment_results?: 1 | 2 | 3 | 4 | 5;
  /** benign, doubtful, malignant */
  biopsy_pathology?: 1 | 2 | 3;

  visit_reasons?: Html;
  pathological?: Html;
  exam_body?: Html;
  exam_pulse?: string;
  exam_temperature?: string;
  exam_blood_pressure?: string;
  exam_breathing?: string;
  exam_weight?: string;
  exam_wound_desc?: Html;
  part_neurological?: Html;
  part_circulatory?: Html;
  part_respiratory?: Html;
  laboratory_test?: Html;
  exam_summary?: Html;

  treat_dept_main_name?: string;
  treat_dept_main_code?: string;
  treat_dept_t_value?: string;
  treat_dept_n_value?: string;
  treat_dept_m_value?: string;
  treat_dept_disease_stage?: string;
  treat_dept_including_name?: string;
  treat_dept_separate?: string;
  exam_prognosis?: Html;
  treatment_direction?: Html;
  /** fasting, liquid, porridge, rice, free */
  nutritional_option?: 0 | 1 | 2 | 3 | 4;
  /** no salt, fat, sugar, other */
  abstinence?: 1 | 2 | 3 | 4;
  care_option?: 1 | 2 | 3;
  clinical_progress?: Html;
  laboratory_test_summary?: Html;
};

/** One of the record's latest documents, from the second back end. */
export type EmrRecentFile = {
  /** 1 admission record, 2 laboratory, 3 imaging, 10 treatment sheets */
  entry_type: number;
  entry_title?: string;
  /** Seconds since 1970 */
  entry_date?: number;
  entry_author_name: string;
};

/** An order for a laboratory test or imaging. */
export type EmrIndication = {
  id: Id;
  name: string;
  date: WallTime;
  /** waiting, result there */
  status: 0 | 1;
  /** The ordering doctor and department */
  indicator?: { name: string };
  indicator_w_s?: { name: string };
  /** The order's form */
  pdf_url?: string;
  result?: { id: Id; conclusion: Html; performer?: { name: string } } | null;
};

export type ExaminationResultValue = {
  id: Id;
  name: string;
  value: string | number;
  unit: string;
  lower: string | number;
  upper: string | number;
  note: string;
};

/** The laboratory's values of an order; `id` is the order's. */
export type LisIndicationResult = {
  id: Id;
  Data?: { examination_result_values?: ExaminationResultValue[] }[];
};

export type IndicationDocument = {
  name: string;
  /** stored file, link; an imaging file with a `url` opens that instead */
  type: 1 | 2;
  file_name: string;
  url?: string;
  /** Marks imaging files. */
  pacs_dicom?: unknown;
};

/** A sheet of results, as PDF. */
export type IndicationAttachment = { name: string; url: string };

export type EmrTreatmentDay = {
  date: WallTime;
  emr_treatments?: { id: Id; date: WallTime; treatment_workspace: string }[];
};

/** A treatment sheet. */
export type EmrTreatment = {
  id: Id;
  name?: string;
  date: WallTimeZ;
  treatment_workspace: string;
  diagnostic_code: string;
  diagnostic_name: string;
  examination: Html;
  disease_progression: Html;
  diet_order: Html;
  care_order: Html;
  solution: Html;
  indications?: { name: string }[];
  images?: { name: string }[];
  materials?: { name: string }[];
  /** prescribed, self-supplied */
  medicines?: { name: string; type: number }[];
  note: string;
  appt_date?: WallTime;
  sign_by_user?: { name: string };
};
