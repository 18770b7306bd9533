import { plans } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { unreadTopicsOf } from '../home/previews.ts';
import { demoAccount } from '../identity/data.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { personById } from '../patients/persons.ts';
import { type TopicRecord, topics } from './topics.ts';

const doctor = demoAccount('doctor').doctorId;

// The questions that the doctor's home shows.
for (const { ID: id, title, content, userInfo, updatedTime } of unreadTopicsOf(doctor)) {
  const plan = plans.find(({ personId }) => personById(personId)?.name === userInfo.name);
  if (!plan) continue;
  const time = new Date(updatedTime).getTime();
  topics.push({
    ...{ id, planId: plan.id, type: 8, title, content },
    ...{ createdAt: time, updatedAt: time, readBy: new Set() },
  });
}

const APPOINTMENT = 7;
const DISCUSSION = 8;
const PAID_SERVICE = 10;
const JOINED = 12;

const HOUR = 3_600_000;

/** The home of another doctor has numbers up to here. */
const FIRST_TOPIC = noticeTargets.topic + 100;

type Sample = [
  hoursAgo: number,
  type: TopicRecord['type'],
  title: string,
  content: string,
  more?: Partial<Pick<TopicRecord, 'doctorId' | 'planId' | 'readBy'>>,
];

const read = { readBy: new Set([doctor]) };
const own = { ...read, doctorId: doctor };

const samples: Sample[] = [
  [6, APPOINTMENT, 'Lịch khám trực tuyến', 'Tôi đã đặt lịch khám trực tuyến với bác sĩ.'],
  [
    23,
    DISCUSSION,
    'Chế độ ăn trong tuần',
    'Cô ghi lại bữa ăn trong 7 ngày và gửi cho tôi trước lần khám tới nhé.',
    own,
  ],
  [30, DISCUSSION, '', 'Bác sĩ ơi, tôi uống metformin trước hay sau khi ăn ạ?', read],
  [72, PAID_SERVICE, 'Gói theo dõi đường huyết', 'Tôi đã đăng ký gói theo dõi 3 tháng.', read],
  [
    5 * 24,
    DISCUSSION,
    'Chân bị tê',
    'Hai bàn chân tôi hay tê về đêm, có cần đi khám không ạ?',
    read,
  ],
  [12 * 24, 6, 'Lịch khám tại phòng khám', 'Tôi sẽ đến khám theo lịch hẹn.', read],
  [20 * 24, DISCUSSION, 'Kết quả HbA1c', 'Chỉ số đã giảm so với tháng trước, cô cố gắng nhé.', own],
  [33 * 24, DISCUSSION, 'Máy đo đường huyết', 'Que thử của tôi hết hạn, mua loại nào ạ?', read],
  [47 * 24, DISCUSSION, 'Đi du lịch', 'Tôi đi xa 5 ngày, thuốc bảo quản thế nào ạ?', read],
  [60 * 24, DISCUSSION, 'Tập thể dục', 'Tôi đi bộ buổi tối 30 phút có đủ không ạ?', read],
  [
    90 * 24,
    JOINED,
    'Bác sĩ đã tham gia',
    'Bác sĩ đã nhận lời tham gia đội ngũ chăm sóc của bạn.',
    own,
  ],
  [
    9,
    DISCUSSION,
    'Huyết áp buổi sáng',
    'Sáng nay huyết áp của tôi là 150/92, tôi có cần đo lại không ạ?',
    { planId: noticeTargets.carePlan.person_diseases_id + 1 },
  ],
];

for (const [index, [hoursAgo, type, title, content, more]] of samples.entries()) {
  const time = Date.now() - hoursAgo * HOUR;
  topics.push({
    ...{ id: FIRST_TOPIC + index, planId: noticeTargets.carePlan.person_diseases_id },
    ...{ type, title, content, createdAt: time, updatedAt: time },
    readBy: new Set(),
    ...more,
  });
}
