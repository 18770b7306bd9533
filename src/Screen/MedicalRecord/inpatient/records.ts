/*
 * Turns inpatient data into the Vietnamese texts and small tables that the screens show. Codes are
 * looked up in keyed objects, and one without an entry gets a fallback or is left out instead of
 * failing. Lines are built from a list of parts whose empty ones are filtered out before joining,
 * so a missing value leaves no stray separator. Medicines are filtered by type and then listed by
 * `namesOf`. The catalogue and the file kinds both point to documents through `DocumentKind`.
 */
import type {
  EmrRecentFile,
  EmrTreatment,
  MedicalRecord,
} from '../../../api/records/medicalRecords';
import { ageInYears, youngAge } from '../../../utils/age';
import { Colors } from '../../../utils/colors';
import { wordsOf, writtenTime } from '../records';

const statuses: Record<string, { label: string; color: string }> = {
  0: { label: 'Đang chờ', color: Colors.orange_495 },
  1: { label: 'Đang làm Bệnh Án', color: Colors.green_470 },
  2: { label: 'Đang đánh giá', color: Colors.orange_295 },
  3: { label: 'Đang điều trị', color: Colors.blue_450 },
};

const finished = { label: 'Kết thúc điều trị', color: Colors.gray_600 };

/**
 * `String` lets 3 and '3' find the same entry. A code outside 0 to 3, null or undefined reads as
 * finished.
 */
export const statusOf = ({ status }: { status?: unknown }) => statuses[String(status)] ?? finished;

const youngUnits = { monthsOld: 'tháng tuổi', daysOld: 'ngày tuổi' };

/** Vietnamese in every language, like the line around it */
const ageOf = (birthday: string) => {
  // Without an answer from `youngAge` the age is given in years. A count of 8 with the unit
  // `monthsOld` becomes '8 tháng tuổi'.
  const young = youngAge(birthday);
  return young ? `${young.count} ${youngUnits[young.unit]}` : `${ageInYears(birthday)} tuổi`;
};

/** Nobody is called a woman because the hospital hasn't said. */
const genders: Partial<Record<number, string>> = { 1: 'Nam', 2: 'Nữ' };

/** Nguyễn Thị Hoa - Nữ - 1968 (58 tuổi) */
export const patientText = ({ person }: MedicalRecord) => {
  // Without a name the whole line stays empty, even if gender and birthday are known.
  if (!person?.name) return '';
  // An empty year also stops the `&&` below before `ageOf`, so no age is worked out from a
  // birthday that gave no year.
  const year = writtenTime(person.birthday, 'YYYY');
  return [
    person.name,
    genders[Number(person.gender)],
    year && `${year} (${ageOf(person.birthday)})`,
  ]
    .filter(Boolean)
    .join(' - ');
};

export const bedText = ({ medical_record_master: master }: MedicalRecord) =>
  [master?.admission_room, master?.admission_bed].filter(Boolean).join(' ');

/** A line for each */
export const namesOf = (things?: { name: string }[] | null) =>
  (things ?? []).map(({ name }) => `• ${wordsOf(name) || '(Không có tên)'}`).join('\n');

/**
 * A medicine whose type is neither of these two shows up in neither list.
 */
const PRESCRIBED = 1;
const OWN = 2;

/**
 * `Number` matches '1' as well as 1. Without medicines the filter gives undefined, which `namesOf`
 * turns into an empty string.
 */
const medicinesOf = ({ medicines }: EmrTreatment, type: number) =>
  namesOf(medicines?.filter((medicine) => Number(medicine.type) === type));

export const prescribedOf = (sheet: EmrTreatment) => medicinesOf(sheet, PRESCRIBED);
export const ownMedicinesOf = (sheet: EmrTreatment) => medicinesOf(sheet, OWN);

/** Those that can be read here */
export type DocumentKind = 'admission' | 'laboratory' | 'imaging' | 'treatment';

export type CatalogueEntry = {
  name: string;
  target?: DocumentKind;
  children?: { name: string; isFolder?: boolean }[];
};

const admission: CatalogueEntry = { name: 'Bệnh án vào viện', target: 'admission' };
const laboratory: CatalogueEntry = { name: 'Xét Nghiệm/ CLS', target: 'laboratory' };

const forms: CatalogueEntry = {
  name: 'Biểu mẫu hành chính',
  children: [
    { name: 'Chuyển tuyến' },
    { name: 'Giấy hẹn khám lại' },
    { name: 'Giấy chứng nhân nghỉ việc hưởng BHXH' },
    { name: 'Giấy ra viện', isFolder: true },
    { name: 'Giấy cam kết' },
  ],
};

/**
 * These are the same objects as in `allEntries`, so an edit to one of them shows in both lists.
 */
export const mainEntries = [admission, laboratory, forms];

export const allEntries: CatalogueEntry[] = [
  admission,
  laboratory,
  { name: 'Chẩn đoán hình ảnh', target: 'imaging' },
  { name: 'Biên Bản Hội Chẩn' },
  { name: 'Phiếu sơ kết điều trị' },
  { name: 'Tóm tắt thông qua mổ' },
  { name: 'Phiếu phẫu thuật/ thủ thuật' },
  { name: 'Phiếu khám gây mê trước mổ' },
  { name: 'Phiếu gây mê hồi sức' },
  { name: 'Phiếu Điều trị', target: 'treatment' },
  { name: 'Phiếu chăm sóc' },
  { name: 'Phiếu theo dõi chức năng sống' },
  { name: 'Đánh giá dinh dưỡng' },
  { name: 'Phiếu công khai thuốc và dịch vụ y tế' },
  forms,
];

const fileKinds: Record<number, { title: string; target: DocumentKind }> = {
  1: { title: 'Bệnh án vào viện', target: 'admission' },
  2: { title: 'Xét nghiệm CLS', target: 'laboratory' },
  3: { title: 'Chẩn đoán hình ảnh', target: 'imaging' },
  10: { title: 'Phiếu điều trị', target: 'treatment' },
};

/**
 * An unlisted type still gets a title, but no target, so callers must allow for a file that leads
 * nowhere.
 */
export const kindOfFile = ({ entry_type }: EmrRecentFile) =>
  fileKinds[entry_type] ?? { title: 'Chưa xác định', target: undefined };
