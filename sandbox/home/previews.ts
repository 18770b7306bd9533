/*
 * Holds sample meetings by doctor id: three for the demo doctor, while others get an empty list.
 * The dates are worked out once, as the module loads, and don't move on while the process runs.
 */
import type { UpcomingMeeting } from '../../src/api/records/identity.ts';
import { at, day } from '../clock.ts';
import { demoAccount } from '../identity/data.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { MAIN_WORKSPACE, workspaceById } from '../identity/workspaces.ts';

const workspace_name = workspaceById(MAIN_WORKSPACE)?.name;

/**
 * The third takes the number after `mdtRoom`, which keeps it apart from the first, and names no
 * workspace.
 */
const demoMeetings: UpcomingMeeting[] = [
  {
    ...{ id: noticeTargets.mdtRoom, type: 2, repeat_type: 1, workspace_name },
    ...{ title: 'Hội chẩn nội tiết hằng ngày', time: '13:30:00' },
  },
  {
    ...{ id: noticeTargets.meetRoom, type: 1, repeat_type: 0, date: day(at(1)), workspace_name },
    ...{ title: 'Giao ban khoa Nội', time: '07:30:00' },
  },
  {
    ...{ id: noticeTargets.mdtRoom + 1, type: 2, repeat_type: 2, date: day(at(2)) },
    ...{ title: 'Hội chẩn biến chứng bàn chân', time: '15:00:00' },
  },
];

const meetings = new Map([[demoAccount('doctor').doctorId, demoMeetings]]);

export const upcomingMeetingsOf = (doctorId: number) => meetings.get(doctorId) ?? [];
