import type { Notice, NoticeGroup } from '../../src/api/records/notices.ts';
import { hasMutedUser } from '../chat/users.ts';
import { now } from '../clock.ts';
import { type Account, accountById } from '../doctors/accounts.ts';
import { Table } from '../Table.ts';

/** Every kind of notice by the group in which the app lists it */
export const GROUPS = {
  health_records: [
    'CarePlanHasNewDocumentNotify',
    'CarePlanHasNewSymptomNotify',
    'PatientOverSurvivalNotify',
    'PersonPostTopicCommentNotify',
    'CarePlanInviteDoctorNotify',
  ],
  appointment: [
    'NewAppointmentPatientNotify',
    'NewAppointmentDoctorNotify',
    'NextAppointmentNotify',
    'NextAppointmentDoctorAfterTenMinutes',
    'AppointmentPatientAcceptNotify',
    'AppointmentPatientCancelNotify',
    'InvoicePatientPaidNotify',
    'SendIndicationCheckinNotify',
    'PatientSendRequestToDoctorNotify',
    'RequestPatientRejectNotify',
    'RequestTransferedNotify',
  ],
  mdt_room_x_meet: ['RemindDoctorHasMdtRoomInCommingNotify'],
  workspace_x_organization: [
    'WorkspaceAcceptJoinToWorkspaceNotify',
    'DoctorRequestJoinToWorkspaceNotify',
    'DoctorAcceptInviteToWorkspaceNotify',
  ],
  circle: [
    'InviteDoctorToCircleNotify',
    'DoctorAcceptJoinToCircleNotify',
    'DoctorRequestJoinToCircleNotify',
    'CircleAcceptJoinToCircleNotify',
    'NewFriendRequestSendNotify',
    'RejectFriendRequestSendNotify',
    'RequestDoctorRejectNotify',
    'DoctorRemovedFromChatNotify',
  ],
  system_kyc: ['CampaignNotify'],
} as const satisfies Record<NoticeGroup, string[]>;

export type NoticeName = (typeof GROUPS)[NoticeGroup][number];

export type NoticeRecord = Notice & {
  accountId: number;
  group: NoticeGroup;
  createdAt: Date;
};

const PREFIX = 'App\\Notifications\\';

export const notices = new Table<NoticeRecord>(5001);

const groupOf = (name: NoticeName) =>
  (Object.keys(GROUPS) as NoticeGroup[]).find((group) =>
    (GROUPS[group] as readonly string[]).includes(name),
  ) as NoticeGroup;

type When = { createdAt?: Date; isRead?: boolean };

/** A notice that only waits in the list, without a push */
export const storeNotice = (
  accountId: number,
  name: NoticeName,
  data: Notice['data'],
  { createdAt = now(), isRead = false }: When = {},
) => {
  const created_at = createdAt.toISOString();
  return notices.add({
    type: PREFIX + name,
    title: null,
    message: null,
    created_at,
    read_at: isRead ? created_at : null,
    data,
    accountId,
    createdAt,
    group: groupOf(name),
  });
};

type PushMessage = {
  data: Record<string, string>;
  notification: { title: string; body: string };
};

const deliveries = new Set<(accountId: number, message: PushMessage) => void>();

/** The push service delivers what it is told here. */
export const onNotice = (deliver: (accountId: number, message: PushMessage) => void) =>
  deliveries.add(deliver);

/** The fields of the notice, all as text. */
const pushOf = ({ type, data }: Notice): PushMessage => ({
  data: {
    class: type,
    ...Object.fromEntries(Object.entries(data).map(([field, value]) => [field, String(value)])),
  },
  notification: { title: data.title ?? 'ZEVA', body: data.body ?? '' },
});

/** Tells a doctor something: a notice in his list, and the push that belongs to it. */
export const addNotice = (accountId: number, name: NoticeName, data: Notice['data']) => {
  const notice = storeNotice(accountId, name, data);
  for (const deliver of deliveries) deliver(accountId, pushOf(notice));
  return notice;
};

/**
 * Tells a doctor what a colleague has done. Whoever invites him again and again would else keep his
 * phone ringing, and hide what comes from patients. If he has muted that colleague, it waits in the
 * list: circles may be called anything, and the locked phone would say it.
 */
export const addNoticeBy = (
  { id }: Pick<Account, 'id'>,
  ...[accountId, name, data]: Parameters<typeof addNotice>
) => {
  (!hasMutedUser(accountId, id) ? addNotice : storeNotice)(accountId, name, data);
};

/**
 * The same of what stands behind his name, as it is whenever the list is read: else nobody would know who
 * has put him out of a circle under one that he had for a minute.
 */
export const tellDeedOf = (
  by: Pick<Account, 'id'>,
  accountId: number,
  name: NoticeName,
  { deed, ...data }: Omit<Notice['data'], 'title'> & { deed: string },
) =>
  addNoticeBy(by, accountId, name, {
    ...data,
    get title() {
      return `${accountById(by.id)?.name} ${deed}`;
    },
  });
