/*
 * Fills the record table at import with sample patients' medical records at the main clinic, then
 * two at a second clinic. `add` builds each row from patient, status and age in days, and its last
 * argument may replace any field. The care plan samples are imported for their effect alone,
 * because `diagnosisOf` searches the plans while these rows are built.
 */
import type { MedicalRecordStatus } from '../../src/api/records/medicalRecords.ts';
import { plans } from '../carePlans/plans.ts';
import '../carePlans/samples.ts';
import { at } from '../clock.ts';
import { doctors } from '../doctors/samples.ts';
import type { PersonRecord } from '../patients/persons.ts';
import { people } from '../patients/samples.ts';
import { workspaces } from '../workspaces/samples.ts';
import { addRecord, FINISHED, type MedicalRecordRow } from './records.ts';

const WAITING = 0;
const BEING_WRITTEN = 1;
const UNDER_ASSESSMENT = 2;
const IN_TREATMENT = 3;

const { main, binhAn } = workspaces;

/** What a patient without a care plan is here for */
const REASONS = ['Viêm phổi cộng đồng', 'Cơn đau thắt ngực', 'Viêm đường mật', 'Suy tim mạn'];

/**
 * The first plan found for the patient gives the name. Without one the id picks a reason, the same
 * on each run: 20_002 % 4 = 2 gives 'Viêm đường mật'.
 */
const diagnosisOf = ({ id }: PersonRecord) =>
  plans.rows.find(({ personId }) => personId === id)?.diseases_name ??
  REASONS[id % REASONS.length] ??
  '';

/**
 * `given` is spread last, so even an explicit `undefined` wins, as with the `ref_id` of `thao`. Id
 * 20_001 gives ref_id 26_140_007. Each call makes its own `master`, so filling one record leaves
 * the others empty.
 */
const add = (
  person: PersonRecord,
  status: MedicalRecordStatus,
  daysAgo: number,
  given: Partial<MedicalRecordRow> = {},
) =>
  addRecord({
    personId: person.id,
    clinicId: main.id,
    ref_id: String(26_000_000 + person.id * 7),
    name: diagnosisOf(person),
    status,
    mainDoctorId: doctors.lan.id,
    treatDoctorId: doctors.anh.id,
    createdAt: at(-daysAgo, '08:20'),
    master: {},
    ...given,
  });

/** By the patient's first name. The newest stand first in the list. */
export const records = {
  /** Something of everything */
  hoa: add(people.hoa, IN_TREATMENT, 22, { id: 11_001 }),
  /** Just begun: an empty sheet, no orders, no treatment */
  minh: add(people.minh, BEING_WRITTEN, 1, { id: 11_002 }),
  thao: add(people.thao, WAITING, 1, { ref_id: undefined }),
  lan: add(people.lan, UNDER_ASSESSMENT, 2),
  nam: add(people.nam, IN_TREATMENT, 2),
  viet: add(people.viet, IN_TREATMENT, 3),
  lien: add(people.lien, IN_TREATMENT, 3),
  danh: add(people.danh, IN_TREATMENT, 4),
  phuong: add(people.phuong, IN_TREATMENT, 5),
  tu: add(people.tu, IN_TREATMENT, 6),
  dung: add(people.dung, IN_TREATMENT, 6),
  nguyen: add(people.nguyen, IN_TREATMENT, 7),
  tuyen: add(people.tuyen, IN_TREATMENT, 8),
  thanh: add(people.thanh, IN_TREATMENT, 9),
  cuc: add(people.cuc, IN_TREATMENT, 10),
  loc: add(people.loc, IN_TREATMENT, 12),
  nguyet: add(people.nguyet, IN_TREATMENT, 12),
  thinh: add(people.thinh, IN_TREATMENT, 15),
  hanh: add(people.hanh, UNDER_ASSESSMENT, 1),
  chiDung: add(people.chiDung, WAITING, 1),
  man: add(people.man, IN_TREATMENT, 40),
  /** Without birthday */
  tai: add(people.tai, IN_TREATMENT, 2),

  hieu: add(people.hieu, FINISHED, 30),
  bay: add(people.bay, FINISHED, 55),
};

const atBinhAn = {
  clinicId: binhAn.id,
  mainDoctorId: doctors.khoa.id,
  treatDoctorId: doctors.ha.id,
};
add(people.hoa, FINISHED, 400, { ...atBinhAn, name: 'Theo dõi sau cắt ruột thừa' });
// This patient has open records in both clinics, 6 days old there and 4 days old here. The row
// isn't kept in `records`, so it can only be found through the table.
add(people.dung, IN_TREATMENT, 4, atBinhAn);
