import type { HomeBedSummary } from '../../src/api/records/beds.ts';
import type { UpcomingMeeting } from '../../src/api/records/workspaces.ts';
import { at, day } from '../clock.ts';
import { doctors } from '../doctors/samples.ts';
import { workspaces } from '../workspaces/samples.ts';

const workspace_name = workspaces.main.name;

export const dailyCaseMeeting: UpcomingMeeting = {
  ...{ id: 9001, type: 2, repeat_type: 1, workspace_name },
  ...{ title: 'Hội chẩn nội tiết hằng ngày', time: '13:30:00' },
};
export const handover: UpcomingMeeting = {
  ...{ id: 9501, type: 1, repeat_type: 0, date: day(at(1)), workspace_name },
  ...{ title: 'Giao ban khoa Nội', time: '07:30:00' },
};
const footMeeting: UpcomingMeeting = {
  ...{ id: 9002, type: 2, repeat_type: 2, date: day(at(2)) },
  ...{ title: 'Hội chẩn biến chứng bàn chân', time: '15:00:00' },
};

/** By doctor */
export const meetings = new Map([[doctors.anh.id, [dailyCaseMeeting, handover, footMeeting]]]);

/** By workspace */
export const bedSummaries = new Map<number, HomeBedSummary>([
  [workspaces.main.id, { total_patient: 14, empty_bed_count: 94 }],
  [workspaces.binhAn.id, { total_patient: 3, empty_bed_count: 9 }],
]);
