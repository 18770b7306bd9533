/*
 * Fills the sandbox with notices when it is loaded. Each sample is a tuple of moment, kind, data
 * and perhaps a read mark, and `give` turns such tuples into stored notices for one doctor. One
 * doctor gets the whole list, three others just the campaigns out of it. The data takes ids from
 * the samples of appointments, care plans, meetings, circles and topics, so those modules have to
 * run first, which importing them ensures.
 */
import type { Notice } from '../../src/api/records/notices.ts';
import { clinicVisit, nextVisit, transferred } from '../appointments/samples.ts';
import { diabetesPlan } from '../carePlans/samples.ts';
import { FIRST_CIRCLE } from '../circles/samples.ts';
import { at, DAY, last, momentOf, type When } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { dailyCaseMeeting } from '../meetings/mdtRoomSamples.ts';
import { handover } from '../meetings/meetRoomSamples.ts';
import { addPage } from '../storage.ts';
import { sugarTopic } from '../topics/samples.ts';
import { type NoticeName, storeNotice } from './notices.ts';

/**
 * Shared pieces of data, spread into the samples below, so that their ids match records from the
 * other sample modules.
 */
const online = { appt_id: nextVisit.id, method: 2 } as const;
const clinic = { appt_id: clinicVisit.id, method: 1 } as const;
const invoice = { invoice_id: transferred.id, invoice_token: transferred.token };
const carePlan = { person_diseases_id: diabetesPlan.id, person_id: diabetesPlan.personId };

/**
 * The campaign sample below puts `storage/` before what this returns. With that prefix the
 * notification requests make a full address of it; without it they would pass the bare path on.
 */
const page = addPage(
  'pages/tiem-chung.html',
  Buffer.from(`<!doctype html><html lang="vi"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>Tuần lễ tiêm chủng</title>
<body style="font:16px/1.6 sans-serif;margin:24px;color:#1d2939"><h1>Tuần lễ tiêm chủng</h1>
<p>Từ thứ Hai, các phòng khám tham gia ZEVA mở thêm khung giờ tư vấn và tiêm vắc-xin cúm mùa cho
người trên 65 tuổi và người có bệnh nền.</p></body></html>`),
);

/**
 * The moment is whatever `momentOf` takes: a plain number, a multiple of `DAY`, or the result of
 * `at` or `last`. Leaving out the last element passes `isRead` as undefined.
 */
type Sample = [when: When, name: NoticeName, data: Notice['data'], isRead?: boolean];

/**
 * The order needn't follow time: each row brings its own moment, and the list request sorts by
 * creation.
 */
