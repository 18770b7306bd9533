import type { WallTime, WallTimeZ } from './appointments';
import type { Id, StoredPath } from './identity';
import type { ExaminationResultValue } from './medicalRecords';
import type { Day } from './values';

/** A patient has one in each clinic. */
export type HealthRecord = {
  id: Id;
  person_id: Id;
  person: { name: string; birthday?: Day; phone?: string };
  workspace: { name: string; organization: { name: string; logo?: StoredPath | null } };
};

/** From 0 to 8; 5 is finished, 0 has no label. */
export type VisitStatus = number;

/** A visit, as the list of one health record has it. */
export type PatientVisitOfRecord = {
  patient_visit_id: Id;
  status: VisitStatus;
  visit_reason: string;
  patient_visit: {
    start_time: WallTimeZ;
    doctor_ref_name?: string;
    doctor?: { user: { name: string } };
  };
};

/** The same visit in the list that filters by consulting room. */
export type PatientVisitRow = {
  id: Id;
  start_time: WallTimeZ;
  status: VisitStatus;
  visit_reason: string;
  doctor_ref_name?: string;
  doctor?: { User: { name: string } };
};

/** What was found and done; a section that doesn't apply is absent. */
export type PatientVisitDetail = {
  data: {
    person: { name: string; phone?: string };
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
    person_medicine: {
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
    examination_result: { examination_result_values: ExaminationResultValue[] };
  }[];
  indication_pacs?: VisitIndication[];
  indication_other?: VisitIndication[];
  indication_service_local?: VisitIndication[];
  file_list?: { name: string; url: string }[];
};

export type VisitIndication = {
  id: Id;
  name: string;
  indication_files: { id: Id; name?: string; url?: string; file_name: string }[];
  examination_result: {
    description?: string;
    conclusion_result?: string;
    examination_result_values?: { value: string }[];
  };
};
