import type {
  MedicalRecordMaster,
  MedicalRecordStatus,
} from '../../src/api/records/medicalRecords.ts';
import { persons } from '../patients/persons.ts';
import { Table } from '../Table.ts';

/** A patient's record in a hospital. */
export type MedicalRecordRow = {
  id: number;
  personId: number;
  clinicId: number;
  /** Its number in the hospital's system; a new one has none yet. */
  ref_id?: string;
  /** The diagnosis, as in the patient's care plan */
  name: string;
  status: MedicalRecordStatus;
  mainDoctorId: number;
  treatDoctorId: number;
  createdAt: Date;
  updatedAt: Date;
  /** The room and the bed come from the ward. */
  master: Omit<MedicalRecordMaster, 'admission_room' | 'admission_bed'>;
};

export const FINISHED: MedicalRecordStatus = 4;

export const medicalRecords = new Table<MedicalRecordRow>(11_001);

export const addRecord = (row: Omit<MedicalRecordRow, 'id' | 'updatedAt'> & { id?: number }) =>
  medicalRecords.add({ ...row, updatedAt: row.createdAt });

const newestFirst = (a: MedicalRecordRow, b: MedicalRecordRow) => +b.createdAt - +a.createdAt;

export const recordsOfClinic = (clinicId: number) =>
  medicalRecords.rows.filter((record) => record.clinicId === clinicId).sort(newestFirst);

/** Whoever has one can get a bed. */
export const openRecordsOf = (clinicId: number) =>
  recordsOfClinic(clinicId).filter(({ status }) => status !== FINISHED);

export const patientOf = ({ personId }: Pick<MedicalRecordRow, 'personId'>) =>
  persons.get(personId);
