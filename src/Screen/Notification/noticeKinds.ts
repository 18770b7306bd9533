import type { TextKey } from '../../i18n/textKey';
import type { AppParams, RouteName } from '../../navigation/navigationService';
import { toServerDay } from '../../utils/dates';
import { hospitalNow } from '../../utils/hospitalClock';
import { isWebAddress } from '../../utils/isWebAddress';
import { PLAN_TABS } from '../Careplan/records';
import { methodText } from '../Telemedicine/records';
import { isTopicSeen } from '../Topic/shared/seenTopics';
import type { ReadableNotice } from './records';

export type NoticeRoute = {
  [Name in RouteName]: {
    name: Name;
    params?: AppParams[Name];
  };
}[RouteName];

/** What a notice says of its subject: numbers in the app's lists, all text in a push. */
type Data = { [field: string]: string | number | undefined };

/** A push is outside input: it may name a record, but nothing that could change a path. */
const idOf = (value?: string | number) => (/^\d+$/.test(String(value)) ? value : undefined);

type NoticeKind = {
  /** Of notices that come without one. */
  title?: TextKey | ((data: Data) => TextKey);
  /** The screen that it is about; none where the notice lacks what the screen needs. */
  opens?: (data: Data, notice: ReadableNotice) => NoticeRoute | undefined;
  /** Whether the doctor already sees what the notice tells of. */
  isSeen?: (data: Data) => boolean;
};

const appointment: NoticeKind['opens'] = ({ appt_id }) => {
  const id = idOf(appt_id);
  return id ? { name: 'TelemedicineDetailScreen', params: { id } } : undefined;
};

const visit: NoticeKind = {
  title: ({ method }) => methodText(method),
  opens: appointment,
};

const carePlan = (
  data: Data,
  view: AppParams['CareplanParticipatingDetail'],
): NoticeRoute | undefined => {
  const person_diseases_id = idOf(data.person_diseases_id);
  if (!person_diseases_id) return undefined;
  return { name: 'CareplanParticipatingDetail', params: { person_diseases_id, ...view } };
};

const circle: NoticeKind = {
  opens({ circle_id }) {
    const id = idOf(circle_id);
    const params = { circle_id: id, isMember: true, isCreating: true };
    return id ? { name: 'CircleDetail', params } : undefined;
  },
};

const doctorCircle: NoticeKind = {
  title: 'NotificationScreen.doctorCircle',
  opens: () => ({ name: 'CircleStack' }),
};

const request: NoticeKind = { title: 'NotificationScreen.request' };

const workspace: NoticeKind = { opens: () => ({ name: 'WorkspaceListingScreen' }) };

/** All that the app knows of the server's notices, by a part of their class name. */
const noticeKinds: Record<string, NoticeKind> = {
  NewAppointmentPatientNotify: visit,
  NewAppointmentDoctorNotify: visit,
  NextAppointmentNotify: visit,
  // The kind of visit alone would announce it.
  AppointmentPatientCancelNotify: {
    title: 'NotificationScreen.visitCancelled',
    opens: appointment,
  },
  AppointmentPatientAcceptNotify: { opens: appointment },
  NextAppointmentDoctorAfterTenMinutes: { opens: appointment },
  InvoicePatientPaidNotify: {
    opens({ invoice_id, invoice_token }) {
      const id = idOf(invoice_id);
      if (!id || !invoice_token) return undefined;
      return { name: 'InvoiceScreen', params: { id, token: String(invoice_token) } };
    },
  },

  PatientOverSurvivalNotify: {
    opens: (data) => carePlan(data, { tab: PLAN_TABS.health, autoScroll: true }),
  },
  CarePlanHasNewSymptomNotify: { opens: (data) => carePlan(data, { tab: PLAN_TABS.contact }) },
  CarePlanHasNewDocumentNotify: {
    opens: (data) => carePlan(data, { tab: PLAN_TABS.documents, person_id: idOf(data.person_id) }),
  },
  CarePlanInviteDoctorNotify: { opens: () => ({ name: 'CareplanPending' }) },
  PersonPostTopicCommentNotify: {
    opens(data) {
      const topic_id = idOf(data.topic_id);
      return topic_id ? { name: 'TopicDetail', params: { topic_id } } : undefined;
    },
    isSeen: ({ topic_id }) => !!topic_id && isTopicSeen(topic_id),
  },

  RemindDoctorHasMdtRoomInCommingNotify: {
    opens({ mdt_room_id, meet_room_id }) {
      const id = Number(idOf(mdt_room_id) ?? idOf(meet_room_id));
      const selectDate = toServerDay(hospitalNow());
      const params = { item: { id }, selectDate, is_meeting: !mdt_room_id };
      return id ? { name: 'DisciplinaryDetailScreen', params } : undefined;
    },
  },

  NewFriendRequestSendNotify: doctorCircle,
  RejectFriendRequestSendNotify: doctorCircle,
  RequestDoctorRejectNotify: doctorCircle,
  DoctorRemovedFromChatNotify: { opens: () => ({ name: 'ChatStack' }) },
  InviteDoctorToCircleNotify: { opens: () => ({ name: 'CircleInvitation' }) },
  DoctorAcceptJoinToCircleNotify: circle,
  DoctorRequestJoinToCircleNotify: circle,
  CircleAcceptJoinToCircleNotify: circle,

  WorkspaceAcceptJoinToWorkspaceNotify: workspace,
  DoctorRequestJoinToWorkspaceNotify: workspace,
  DoctorAcceptInviteToWorkspaceNotify: workspace,

  SendIndicationCheckinNotify: request,
  PatientSendRequestToDoctorNotify: request,
  RequestPatientRejectNotify: request,
  RequestTransferedNotify: request,

  CampaignNotify: {
    title: 'NotificationScreen.notiFromZeva',
    opens: ({ url }, item) =>
      isWebAddress(String(url ?? ''))
        ? { name: 'WebViewScreen', params: { url: String(url) } }
        : { name: 'NotificationDetail', params: { item } },
  },
};

const kindOf = (className = ''): NoticeKind | undefined => {
  const name = Object.keys(noticeKinds).find((known) => className.includes(known));
  return name ? noticeKinds[name] : undefined;
};

/** The screen that a notice is about; many have none. */
export const noticeRoute = (
  className: string | undefined,
  notice: ReadableNotice & { data?: Data },
) => kindOf(className)?.opens?.(notice.data ?? {}, notice);

/** Whether the doctor already sees on the screen what a notice would tell him. */
export const isSeen = (data: Data) => !!kindOf(String(data.class))?.isSeen?.(data);

/** The title of a notice that comes without one. */
export const noticeTitle = (className: string, data: Data) => {
  const title = kindOf(className)?.title;
  return typeof title === 'function' ? title(data) : title;
};
