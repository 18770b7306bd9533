import type { CircleSchedule } from '../../src/api/records/liveStreams.ts';
import { circles } from '../circles/circles.ts';
import { FIRST_CIRCLE, LARGE_CIRCLE, OPEN_CIRCLE } from '../circles/samples.ts';
import { at, MINUTE, now } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { patientAccounts } from '../patients/persons.ts';
import { actor } from '../videoRooms/actor.ts';
import { setCast } from '../videoRooms/cast.ts';
import { meetingOf, openCircleRooms, setOnAir } from './circleRooms.ts';
import { sessions } from './sessions.ts';

const { anh, lan, duc, mai, ngoc, quynh } = doctors;
/** Something runs whenever the app is tried. */
const running = new Date(now().getTime() - 10 * MINUTE);

type Sample = {
  id?: number;
  circle: number;
  start: Date;
  minutes: number;
  title: string;
  content?: string;
  speakers?: Doctor[];
  by?: Doctor;
  isDraft?: boolean;
  isReminded?: boolean;
  translations?: CircleSchedule['circle_schedule_language'];
};

const samples: Sample[] = [
  {
    id: 32_101,
    circle: FIRST_CIRCLE,
    start: running,
    minutes: 480,
    speakers: [lan, anh],
    title: 'Ca lâm sàng: hạ đường huyết tái diễn',
    content: 'Một người đàn ông 41 tuổi ngất ba lần trong tháng. Cùng tìm nguyên nhân.',
  },
  {
    circle: FIRST_CIRCLE,
    start: at(3, '20:00'),
    minutes: 60,
    speakers: [anh],
    title: 'Đọc kết quả siêu âm tuyến giáp',
    content: 'Phân loại TI-RADS qua mười hình ảnh thật.',
  },
  {
    circle: OPEN_CIRCLE,
    start: running,
    minutes: 480,
    speakers: [ngoc],
    isReminded: true,
    title: 'Ăn gì khi đường huyết cao?',
    content:
      'Chọn món cho bữa sáng, cách đọc nhãn thực phẩm và những thay đổi nhỏ có ích ngay hôm nay.\n\nMời gửi câu hỏi trong phần trò chuyện.',
    translations: [
      { lang: 2, title: 'What to eat when your blood sugar is high' },
      { Lang: 3, title: 'Que manger quand la glycémie est élevée ?' },
    ],
  },
  {
    circle: OPEN_CIRCLE,
    start: at(2, '09:00'),
    minutes: 90,
    speakers: [duc, lan, mai, ngoc, anh],
    by: duc,
    title: 'Hỏi đáp cùng bác sĩ tim mạch',
    content: 'Năm bác sĩ trả lời câu hỏi của người bệnh và gia đình.',
  },
  {
    circle: OPEN_CIRCLE,
    start: at(2, '15:00'),
    minutes: 45,
    speakers: [mai, ngoc],
    title: 'Tập thở và đi bộ mỗi ngày',
    isDraft: true,
  },
  {
    circle: OPEN_CIRCLE,
    start: at(2, '23:30'),
    minutes: 60,
    title: 'Khi nào cần đi cấp cứu ban đêm?',
  },
  {
    circle: OPEN_CIRCLE,
    start: at(5, '19:30'),
    minutes: 45,
    speakers: [mai],
    title: 'Chăm sóc bàn chân tại nhà',
  },
  {
    circle: OPEN_CIRCLE,
    start: at(-7, '19:30'),
    minutes: 60,
    speakers: [ngoc],
    title: 'Máy đo đường huyết: dùng sao cho đúng?',
  },
  {
    circle: OPEN_CIRCLE,
    start: at(-6, '19:30'),
    minutes: 60,
    speakers: [duc],
    title: 'Huyết áp và đái tháo đường',
  },
  {
    id: 32_201,
    circle: LARGE_CIRCLE,
    start: running,
    minutes: 480,
    speakers: [quynh],
    by: quynh,
    title: 'Dùng bình xịt định liều đúng cách',
  },
];

for (const { circle, start, minutes, speakers = [], by = anh, ...sample } of samples)
  sessions.add({
    id: sample.id,
    circle_id: circle,
    schedule_date: start.getTime(),
    duration: minutes,
    title: sample.title,
    content: sample.content,
    status: sample.isDraft ? 1 : 2,
    circle_schedule_language: sample.translations,
    createdBy: accountOf(by).id,
    speakerIds: speakers.map((speaker) => accountOf(speaker).id),
    remindedIds: sample.isReminded ? [accountOf(anh).id] : [],
  });

for (const circle of circles.rows) openCircleRooms(circle);

setCast(meetingOf(FIRST_CIRCLE), [
  actor(accountOf(lan), { clip: 'person-1', says: [[6, 'Chúng ta bắt đầu nhé.']] }),
  actor(accountOf(duc), { clip: 'person-2', comesAfter: 2 }),
]);

const viewer = (index: number, says: [number, string][]) => {
  const { id, name = '', avatar } = patientAccounts[index] ?? {};
  return { name, role: 'hls-viewer', accountId: id, metadata: { avatar: avatar ?? '' }, says };
};
for (const id of [OPEN_CIRCLE, LARGE_CIRCLE])
  setCast(`circle-live-${id}`, [
    actor(accountOf(id === OPEN_CIRCLE ? ngoc : quynh), { role: 'broadcaster' }),
    viewer(0, [[4, 'Chào bác sĩ, em nghe rõ ạ.']]),
    viewer(1, [[9, 'Buổi sáng ăn xôi có được không ạ?']]),
  ]);

const onAir = circles.byId(OPEN_CIRCLE);
if (onAir) setOnAir(onAir, true);
