import type { HomeTopic, UpcomingMeeting } from '../../src/api/records/identity.ts';
import { at, day } from '../clock.ts';
import { demoAccount } from '../identity/data.ts';
import { patientAccounts } from '../identity/patientAccounts.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { MAIN_WORKSPACE, workspaceById } from '../identity/workspaces.ts';

const questions: [title: string, content: string][] = [
  [
    'Đường huyết buổi sáng cao',
    'Thưa bác sĩ, ba hôm nay đường huyết lúc đói của tôi trên 12. Tôi có cần tăng thuốc không?',
  ],
  [
    'Quên uống thuốc huyết áp',
    'Hôm qua tôi quên viên thuốc buổi tối, sáng nay hơi nhức đầu. Bây giờ tôi uống bù được không ạ?',
  ],
  [
    'Kết quả xét nghiệm mới',
    'Tôi đã gửi kết quả xét nghiệm máu trong phần tài liệu, nhờ bác sĩ xem giúp.',
  ],
  ['Đau khớp gối', 'Gối phải sưng và đau khi lên cầu thang, tôi nên nghỉ hay vẫn đi bộ ạ?'],
  ['Hỏi về chế độ ăn', 'Người tiểu đường có ăn được xoài không thưa bác sĩ?'],
];

const MINUTES_AGO = [10, 23 * 60, 3 * 24 * 60];

const unreadTopics = (count: number): HomeTopic[] =>
  patientAccounts.slice(0, count).map(({ name, avatar }, index) => {
    const id = noticeTargets.topic + index;
    const [title, content] = questions[index % questions.length] ?? ['', ''];
    const minutes = MINUTES_AGO[index] ?? index * 2 * 24 * 60;
    return {
      ...{ topic_id: id, ID: id, userInfo: { name, avatar }, doctorRead: 0, title, content },
      updatedTime: new Date(Date.now() - minutes * 60_000).toISOString(),
    };
  });

const topics = new Map([
  [demoAccount('doctor').doctorId, unreadTopics(3)],
  [demoAccount('partner').doctorId, unreadTopics(11)],
]);

/** The patients' questions that a doctor hasn't read. */
export const unreadTopicsOf = (doctorId: number) => topics.get(doctorId) ?? [];

const workspace_name = workspaceById(MAIN_WORKSPACE)?.name;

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
