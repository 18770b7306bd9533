import { appointments } from '../appointments/appointments.ts';
import '../appointments/sampleAppointments.ts';
import { plans } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { dayTime } from '../clock.ts';
import { drawChart } from '../documents/drawings.ts';
import { pdfOf } from '../documents/pdf.ts';
import { demoAccount } from '../identity/data.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { persons } from '../patients/persons.ts';
import { addDiary } from './diary.ts';
import { newMedia } from './medias.ts';
import { hoursBack, talk } from './talk.ts';
import { editItem } from './topics.ts';

const { person_diseases_id: mainPlan, person_id: mainPatient } = noticeTargets.carePlan;
const ON_SITE = 6;
const ONLINE = 7;
const PAID_SERVICE = 10;
const JOINED = 12;
const DAY = 24;

const doctor = { doctorId: demoAccount('doctor').doctorId };
const colleague = { doctorId: demoAccount('lan.pham').doctorId };
const partner = { doctorId: demoAccount('partner').doctorId };
const patient = { personId: mainPatient };
const husband = {
  personId: persons.find(({ parent_type }) => parent_type === 'Chồng')?.id ?? mainPatient,
};

const chart = (name: string, values: number[]) =>
  newMedia(name, drawChart('Đường huyết lúc đói (mmol/L)', values));

const planOf = (place: number) => {
  const plan = plans.find(({ personId }) => personId === persons[place]?.id);
  if (!plan) throw new Error(`Patient ${place} has no care plan`);
  return plan.id;
};

const patientAt = (place: number) => ({ personId: persons[place]?.id ?? 0 });

// What the doctor's home shows; the first one has a notice.
const unread = [
  talk(mainPlan, 'Đường huyết buổi sáng cao', [
    [
      26,
      patient,
      'Thưa bác sĩ, ba hôm nay đường huyết lúc đói của tôi trên 12. Tôi có cần tăng thuốc không?',
    ],
    [22, doctor, 'Cô chưa tăng thuốc nhé. Tối qua cô ăn gì và uống thuốc lúc mấy giờ?'],
    [
      5,
      patient,
      'Dạ tôi ăn một bát cơm với cá kho, uống thuốc lúc 9 giờ tối. Khuya tôi có ăn thêm quả chuối.',
    ],
    [4.5, colleague, 'Cô bỏ bữa khuya và đo lại ba buổi sáng liền giúp chúng tôi.'],
    [4, patient, 'Cảm ơn bác sĩ!'],
    [
      10 / 60,
      patient,
      'Tôi gửi ảnh biểu đồ trong máy đo. Sáng nay còn 9,8 rồi ạ.',
      [chart('bieu-do-may-do.png', [12.4, 12.8, 13.1, 11.2, 10.4, 9.8])],
    ],
  ]),
  talk(planOf(1), 'Quên uống thuốc huyết áp', [
    [
      50,
      patientAt(1),
      'Hôm qua tôi quên viên thuốc buổi tối, sáng nay hơi nhức đầu. Bây giờ tôi uống bù được không ạ?',
    ],
    [48, doctor, 'Anh đừng uống bù. Anh uống viên sáng nay như thường và đo huyết áp lúc nghỉ.'],
    [23, patientAt(1), 'Dạ, tôi đo được 142/88, đỡ nhức đầu rồi ạ.'],
  ]),
  talk(planOf(2), 'Kết quả xét nghiệm mới', [
    [
      5 * DAY,
      patientAt(2),
      'Tôi đã gửi kết quả xét nghiệm máu trong phần tài liệu, nhờ bác sĩ xem giúp.',
    ],
    [4 * DAY, doctor, 'Tôi chưa thấy trang hai có men gan. Chị gửi lại vào đây giúp tôi.'],
    [
      3 * DAY,
      patientAt(2),
      'Dạ đây ạ.',
      [newMedia('Xét nghiệm máu.pdf', pdfOf('# Xét nghiệm máu', 'AST: 31 U/L', 'ALT: 28 U/L'))],
    ],
  ]),
];
for (const { readBy } of unread) readBy.delete(doctor.doctorId);

const skinQuestions = [
  ['Nổi mẩn ngứa ở cẳng tay', 'Hai hôm nay cẳng tay tôi nổi mẩn đỏ và ngứa về đêm ạ.'],
  ['Da khô, bong tróc', 'Da chân tôi khô và bong, tôi bôi kem dưỡng nào được ạ?'],
  ['Nốt ruồi to lên', 'Nốt ruồi trên vai tôi to hơn năm ngoái, có cần cắt không ạ?'],
  ['Vết bầm lâu tan', 'Chỗ tiêm bị bầm hai tuần chưa tan, tôi có nên lo không ạ?'],
] as const;

