/*
 * Turns a short list of names into patient accounts with ids and, where a sex is given, a
 * portrait.
 */
import type { StoredPath } from '../../src/api/records/identity.ts';
import { patientPortrait, type Sex } from './portraits.ts';

/** A patient who has the patients' app: he can be called and written to. */
export type PatientAccount = { id: number; name: string; avatar: StoredPath | null };

/**
 * Ids follow the position in the list: the first row is 3001, and the sixth is 3006 and has no
 * picture. New rows belong at the end, because one put in between would shift the ids after it,
 * and with them the seeds of the portraits.
 */
const FIRST_ACCOUNT = 3001;

/** Those without a sex here have no picture. */
const rows: [name: string, sex?: Sex][] = [
  ['Nguyễn Thị Hoa', 'nu'],
  ['Trần Văn Minh', 'nam'],
  ['Lê Thị Lan', 'nu'],
  ['Võ Thành Nam', 'nam'],
  ['Đặng Thu Thảo', 'nu'],
  ['Bùi Quốc Việt'],
  ['Phan Thị Bích Liên', 'nu'],
  ['Huỳnh Công Danh', 'nam'],
  ['Ngô Kim Phượng'],
  ['Dương Văn Tư', 'nam'],
  ['Lý Mỹ Dung', 'nu'],
  ['Hồ Sĩ Nguyên'],
  ['Đỗ Thị Thanh Tuyền', 'nu'],
  ['Trương Công Thành', 'nam'],
  ['Mai Thị Cúc'],
  ['Nguyễn Hữu Lộc', 'nam'],
  ['Cao Thị Ánh Nguyệt', 'nu'],
  ['Phạm Đức Thịnh'],
  ['Vũ Thị Hạnh', 'nu'],
  ['Lâm Chí Dũng', 'nam'],
  ['Tạ Thị Mận'],
  ['Đinh Trọng Hiếu', 'nam'],
  ['Châu Ngọc Ánh', 'nu'],
  ['Trịnh Văn Quý'],
];

export const patientAccounts: PatientAccount[] = rows.map(([name, sex], index) => {
  const id = FIRST_ACCOUNT + index;
  return { id, name, avatar: sex ? patientPortrait(sex, String(id)) : null };
});
