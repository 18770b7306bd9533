import { appointments } from '../appointments/appointments.ts';
import '../appointments/samples.ts';
import { plans } from '../carePlans/plans.ts';
import { diabetesPlan, pressurePlan } from '../carePlans/samples.ts';
import { ago, at, DAY, dayTime, last } from '../clock.ts';
import { doctors } from '../doctors/samples.ts';
import { chartOf } from '../papers/drawings.ts';
import { pdfOf } from '../papers/pdf.ts';
import type { PersonRecord } from '../patients/persons.ts';
import { people } from '../patients/samples.ts';
import { workspaces } from '../workspaces/samples.ts';
import { addDiary } from './diarySamples.ts';
import { newMedia } from './medias.ts';
import { talk } from './talk.ts';
import { editItem } from './topics.ts';

const ON_SITE = 6;
const ONLINE = 7;
const PAID_SERVICE = 10;
const JOINED = 12;

const doctor = { doctorId: doctors.anh.id };
const colleague = { doctorId: doctors.lan.id };
const partner = { doctorId: doctors.huy.id };
const patient = { personId: people.hoa.id };
const minh = { personId: people.minh.id };
const lan = { personId: people.lan.id };
const husband = { personId: people.hoasHusband.id };

const mainPlan = diabetesPlan.id;

const planOf = ({ id, name }: PersonRecord) => {
  const plan = plans.rows.find(({ personId }) => personId === id);
  if (!plan) throw new Error(`${name} has no care plan`);
  return plan.id;
};

const chart = (name: string, values: number[]) =>
  newMedia(name, chartOf('Đường huyết lúc đói (mmol/L)', values));

// What the doctor's home shows; the first one has a notice.

export const sugarTopic = talk(
  mainPlan,
  'Đường huyết buổi sáng cao',
  [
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
      'Tôi gửi ảnh biểu đồ trong máy đo. Sáng nay lên đến 14,2 ạ.',
      [chart('bieu-do-may-do.png', [9.6, 10.4, 12.4, 12.8, 13.1, 14.2])],
    ],
  ],
  { id: 8001 },
);
const pillTopic = talk(
  planOf(people.minh),
  'Quên uống thuốc huyết áp',
  [
    [
      50,
      minh,
      'Hôm qua tôi quên viên thuốc buổi tối, sáng nay hơi nhức đầu. Bây giờ tôi uống bù được không ạ?',
    ],
    [48, doctor, 'Anh đừng uống bù. Anh uống viên sáng nay như thường và đo huyết áp lúc nghỉ.'],
    [23, minh, 'Dạ, tôi đo được 142/88, đỡ nhức đầu rồi ạ.'],
  ],
  { id: 8002 },
);
const resultTopic = talk(
  planOf(people.lan),
  'Kết quả xét nghiệm mới',
  [
    [5 * DAY, lan, 'Tôi đã gửi kết quả xét nghiệm máu trong phần tài liệu, nhờ bác sĩ xem giúp.'],
    [4 * DAY, doctor, 'Tôi chưa thấy trang hai có men gan. Chị gửi lại vào đây giúp tôi.'],
    [
      3 * DAY,
      lan,
      'Dạ đây ạ.',
      [newMedia('Xét nghiệm máu.pdf', pdfOf('# Xét nghiệm máu', 'AST: 31 U/L', 'ALT: 28 U/L'))],
    ],
  ],
  { id: 8003 },
);
for (const { readBy } of [sugarTopic, pillTopic, resultTopic]) readBy.delete(doctor.doctorId);

const skinQuestions = [
  ['Nổi mẩn ngứa ở cẳng tay', 'Hai hôm nay cẳng tay tôi nổi mẩn đỏ và ngứa về đêm ạ.'],
  ['Da khô, bong tróc', 'Da chân tôi khô và bong, tôi bôi kem dưỡng nào được ạ?'],
  ['Nốt ruồi to lên', 'Nốt ruồi trên vai tôi to hơn năm ngoái, có cần cắt không ạ?'],
  ['Vết bầm lâu tan', 'Chỗ tiêm bị bầm hai tuần chưa tan, tôi có nên lo không ạ?'],
] as const;

const { thao, viet, lien, danh, phuong, tu, dung, nguyen, tuyen, thanh, cuc } = people;
const asking = [thao, viet, lien, danh, phuong, tu, dung, nguyen, tuyen, thanh, cuc];
for (const [index, person] of asking.entries()) {
  const [title, content] = skinQuestions[index % skinQuestions.length] ?? skinQuestions[0];
  const hours = (8 + index * 2) * DAY;
  const writer = { personId: person.id };
  plans.byId(planOf(person))?.team.push({ doctor_id: partner.doctorId, role: 2, is_accepted: 1 });
  const { readBy } = talk(planOf(person), title, [
    [hours + 9, writer, content],
    [hours + 5, partner, 'Anh chị chụp gần chỗ da đó dưới ánh sáng ban ngày rồi gửi cho tôi nhé.'],
    [hours, writer, 'Dạ, tôi chụp rồi gửi bác sĩ ngay.'],
  ]);
  readBy.delete(partner.doctorId);
}

// Each appointment of the main patient has a topic of its own, and one that costs nothing.
for (const { id: appt_id, ...visit } of appointments.rows) {
  const isShown = visit.personId === people.hoa.id || visit.invoice?.price === 0;
  if (!isShown || !visit.planId || visit.doctorId !== doctor.doctorId) continue;
  const { method, start, createdAt, personId, planId } = visit;
  const [type, title, content] =
    method === 1
      ? ([ON_SITE, 'Lịch khám tại phòng khám', 'Tôi sẽ đến khám theo lịch hẹn.'] as const)
      : ([ONLINE, 'Lịch khám trực tuyến', 'Tôi đã đặt lịch khám trực tuyến với bác sĩ.'] as const);
  const attach = { method, start_time: dayTime(start), invoice: { appt_id } };
  talk(planId, title, [[createdAt, { personId }, content]], { type, attach });
}

const food = talk(mainPlan, 'Chế độ ăn trong tuần', [
  [40, doctor, 'Cô ghi lại bữa ăn trong 7 ngày.'],
  [23, patient, 'Dạ, tôi ghi từ hôm nay ạ.'],
]);
editItem(food, 'Cô ghi lại bữa ăn trong 7 ngày và gửi cho tôi.', ago(39));
editItem(food, 'Cô ghi lại bữa ăn trong 7 ngày và gửi cho tôi trước lần khám tới nhé.', ago(38));

talk(mainPlan, null, [[30, patient, 'Bác sĩ ơi, tôi uống metformin trước hay sau khi ăn ạ?']]);
talk(
  mainPlan,
  'Gói theo dõi đường huyết',
  [[3 * DAY, patient, 'Tôi đã đăng ký gói theo dõi 3 tháng.']],
  {
    type: PAID_SERVICE,
    attach: {
      method: 2,
      start_time: dayTime(at(-2, '09:00')),
      service_name: 'Theo dõi đường huyết tại nhà 3 tháng',
      clinic_name: workspaces.main.name,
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
talk(pressurePlan.id, 'Huyết áp buổi sáng', [
  [last('06:55'), patient, 'Sáng nay huyết áp của tôi là 152/88, tôi có cần đo lại không ạ?'],
]);

addDiary(mainPlan, { patient, husband, doctor, colleague });