const samples: Sample[] = [
  // Without a title the app shows one of its own, by the kind of appointment.
  [0.6, 'NewAppointmentPatientNotify', { ...online, body: 'Nguyễn Thị Hoa vừa đặt lịch hẹn.' }],
  [1.5, 'NewAppointmentDoctorNotify', { ...clinic, body: 'Lịch khám mới tại phòng khám.' }],
  [3, 'InvoicePatientPaidNotify', { ...invoice, title: 'Bệnh nhân đã gửi ảnh chuyển khoản' }],
  [26, 'AppointmentPatientAcceptNotify', { ...clinic, title: 'Bệnh nhân đã xác nhận lịch hẹn' }],
  [27, 'AppointmentPatientCancelNotify', { method: 2, body: 'Bệnh nhân bận việc gia đình.' }, true],
  [29, 'SendIndicationCheckinNotify', { body: 'Có chỉ định mới cần thực hiện.' }, true],
  [30, 'PatientSendRequestToDoctorNotify', { body: 'Lê Thị Lan muốn được tư vấn.' }],
  [31 * DAY, 'RequestPatientRejectNotify', { body: 'Bệnh nhân đã hủy yêu cầu tư vấn.' }, true],
  [32 * DAY, 'RequestTransferedNotify', { body: 'Một yêu cầu được chuyển cho bạn.' }, true],
  ...Array.from({ length: 12 }, (_, index): Sample => {
    // Twelve reminders, from `at(-2)` back to `at(-13)`. The number in the text runs from 1 to 4
    // and starts again: index 5 gives 5 % 4 + 1 = 2. Indexes 0 to 3 stay unread, the eight after
    // them are read.
    const title = 'Nhắc lịch hẹn';
    const body = `Bạn có ${(index % 4) + 1} lịch hẹn trong ngày.`;
    return [
      at(-2 - index, '07:00'),
      'NextAppointmentNotify',
      { title, body, ...clinic },
      index > 3,
    ];
  }),

  [
    0.4,
    'PatientOverSurvivalNotify',
    {
      ...carePlan,
      title: 'Chỉ số vượt ngưỡng',
      body: 'Đường huyết lúc đói của Nguyễn Thị Hoa là 14,2 mmol/L, cao hơn ngưỡng đã đặt. Hai lần đo trước cũng ở mức cao (12,8 và 13,1 mmol/L). Bệnh nhân báo khát nước nhiều, mệt và ngủ kém từ ba ngày nay; đề nghị bác sĩ xem lại liều thuốc và liên hệ với người nhà trong hôm nay.',
    },
  ],
  [2, 'CarePlanHasNewSymptomNotify', { ...carePlan, title: 'Triệu chứng mới: chóng mặt' }],
  [
    4,
    'PersonPostTopicCommentNotify',
    { topic_id: sugarTopic.id, title: 'Nguyễn Thị Hoa đã trả lời', body: 'Cảm ơn bác sĩ!' },
  ],
  [28, 'CarePlanHasNewDocumentNotify', { ...carePlan, title: 'Tài liệu mới' }, true],
  [33, 'CarePlanInviteDoctorNotify', { title: 'Lời mời tham gia hồ sơ sức khỏe' }],

  [
    last('13:20'),
    'RemindDoctorHasMdtRoomInCommingNotify',
    { mdt_room_id: dailyCaseMeeting.id, title: 'Hội chẩn sắp diễn ra' },
  ],
  [
    at(-1, '07:20'),
    'RemindDoctorHasMdtRoomInCommingNotify',
    { meet_room_id: handover.id, title: 'Cuộc họp sắp diễn ra' },
    true,
  ],

  [5, 'DoctorRequestJoinToWorkspaceNotify', { title: 'Yêu cầu tham gia workspace' }],
  [34, 'DoctorAcceptInviteToWorkspaceNotify', { title: 'Bác sĩ đã nhận lời mời' }, true],
  [30 * DAY, 'WorkspaceAcceptJoinToWorkspaceNotify', { title: 'Yêu cầu được chấp nhận' }, true],

  [2.5, 'InviteDoctorToCircleNotify', { title: 'Lời mời tham gia circle' }],
  [
    6,
    'DoctorRequestJoinToCircleNotify',
    { circle_id: FIRST_CIRCLE, title: 'Yêu cầu tham gia circle' },
  ],
  [
    35,
    'DoctorAcceptJoinToCircleNotify',
    { circle_id: FIRST_CIRCLE, title: 'Bác sĩ đã vào circle' },
    true,
  ],
  [
    29 * DAY,
    'CircleAcceptJoinToCircleNotify',
    { circle_id: FIRST_CIRCLE, title: 'Bạn đã là thành viên' },
    true,
  ],
  [36, 'NewFriendRequestSendNotify', { body: 'Trần Anh Đức muốn kết nối với bạn.' }],
  [33 * DAY, 'RejectFriendRequestSendNotify', { body: 'Yêu cầu kết nối bị từ chối.' }, true],
  [34 * DAY, 'RequestDoctorRejectNotify', { body: 'Bác sĩ đã từ chối yêu cầu.' }, true],

  [7, 'CampaignNotify', { title: 'Tuần lễ tiêm chủng', url: `storage/${page}` }],
  [
    31 * DAY,
    'CampaignNotify',
    {
      title: 'Tài liệu mới về đái tháo đường',
      body: 'Tổng quan và số liệu mới nhất: https://www.who.int/health-topics/diabetes',
    },
    true,
  ],
];

/**
 * The moments are resolved only here, and each doctor given the same rows gets notices of his own
 * under his account.
 */
const give = (doctor: Doctor, rows: Sample[]) => {
  for (const [when, name, data, isRead] of rows)
    storeNotice(accountOf(doctor).id, name, data, { createdAt: momentOf(when), isRead });
};

give(doctors.anh, samples);
/**
 * Picked by name, so a `CampaignNotify` added to the list reaches all four doctors. The list has
 * two, one unread and one read.
 */
const campaigns = samples.filter(([, name]) => name === 'CampaignNotify');
for (const doctor of [doctors.bao, doctors.ha, doctors.huy]) give(doctor, campaigns);

// Stored without options, unlike the rows above: neither a moment nor a read mark is given.
storeNotice(accountOf(doctors.anh).id, 'NextAppointmentDoctorAfterTenMinutes', {
  ...online,
  title: 'Lịch hẹn sắp bắt đầu',
});
