import type { Notice, NoticeGroup } from '../../api/records/notices';
import type { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { localTime } from '../../utils/dates';
import { plainTextOf } from '../../utils/text';

type Group = { type: NoticeGroup; icon: keyof typeof Images; title: TextKey; subtitle: TextKey };

export const noticeGroups: Group[] = [
  {
    type: 'health_records',
    icon: 'CAREPLAN_NOTI',
    title: 'NotificationScreen.careplanTitle',
    subtitle: 'NotificationScreen.careplanSubtitle',
  },
  {
    type: 'appointment',
    icon: 'APPOINTMENT_NOTI',
    title: 'NotificationScreen.appointmentTitle',
    subtitle: 'NotificationScreen.appointmentSubtitle',
  },
  {
    type: 'mdt_room_x_meet',
    icon: 'MEETING_NOTI',
    title: 'NotificationScreen.meetingTitle',
    subtitle: 'NotificationScreen.meetingSubtitle',
  },
  {
    type: 'workspace_x_organization',
    icon: 'WORKSPACE_NOTI',
    title: 'NotificationScreen.workspaceTitle',
    subtitle: 'NotificationScreen.workspaceSubtitle',
  },
  {
    type: 'circle',
    icon: 'CIRCLE_NOTI',
    title: 'NotificationScreen.circleTitle',
    subtitle: 'NotificationScreen.circleSubtitle',
  },
  {
    type: 'system_kyc',
    icon: 'SYSTEM_NOTI',
    title: 'NotificationScreen.systemTitle',
    subtitle: 'NotificationScreen.systemSubtitle',
  },
];

/** What `NotificationDetail` shows: a listed notice, or the push message that a doctor tapped. */
export type ReadableNotice = Partial<Pick<Notice, 'title' | 'message' | 'created_at'>> & {
  data?: { title?: string; body?: string };
};

export const titleOf = ({ data, title }: ReadableNotice) => data?.title || title || '';

const LINK = /^<a\s([^>]*)>(.*?)<\/a\s*>/is;

const ADDRESS = /href=(["'])(.*?)\1/i;

/** Link by link: one pattern for all would take minutes to read a text of many that never end. */
const withAddresses = (html: string) =>
  html
    .split(/(?=<a\s)/i)
    .map((part) =>
      part.replace(LINK, (link, attributes: string, words: string) => {
        const address = attributes.match(ADDRESS)?.[2];
        if (address === undefined) return link;
        return words.includes(address) ? words : `${words} (${address})`;
      }),
    )
    .join('');

/** As plain text, though some are written in HTML: a link stands as its address. */
export const textOf = ({ data, message }: ReadableNotice) =>
  plainTextOf(withAddresses(data?.body || message || ''));

export const newestFirst = (notices: Notice[]) =>
  [...notices].sort((a, b) => localTime(b.created_at).diff(a.created_at));
