import type { EmrRecentFile } from '../../src/api/records/medicalRecords.ts';
import { ago } from '../clock.ts';
import { records } from './samples.ts';

const seconds = (hoursAgo: number) => Math.floor(ago(hoursAgo).getTime() / 1000);

const ADMISSION = 1;
const LABORATORY = 2;
const IMAGING = 3;
const TREATMENT = 10;

/** The latest documents of a record, as the hospital's document service tells them. */
export const recentFiles = new Map<number, EmrRecentFile[]>([
  [
    records.hoa.id,
    [
      {
        entry_type: TREATMENT,
        entry_title: 'Phiếu điều trị buổi sáng',
        entry_date: seconds(1),
        entry_author_name: 'Nguyễn Minh Anh',
      },
      { entry_type: LABORATORY, entry_date: seconds(3), entry_author_name: 'Khưu Yến Nhi' },
      { entry_type: IMAGING, entry_date: seconds(20), entry_author_name: 'Đỗ Gia Khánh' },
      { entry_type: ADMISSION, entry_date: seconds(26), entry_author_name: 'Dương Ngọc Sơn' },
    ],
  ],
  [records.minh.id, [{ entry_type: 7, entry_author_name: 'Phạm Thị Ngọc Lan' }]],
]);
