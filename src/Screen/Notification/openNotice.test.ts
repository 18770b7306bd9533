/*
 * Runs `openNotice` over a table of notice types and checks which screen `navigate` is called
 * with, and with which params. A row gives the class name at the end of the notice's type, its
 * data and the expected arguments, or null where nothing may open. The rows cover the choices that
 * depend on the data, such as a campaign with or without a usable address, as well as a type that
 * has no route.
 */
import type { Notice } from '../../api/records/notices';
import type { OwnScreen } from '../../navigation/useOwnScreen';
import { openNotice } from './openNotice';

const navigate = jest.fn();

/**
 * 03:00 UTC falls on 24 December in UTC and in the zones east of it, so the `selectDate` expected
 * by `room` does not depend on the machine there.
 */
const NOW = '2026-12-24T03:00:00.000Z';
beforeEach(() => jest.useFakeTimers({ now: new Date(NOW) }));

/**
 * The type carries the full namespace, so the rows also prove that the route is found from such a
 * name and not from the bare class name.
 */
const noticeOf = (name: string, data: Notice['data']): Notice => ({
  id: 1,
  type: `App\\Notifications\\${name}`,
  title: null,
  message: null,
  created_at: NOW,
  read_at: null,
  data,
});

/**
 * This address is no web page, so the notice itself must open in `NotificationDetail` instead of
 * `WebViewScreen`.
 */
const campaign = { body: 'Read it', url: 'javascript:alert(1)' };
/**
 * The id comes from `mdt_room_id` where there is one, with `is_meeting` false: 8 and 9 give room
 * 8. With `meet_room_id` 9 alone it is room 9 and `is_meeting` is true.
 */
const room = (id: number, is_meeting: boolean) => [
  'DisciplinaryDetailScreen',
  { item: { id }, selectDate: '2026-12-24', is_meeting },
];
const carePlan = { person_diseases_id: 7 };

it.each<[string, Notice['data'], unknown[] | null]>([
  ['NewAppointmentPatientNotify', { appt_id: 5 }, ['TelemedicineDetailScreen', { id: 5 }]],
  ['NewAppointmentDoctorNotify', { appt_id: 5 }, ['TelemedicineDetailScreen', { id: 5 }]],
  ['AppointmentPatientCancelNotify', { appt_id: 5 }, ['TelemedicineDetailScreen', { id: 5 }]],
  ['NextAppointmentNotify', {}, null],
  ['NewFriendRequestSendNotify', {}, ['CircleStack']],
  ['SendIndicationCheckinNotify', { appt_id: 5 }, null],
  ['CampaignNotify', { url: 'https://zeva.vn' }, ['WebViewScreen', { url: 'https://zeva.vn' }]],
  [
    'CampaignNotify',
    campaign,
    ['NotificationDetail', { item: noticeOf('CampaignNotify', campaign) }],
  ],
  ['InviteDoctorToCircleNotify', {}, ['CircleInvitation']],
  [
    'CircleAcceptJoinToCircleNotify',
    { circle_id: 3 },
    ['CircleDetail', { circle_id: 3, isMember: true, isCreating: true }],
  ],
  ['DoctorRequestJoinToCircleNotify', {}, null],
  ['DoctorRequestJoinToWorkspaceNotify', {}, ['WorkspaceListingScreen']],
  ['RemindDoctorHasMdtRoomInCommingNotify', { mdt_room_id: 8, meet_room_id: 9 }, room(8, false)],
  ['RemindDoctorHasMdtRoomInCommingNotify', { meet_room_id: 9 }, room(9, true)],
  [
    'CarePlanHasNewDocumentNotify',
    carePlan,
    ['CareplanParticipatingDetail', { ...carePlan, tab: 4 }],
  ],
  [
    'CarePlanHasNewSymptomNotify',
    carePlan,
    ['CareplanParticipatingDetail', { ...carePlan, tab: 2 }],
  ],
  [
    'PatientOverSurvivalNotify',
    carePlan,
    ['CareplanParticipatingDetail', { ...carePlan, tab: 1, autoScroll: true }],
  ],
  ['PersonPostTopicCommentNotify', { topic_id: 4 }, ['TopicDetail', { topic_id: 4 }]],
  ['CarePlanInviteDoctorNotify', {}, ['CareplanPending']],
  ['SomethingNewNotify', { appt_id: 5 }, null],
])('%s with %j', (name, data, target) => {
  openNotice({ navigate } as Partial<OwnScreen> as OwnScreen, noticeOf(name, data));
  // Without a call `lastCall` is undefined, which is why a null target is compared as undefined.
  // `filter(Boolean)` drops the undefined params of routes such as `CircleStack`. A call left over
  // from an earlier row would spoil the null rows, so calls have to be cleared between cases.
  const opened = navigate.mock.lastCall;
  expect(opened?.filter(Boolean)).toEqual(target ?? undefined);
});
