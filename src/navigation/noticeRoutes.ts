/*
 * Turns the data of a push or a tapped notice into the screen to open, without navigating itself.
 * `noticeRoute` looks for the first rule whose class name occurs in the notice's class and lets it
 * build the route. Record ids go through `idOf` on the way, and a rule gives undefined where a
 * needed one is missing.
 */
import type { PushData } from '../platform/push/records';
import { isWebAddress } from '../utils/isWebAddress';
import type { AppParams } from './routes';

type RouteName = keyof AppParams;

/**
 * A union with one member per route, so that a name goes only with the parameters of its own
 * screen.
 */
export type NoticeRoute = {
  [Name in RouteName]: {
    name: Name;
    params?: AppParams[Name];
    /** Takes the place of the open screen. */
    replaces?: true;
  };
}[RouteName];

/** What a push message or a tapped notice reports. */
export type OpenedNotice = { data?: PushData };

/** A push is outside input: it may name a record, but nothing that could change a path. */
const idOf = (text?: string) => (text && /^\d+$/.test(text) ? text : undefined);

type CareplanTab = AppParams['CareplanParticipatingDetail'];

const carePlan = ({ person_diseases_id }: PushData, view: CareplanTab): NoticeRoute | undefined => {
  const id = idOf(person_diseases_id);
  // An id of `12` passes, while `12/edit` or an empty one gives no route.
  if (!id) return undefined;
  const params = { person_diseases_id: id, ...view };
  return { name: 'CareplanParticipatingDetail', params };
};

const circle = ({ circle_id }: PushData, isCreating?: true): NoticeRoute | undefined => {
  const id = idOf(circle_id);
  if (!id) return undefined;
  // Spreading undefined adds nothing, so `isCreating` is absent rather than false when it wasn't
  // asked for.
  const params = { circle_id: id, isMember: true, ...(isCreating && { isCreating }) };
  return { name: 'CircleDetail', params };
};

type Rule = [
  /** Parts of the server's class names. */
  classes: string[],
  /** No route where the notice lacks what the screen needs. */
  route: (data: PushData, notice: OpenedNotice) => NoticeRoute | undefined,
];

/**
 * The order counts, because the first match wins and a part of the class name is enough: a name
 * that contains another rule's name has to stand before it.
 */
const rules: Rule[] = [
  [
    ['PatientOverSurvivalNotify'],
    (data) => {
      const route = carePlan(data, { tab: 1, autoScroll: true });
      // The check keeps a missing route undefined; spreading it would leave an object with
      // `replaces` but no name.
      return route && { ...route, replaces: true };
    },
  ],
  [
    [
      'NewAppointmentPatientNotify',
      'NextAppointmentNotify',
      'AppointmentPatientCancelNotify',
      'NewAppointmentDoctorNotify',
      'AppointmentPatientAcceptNotify',
      'NextAppointmentDoctorAfterTenMinutes',
    ],
    ({ appt_id }) => {
      const id = idOf(appt_id);
      return id ? { name: 'TelemedicineDetailScreen', params: { id } } : undefined;
    },
  ],
  [
    ['NewFriendRequestSendNotify', 'RejectFriendRequestSendNotify'],
    () => ({ name: 'CircleStack' }),
  ],
  [['CarePlanInviteDoctorNotify'], () => ({ name: 'CareplanPending' })],
  [
    ['CarePlanHasNewDocumentNotify'],
    (data) => carePlan(data, { tab: 4, person_id: idOf(data.person_id) ?? -1 }),
  ],
  [['CarePlanHasNewSymptomNotify'], (data) => carePlan(data, { tab: 2 })],
  [
    ['PersonPostTopicCommentNotify'],
    (data) => {
      const topic_id = idOf(data.topic_id);
      return topic_id ? { name: 'TopicDetail', params: { topic_id } } : undefined;
    },
  ],
  [
    ['InvoicePatientPaidNotify'],
    ({ invoice_id, invoice_token: token }) => {
      const id = idOf(invoice_id);
      return id && token ? { name: 'InvoiceScreen', params: { id, token } } : undefined;
    },
  ],
  [
    ['CampaignNotify'],
    ({ url }, item) =>
      isWebAddress(url)
        ? { name: 'WebViewScreen', params: { url } }
        : { name: 'NotificationDetail', params: { item } },
  ],
  [['InviteDoctorToCircleNotify'], () => ({ name: 'CircleInvitation' })],
  [
    ['DoctorAcceptJoinToCircleNotify', 'DoctorRequestJoinToCircleNotify'],
    (data) => circle(data, true),
  ],
  [['CircleAcceptJoinToCircleNotify'], (data) => circle(data)],
  [
    [
      'WorkspaceAcceptJoinToWorkspaceNotify',
      'DoctorRequestJoinToWorkspaceNotify',
      'DoctorAcceptInviteToWorkspaceNotify',
    ],
    () => ({ name: 'WorkspaceListingScreen' }),
  ],
];

/** The screen that a server notice is about. */
export const noticeRoute = (notice: OpenedNotice) => {
  // A notice without data then has no class, matches no rule and gives undefined, as does a class
  // that no rule knows.
  const { data = {} } = notice;
  const rule = rules.find(([classes]) => classes.some((name) => data.class?.includes(name)));
  // The whole notice goes along too, because a campaign without a web address shows the notice
  // itself.
  return rule?.[1](data, notice);
};