for (let place = 4; place < 15; place++) {
  const [title, content] = skinQuestions[place % skinQuestions.length] ?? skinQuestions[0];
  const hours = place * 2 * DAY;
  const { readBy } = talk(planOf(place), title, [
    [hours + 9, patientAt(place), content],
    [hours + 5, partner, 'Anh chị chụp gần chỗ da đó dưới ánh sáng ban ngày rồi gửi cho tôi nhé.'],
    [hours, patientAt(place), 'Dạ, chiều nay tôi chụp rồi gửi bác sĩ.'],
  ]);
  readBy.delete(partner.doctorId);
}

// Each appointment of the main patient has a topic of its own, and one that costs nothing.
for (const { id: appt_id, ...visit } of appointments) {
  const isShown = visit.personId === mainPatient || visit.invoice?.price === 0;
  if (!isShown || !visit.planId || visit.doctorId !== doctor.doctorId) continue;
  const { method, start, createdAt, personId, planId } = visit;
  const hours = (Date.now() - createdAt.getTime()) / 3_600_000;
  const [type, title, content] =
    method === 1
      ? ([ON_SITE, 'Lịch khám tại phòng khám', 'Tôi sẽ đến khám theo lịch hẹn.'] as const)
      : ([ONLINE, 'Lịch khám trực tuyến', 'Tôi đã đặt lịch khám trực tuyến với bác sĩ.'] as const);
  const attach = { method, start_time: dayTime(start), invoice: { appt_id } };
  talk(planId, title, [[hours, { personId }, content]], { type, attach });
}

const food = talk(mainPlan, 'Chế độ ăn trong tuần', [
  [40, doctor, 'Cô ghi lại bữa ăn trong 7 ngày.'],
  [23, patient, 'Dạ, tôi ghi từ hôm nay ạ.'],
]);
editItem(food, 'Cô ghi lại bữa ăn trong 7 ngày và gửi cho tôi.', hoursBack(39));
editItem(
  food,
  'Cô ghi lại bữa ăn trong 7 ngày và gửi cho tôi trước lần khám tới nhé.',
  hoursBack(38),
);

talk(mainPlan, null, [[30, patient, 'Bác sĩ ơi, tôi uống metformin trước hay sau khi ăn ạ?']]);
talk(
  mainPlan,
  'Gói theo dõi đường huyết',
  [[3 * DAY, patient, 'Tôi đã đăng ký gói theo dõi 3 tháng.']],
  {
    type: PAID_SERVICE,
    attach: {
      method: 2,
      start_time: dayTime(new Date(hoursBack(2 * DAY))),
      service_name: 'Theo dõi đường huyết tại nhà 3 tháng',
      clinic_name: 'Khoa Nội – Bệnh viện Đa khoa Minh Tâm',
      price: 900_000,
    },
  },
);
talk(mainPlan, 'Chân bị tê', [
  [
    5 * DAY,
    patient,
    'Hai bàn chân tôi hay tê về đêm, có cần đi khám không ạ?',
    [
      chart('nhat-ky-tuan-1.png', [9.1, 8.7, 9.4, 8.9, 8.2, 8.5]),
      chart('nhat-ky-tuan-2.png', [8.4, 8.8, 8.1, 7.9, 8.3, 8]),
      chart('nhat-ky-tuan-3.png', [8.1, 7.8, 7.9, 7.4, 7.6, 7.3]),
    ],
  ],
]);
talk(mainPlan, 'Nhờ bác sĩ xem giúp vợ tôi', [
  [12 * DAY, husband, 'Nhà tôi hay chóng mặt khi đứng dậy, có phải do thuốc huyết áp không ạ?'],
  [11 * DAY, doctor, 'Anh đo huyết áp cho cô lúc nằm và sau khi đứng 1 phút rồi báo tôi nhé.'],
]);
talk(mainPlan, 'Máy đo đường huyết', [
  [
    33 * DAY,
    patient,
    'Que thử của tôi hết hạn, mua loại nào ạ? Tôi gửi tờ hướng dẫn của máy.',
    [
      newMedia('Huong dan may do.pdf', pdfOf('# Máy đo đường huyết', 'Dùng que thử cùng hãng.')),
      newMedia('so-may.txt', Buffer.from('GM-2207-118\n')),
      chart('man-hinh-may.png', [7.4, 7.9, 8.3]),
    ],
  ],
  [32 * DAY, doctor, 'Cô mua que cùng hãng với máy, xem hạn dùng trên nắp lọ.'],
]);
talk(
  mainPlan,
  'Bác sĩ đã tham gia',
  [[90 * DAY, doctor, 'Bác sĩ đã nhận lời tham gia đội ngũ chăm sóc của bạn.']],
  { type: JOINED },
);
talk(mainPlan + 1, 'Huyết áp buổi sáng', [
  [9, patient, 'Sáng nay huyết áp của tôi là 150/92, tôi có cần đo lại không ạ?'],
]);

addDiary(mainPlan, { patient, husband, doctor, colleague });
