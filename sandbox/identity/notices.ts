/*
 * Keeps the notices of all accounts in memory, serves them to the signed-in doctor and hands new
 * ones to the registered push listeners. `addNotice` stores a notice and then pushes it, while
 * `storeNotice` only stores, which suits sample data. Being read and being counted on the badge
 * are separate states: `read_at` belongs to each notice, the time of the last clearing to the
 * account. Requests see a notice only through `viewFor`, which takes off the internal fields.
 */
import type { Notice, NoticeGroup } from '../../src/api/records/identity.ts';
import { addressOf, type Call, envelope, paginator, type Requests, refusal } from '../router.ts';

/**
 * The literal types kept by `as const` are what `NoticeName` is built from, and `satisfies`
 * demands an entry for each `NoticeGroup`. A new kind of notice must be added here before it can
 * be stored.
 */
const GROUPS = {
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
  ],
  system_kyc: ['CampaignNotify'],
} as const satisfies Record<NoticeGroup, string[]>;

export type NoticeName = (typeof GROUPS)[NoticeGroup][number];

type NoticeRecord = Notice & { accountId: number; group: NoticeGroup; createdAt: number };

const PREFIX = 'App\\Notifications\\';
const FIRST_NOTICE = 5001;

/**
 * Notices are only appended. Ids come from the length of this list (5001, then 5002), so removing
 * an entry would let an id be given out twice.
 */
const notices: NoticeRecord[] = [];
/** When each account last cleared its badge; older notices no longer count for it. */
const badgeClearedAt = new Map<number, number>();

/**
 * The cast holds because each `NoticeName` is taken from `GROUPS`, so the search finds a group.
 */
const groupOf = (name: NoticeName) =>
  (Object.keys(GROUPS) as NoticeGroup[]).find((group) =>
    (GROUPS[group] as readonly string[]).includes(name),
  ) as NoticeGroup;

type When = { createdAt?: number; isRead?: boolean };

/** A notice without a push, for sample data. */
export const storeNotice = (
  accountId: number,
  name: NoticeName,
  data: Notice['data'],
  { createdAt = Date.now(), isRead = false }: When = {},
) => {
  // A notice stored as already read gets its creation time as its reading time.
  const created_at = new Date(createdAt).toISOString();
  const notice: NoticeRecord = {
    id: FIRST_NOTICE + notices.length,
    type: PREFIX + name,
    title: null,
    message: null,
    created_at,
    read_at: isRead ? created_at : null,
    ...{ data, accountId, createdAt, group: groupOf(name) },
  };
  notices.push(notice);
  return notice;
};

type PushMessage = {
  data: Record<string, string>;
  notification: { title: string; body: string };
};

/**
 * As a set, it calls a listener once per notice even if the same function was registered twice.
 */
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
  // Storing comes before delivery, so a listener that asks for the list at once already finds the
  // notice.
  const notice = storeNotice(accountId, name, data);
  for (const deliver of deliveries) deliver(accountId, pushOf(notice));
  return notice;
};

const unread = (accountId: number) =>
  notices.filter((notice) => notice.accountId === accountId && !notice.read_at);

const viewFor =
  ({ request }: Call) =>
  ({ accountId: _, group: __, createdAt: ___, ...notice }: NoticeRecord): Notice => {
    // Only a path that starts with `storage/` is turned into an address for this request. The data
    // is copied for that, so the stored notice keeps its path and another request can get its own
    // address.
    const { url } = notice.data;
    if (!url?.startsWith('storage/')) return notice;
    return { ...notice, data: { ...notice.data, url: addressOf(request, url) } };
  };

const read = (notice: Notice) => {
  // `??=` keeps the first reading time when a notice is opened again.
  notice.read_at ??= new Date().toISOString();
};

export const noticeRequests: Requests = {
  'GET api/doctor/notifications': (call) => {
    const group = call.query.get('group_type');
    // `filter` makes a new array, so sorting it leaves the stored order alone.
    const rows = notices
      .filter(({ accountId }) => accountId === call.account.id)
      .filter((notice) => !group || notice.group === group)
      .sort((a, b) => b.createdAt - a.createdAt);
    return envelope(paginator(rows.map(viewFor(call)), call.query, 15));
  },
  'GET api/doctor/notifications/:id': (call) => {
    const notice = notices.find(({ id }) => id === Number(call.params.id));
    // An unknown id and another account's notice get the same refusal, as both fail this one
    // comparison.
    if (notice?.accountId !== call.account.id) throw refusal(404, { message: 'Unknown notice' });
    // Opening a notice marks it as read, and the answer already carries the new `read_at`.
    read(notice);
    return envelope(viewFor(call)(notice));
  },
  'POST api/doctor/notification/read-all': ({ account }) => {
    for (const notice of unread(account.id)) read(notice);
    return envelope(null);
  },
  'POST api/doctor/notification/soft-read-all': ({ account }) => {
    // Clearing the badge leaves `read_at` alone: the notices still count as unread in
    // `count-by-group`.
    badgeClearedAt.set(account.id, Date.now());
    return envelope(null);
  },
  'GET api/doctor/notification/soft-unread': ({ account }) => {
    // An account that has never cleared its badge starts from 0, so all its unread notices count.
    // Cleared at 1000, a notice from 1000 is left out and one from 1001 counts.
    const since = badgeClearedAt.get(account.id) ?? 0;
    return envelope({ count: unread(account.id).filter((one) => one.createdAt > since).length });
  },
  'GET api/doctor/notification/count-by-group': ({ account }) => {
    const rows = unread(account.id);
    return envelope(
      Object.keys(GROUPS).map((type) => ({
        type,
        count: rows.filter(({ group }) => group === type).length,
      })),
    );
  },
};
