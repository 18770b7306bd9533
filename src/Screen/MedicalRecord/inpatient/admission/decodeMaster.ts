/*
 * Turns the raw master data of an admission into texts ready to show. The number codes are first
 * replaced by words, then some fields are composed from several others, and the returned function
 * looks the results up by key. The order matters, since later steps build on the words set by the
 * loop.
 */
import type { MedicalRecordMaster } from '../../../../api/records/medicalRecords';
import { PLAIN_DAY, TIME_AND_DAY } from '../../../../utils/timeFormats';
import { writtenTime } from '../../records';

const UNKNOWN = '(Chưa có thông tin)';

const yesNo = { 1: 'Có', 2: 'Không' };

/**
 * Keys are field names of the master data; each table maps the codes of that field to words.
 */
const words: Record<string, Record<number, string>> = {
  reception_location: { 1: 'Cấp cứu', 2: 'KKB', 3: 'Khoa điều trị' },
  transfer_hospital: { 1: 'Tuyến trên', 2: 'Tuyến dưới', 3: 'Chuyển khoa' },
  discharge_type: { 1: 'Ra viện', 2: 'Bỏ về' },
  surgery_status: yesNo,
  is_catastrophe: yesNo,
  is_complications: yesNo,
  treatment_results: {
    1: 'Khỏi',
    2: 'Đỡ, giảm',
    3: 'Không thay đổi',
    4: 'Nặng hơn',
    5: 'Tử vọng',
  },
  biopsy_pathology: { 1: 'Lành tính', 2: 'Nghi ngờ', 3: 'Ác tính' },
  care_option: { 1: 'Cấp một', 2: 'Cấp hai', 3: 'Cấp ba' },
};

const diets = ['Nhịn ăn', 'Lỏng', 'Cháo', 'Cơm', 'Tự do'];
const avoided = ['', 'Muối', 'Mỡ', 'Đường', 'Khác'];

type Stay = NonNullable<MedicalRecordMaster['inouts']>[number];

/** Khoa Nội • 15 giờ 09 - 6/2/2024 • 3 ngày điều trị; a stay that goes on may have no days yet. */
const stayLine = (stay?: Stay) => {
  const start = writtenTime(stay?.start_time, `HH [giờ] mm - ${PLAIN_DAY}`);
  // Compared with null so that 0 days is still written, as '0 ngày điều trị'.
  const length = stay?.days == null ? '' : `${stay.days} ngày điều trị`;
  // Without a start the whole line is dropped, even if the department is known.
  return start && [stay?.department, start, length].filter(Boolean).join(' • ');
};

const nutrition = ({ nutritional_option: diet, abstinence }: MedicalRecordMaster) => {
  const without = avoided[abstinence ?? 0];
  // Code 0 is a real diet, the first in the list, so a missing one must not fall back to 0; index
  // -1 finds nothing and is filtered out.
  return [diets[diet ?? -1], without && `Kiêng: ${without}`].filter(Boolean).join(' • ');
};

/** The form's texts by their keys, its codes in words. */
export const decodeMaster = (master: MedicalRecordMaster) => {
  // A copy, so that the record held by the query is not changed.
  const fields: Record<string, unknown> = { ...master };
  // A code that is missing or not in its table becomes undefined and later reads as unknown. Codes
  // may also come as text: '3' and 3 both find entry 3.
  for (const [key, names] of Object.entries(words)) fields[key] = names[Number(fields[key])];
  fields.surgery_status ??= '(Chưa có)';
  // Needs the word from the loop: code 1 with a `transfer_to` of 'X' gives 'Tuyến trên • X'.
  fields.transfer_hospital = [fields.transfer_hospital, master.transfer_to]
    .filter(Boolean)
    .join(' • ');
  fields.enter_department = stayLine(master.inouts?.[0]);
  fields.transfer_department = stayLine(master.inouts?.[1]);
  fields.nutritional_option = nutrition(master);
  // A time that cannot be written in the usual format is shown as it came.
  fields.reception_at = writtenTime(master.reception_at, TIME_AND_DAY) || master.reception_at;
  return (key?: string, code?: string) => {
    const parts = [key && fields[key], code && fields[code]];
    return parts.filter(Boolean).join(' • ') || UNKNOWN;
  };
};

export const isUnknown = (value: string) => value === UNKNOWN;
