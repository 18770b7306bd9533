/*
 * Pins down what each kind of notice opens and what it is called when it has no title. The tables
 * run from the class name and the fields of a notice to the expected screen, to nothing, or to a
 * text key. A new kind in `noticeKinds` needs its rows here.
 */
import type { PushData } from '../../platform/push/records';
import { noticeRoute, noticeTitle } from './noticeKinds';

/**
 * Kinds are found by a part of the class name, so the names are tested with their namespace in
 * front, as "App\Notifications\CampaignNotify".
 */
const routeOf = (name: string, fields: PushData = {}) =>
  noticeRoute(`App\\Notifications\\${name}`, { data: fields });

const person_diseases_id = '7001';

// Ids are expected as the strings they came as, not as numbers. The tabs are written as plain
// numbers on purpose of the comparison: changing the order behind `PLAN_TABS` makes these rows
// fail.
test.each<[string, PushData, string, object | undefined]>([
  ['NewAppointmentPatientNotify', { appt_id: '6001' }, 'TelemedicineDetailScreen', { id: '6001' }],
  ['NextAppointmentNotify', { appt_id: '6001' }, 'TelemedicineDetailScreen', { id: '6001' }],
  ['AppointmentPatientCancelNotify', { appt_id: '1' }, 'TelemedicineDetailScreen', { id: '1' }],
  ['NewAppointmentDoctorNotify', { appt_id: '1' }, 'TelemedicineDetailScreen', { id: '1' }],
  ['AppointmentPatientAcceptNotify', { appt_id: '1' }, 'TelemedicineDetailScreen', { id: '1' }],
  [
    'NextAppointmentDoctorAfterTenMinutes',
    { appt_id: '1' },
    'TelemedicineDetailScreen',
    { id: '1' },
  ],
  ['NewFriendRequestSendNotify', {}, 'CircleStack', undefined],
  ['RejectFriendRequestSendNotify', {}, 'CircleStack', undefined],
  ['CarePlanInviteDoctorNotify', {}, 'CareplanPending', undefined],
  [
    'CarePlanHasNewDocumentNotify',
    { person_diseases_id, person_id: '20001' },
    'CareplanParticipatingDetail',
    { person_diseases_id, tab: 4, person_id: '20001' },
  ],
  [
    'CarePlanHasNewDocumentNotify',
    { person_diseases_id },
    'CareplanParticipatingDetail',
    { person_diseases_id, tab: 4 },
  ],
  [
    'CarePlanHasNewSymptomNotify',
    { person_diseases_id },
    'CareplanParticipatingDetail',
    { person_diseases_id, tab: 2 },
  ],
  ['PersonPostTopicCommentNotify', { topic_id: '8001' }, 'TopicDetail', { topic_id: '8001' }],
  [
    'InvoicePatientPaidNotify',
    { invoice_id: '6501', invoice_token: 'hd-6501' },
    'InvoiceScreen',
    { id: '6501', token: 'hd-6501' },
  ],
  [
    'CampaignNotify',
    { url: 'https://zeva.test/page' },
    'WebViewScreen',
    { url: 'https://zeva.test/page' },
  ],
  ['InviteDoctorToCircleNotify', {}, 'CircleInvitation', undefined],
  [
    'DoctorAcceptJoinToCircleNotify',
    { circle_id: '8501' },
    'CircleDetail',
    { circle_id: '8501', isMember: true, isCreating: true },
  ],
  [
    'DoctorRequestJoinToCircleNotify',
    { circle_id: '8501' },
    'CircleDetail',
    { circle_id: '8501', isMember: true, isCreating: true },
  ],
  [
    'CircleAcceptJoinToCircleNotify',
    { circle_id: '8501' },
    'CircleDetail',
    { circle_id: '8501', isMember: true, isCreating: true },
  ],
  [
    'PatientOverSurvivalNotify',
    { person_diseases_id },
    'CareplanParticipatingDetail',
    { person_diseases_id, tab: 1, autoScroll: true },
  ],
  ['WorkspaceAcceptJoinToWorkspaceNotify', {}, 'WorkspaceListingScreen', undefined],
  ['DoctorRequestJoinToWorkspaceNotify', {}, 'WorkspaceListingScreen', undefined],
  ['DoctorAcceptInviteToWorkspaceNotify', {}, 'WorkspaceListingScreen', undefined],
])('%s %j opens %s', (name, fields, screen, params) => {
  // `toEqual` takes a key that is undefined for an absent one. That lets screens without params
  // pass, and also the document notice without a patient, whose `person_id` is undefined.
  expect(routeOf(name, fields)).toEqual({ name: screen, params });
});

test.each([undefined, 'javascript:alert(1)', 'file:///etc/hosts', 'zevapro://chat'])(
  'a campaign with the address %s is shown as a notice',
  (url) => {
    // Without an address the item has no `data` at all, which `noticeRoute` must bear as well.
    const item = { title: 'Tuần lễ tim mạch', ...(url && { data: { url } }) };
    const params = { item };
    expect(noticeRoute('CampaignNotify', item)).toEqual({ name: 'NotificationDetail', params });
  },
);

// An id has to consist of digits alone, so an empty one, "1?x=" and one with a path behind its
// number are all refused. An invoice also needs its token, and the last name belongs to no known
// kind.
test.each<[string, PushData]>([
  ['NewAppointmentPatientNotify', {}],
  ['NewAppointmentPatientNotify', { appt_id: '1/../../auth/visit' }],
  ['InvoicePatientPaidNotify', { invoice_id: '6501' }],
  ['InvoicePatientPaidNotify', { invoice_id: '1?x=', invoice_token: 'hd' }],
  ['PatientOverSurvivalNotify', {}],
  ['PersonPostTopicCommentNotify', { topic_id: '' }],
  ['CircleAcceptJoinToCircleNotify', {}],
  ['DoctorInstantCallNotification', { appt_id: '1' }],
])('%s %j opens nothing', (name, fields) => {
  expect(routeOf(name, fields)).toBeUndefined();
});

// A visit is named by its method, except a cancelled one: its row has method 2 too, yet keeps its
// own title. Undefined stands both for a known kind without a title and for an unknown class.
test.each<[string, PushData | { method: number }, string | undefined]>([
  ['NewAppointmentPatientNotify', { method: 2 }, 'common.online'],
  ['NewAppointmentPatientNotify', {}, 'common.offline'],
  ['RequestTransferedNotify', {}, 'NotificationScreen.request'],
  ['CircleAcceptJoinToCircleNotify', {}, undefined],
  ['SomethingNewNotify', {}, undefined],
  ['AppointmentPatientCancelNotify', { method: 2 }, 'NotificationScreen.visitCancelled'],
])('%s %j without a title is called %s', (name, data, title) => {
  expect(noticeTitle(`App\\Notifications\\${name}`, data)).toBe(title);
});
