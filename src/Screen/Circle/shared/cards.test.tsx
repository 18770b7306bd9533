/*
 * Checks what the schedule card, the newest topic card and `memberTexts` make of awkward data: a
 * session that runs past midnight, an anonymous author, and members whose details are spread over
 * several places. The language is set back to English before each test, as the first one switches
 * it while a card is on screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { CircleTopic } from '../../../api/records/forum';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import { changeLanguage } from '../../../i18n/i18n';
import { memberTexts } from './memberTexts';
import { NewestTopicCard } from './NewestTopicCard';
import { ScheduleCard } from './ScheduleCard';

beforeEach(() => changeLanguage('en'));

const speaker = (name: string) => ({ doctor_id: 1, user_id: 2, user_speaker: { name } });

/**
 * Ends at 00:30 on the next day and has five speakers, three more than there are pictures. Months
 * count from 0 in `Date`, so 11 is December.
 */
const session: CircleSchedule = {
  id: 1,
  circle_id: 2,
  status: 2,
  allow_notify: 1,
  create_by_info: { id: 3 },
  title: 'Cấp cứu ban đêm',
  duration: 60,
  schedule_date: new Date(2026, 11, 7, 23, 30).getTime(),
  circle_schedule_language: [{ Lang: 2, title: 'Emergencies at night' }],
  circle_schedule_speakers: ['Lan', 'Đức', 'Mai', 'Ngọc', 'Anh'].map(speaker),
};

it('tells when a session ends past midnight, who speaks, and its name in the app’s language', async () => {
  await changeLanguage('vi');
  render(<ScheduleCard item={session} onPress={() => {}} />);
  for (const words of ['Cấp cứu ban đêm', 'Thứ hai - 23:30 đến 00:30', 'Th12', '07', '+3'])
    screen.getByText(words);
  // The card stays mounted, so this also proves that it renders anew when the language changes.
  await act(() => changeLanguage('en'));
  for (const words of ['Emergencies at night', 'Monday - 23:30 to 00:30', 'Dec'])
    screen.getByText(words);
});

it('gives nobody away who has asked anonymously', () => {
  const post = {
    id: 1,
    circle_id: 2,
    title: null,
    description: '<p>Liều &lt; 4&nbsp;mg?</p><p>Xin cảm ơn</p>',
    is_incognito: 2,
    user: { id: 3, name: 'Trần Anh Đức', avatar: 'avatars/duc.png' },
    created_at: new Date().toISOString(),
  } as CircleTopic;
  const { toJSON } = render(<NewestTopicCard data={post} />);
  screen.getByText('Anonymous');
  // The dot in `4.mg` accepts the non-breaking space that `&nbsp;` stands for.
  screen.getByText(/^Liều < 4.mg\?\s+Xin cảm ơn$/);
  // The whole rendered tree is searched, not just its texts, so the path of the author's picture
  // would be caught too.
  expect(JSON.stringify(toJSON())).not.toMatch(/Đức|duc\.png/);
});

// First, a translated name wins, but an empty translated job gives way to the original. Second, an
// email address comes before the name on the membership. Third, an empty workplace in `user_info`
// falls through to the one in `doctor`.
it('finds a name for members of every kind', () => {
  const multilang = [{ lang: 2 as const, name: 'Dr. Lan', job_title: '' }];
  const doctor_infor = { id: 1, chuc_vu: 'Trưởng khoa' };
  expect([
    memberTexts({ user_info: { name: 'Lan', multilang, doctor_infor } }),
    memberTexts({ user_info: { email: 'a@b.vn' }, name: 'Ai' }).name,
    memberTexts({
      user_info: { doctor_infor: { id: 0, work: '' } },
      name: 'Ai',
      doctor: { id: 1, work: 'Minh Tâm' },
    }),
  ]).toEqual([
    { name: 'Dr. Lan', job: 'Trưởng khoa', workplace: '' },
    'a@b.vn',
    { name: 'Ai', job: '', workplace: 'Minh Tâm' },
  ]);
});
