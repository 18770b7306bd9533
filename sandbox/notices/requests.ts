/*
 * Answers the notification calls of the signed-in account from the rows of `notices`, which
 * importing the samples fills. A notice is read once it has `read_at`; clearing the badge only
 * stores a time in `badgeClearedAt`, which the soft-unread count alone looks at. Lists and single
 * notices go out through `viewFor`.
 */
import type { Notice, NoticeGroup } from '../../src/api/records/notices.ts';
import { now } from '../clock.ts';
import { addressOf, type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { GROUPS, type NoticeRecord, notices } from './notices.ts';
import './samples.ts';

/** When each account last cleared its badge; older notices no longer count for it. */
const badgeClearedAt = new Map<number, Date>();

const unread = (accountId: number) =>
  notices.rows.filter((notice) => notice.accountId === accountId && !notice.read_at);

/**
 * Three fields stay in the sandbox, and a `storage/` path becomes an address made with the
 * request. The copy leaves the row itself with its path; other URLs, or none, pass unchanged.
 */
const viewFor =
  ({ request }: Call) =>
  ({ accountId: _, group: __, createdAt: ___, ...notice }: NoticeRecord): Notice => {
    const { url } = notice.data;
    if (!url?.startsWith('storage/')) return notice;
    return { ...notice, data: { ...notice.data, url: addressOf(request, url) } };
  };

/**
 * Opening a notice again keeps the time of its first reading.
 */
const read = (notice: Notice) => {
  notice.read_at ??= now().toISOString();
};

export const noticeRequests: Requests = {
  'GET api/doctor/notifications': (call) => {
    const group = call.query.get('group_type');
    // The filters return a new array, so sorting doesn't reorder the stored rows.
    const rows = notices.rows
      .filter(({ accountId }) => accountId === call.account.id)
      .filter((notice) => !group || notice.group === group)
      .sort((a, b) => +b.createdAt - +a.createdAt);
    return envelope(paginator(rows.map(viewFor(call)), call.query));
  },
  'GET api/doctor/notifications/:id': (call) => {
    const notice = notices.byId(call.params.id);
    // An unknown id gives undefined here, so it is refused just as the notice of another account
    // is.
    if (notice?.accountId !== call.account.id) throw refusal(404, { message: 'Unknown notice' });
    // Comes before the view, so that the reply already has `read_at`.
    read(notice);
    return envelope(viewFor(call)(notice));
  },
  'POST api/doctor/notification/read-all': ({ account }) => {
    for (const notice of unread(account.id)) read(notice);
    return envelope(null);
  },
  'POST api/doctor/notification/soft-read-all': ({ account }) => {
    badgeClearedAt.set(account.id, now());
    return envelope(null);
  },
  'GET api/doctor/notification/soft-unread': ({ account }) => {
    const since = badgeClearedAt.get(account.id);
    const rows = unread(account.id).filter(({ createdAt }) => !since || createdAt > since);
    return envelope({ count: rows.length });
  },
  'GET api/doctor/notification/count-by-group': ({ account }) => {
    const rows = unread(account.id);
    return envelope(
      (Object.keys(GROUPS) as NoticeGroup[]).map((type) => ({
        type,
        count: rows.filter(({ group }) => group === type).length,
      })),
    );
  },
};
