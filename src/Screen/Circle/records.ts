import type { Circle, CircleMember, CircleStatistic } from '../../api/records/circles';
import type { Id } from '../../api/records/values';
import type { TextKey } from '../../i18n/textKey';

/** Of the code by which a doctor joins */
export const CODE_LENGTH = 8;

export const CircleType = { closed: 1, open: 2 } as const;
/** Whether its stream or its meeting is running */
export const isOnAir = ({ is_live_stream }: Pick<Circle, 'is_live_stream'>) => is_live_stream === 2;

/** A stream can only be watched while it runs, but a meeting can be entered at any time. */
export const isEnterable = (circle: Pick<Circle, 'type' | 'is_live_stream'>) =>
  circle.type !== CircleType.open || isOnAir(circle);

export const CircleMemberRole = { admin: 1, specialist: 2, patient: 3 } as const;
export const CircleMemberStatus = { asked: 0, invited: 1, joined: 2 } as const;

/** Whoever has founded it. The rooms of a conference are circles, too. */
export const isOwnerOf = (circle: Pick<Circle, 'created_by'>, userId: Id | undefined) =>
  !!userId && Number(circle.created_by) === Number(userId);

/** What a doctor can do about a circle's conference room: only its owner creates a missing one. */
export const conferenceStep = (
  circle: Pick<Circle, 'created_by' | 'one_hundred_ms_conf_id'>,
  userId: Id | undefined,
) => {
  if (circle.one_hundred_ms_conf_id) return 'enter';
  return isOwnerOf(circle, userId) ? 'create' : undefined;
};

/** What a doctor who is in the circle may do there; the back end decides again. */
export const rightsIn = (
  circle: Pick<Circle, 'created_by' | 'type'>,
  userId: Id | undefined,
  own?: Pick<CircleMember, 'role'> | null,
) => {
  const isOwner = isOwnerOf(circle, userId);
  return {
    /** Invites doctors, changes and deletes the circle, plans sessions. */
    isOwner,
    /** Decides on requests, invites patients, takes members and invitations out. */
    admits: isOwner || circle.type === CircleType.open,
    /** Sees who wrote an anonymous post. Appointed admins do, too, so this needs `own`. */
    seesAuthors: isOwner || own?.role === CircleMemberRole.admin,
  };
};

export type CircleMemberTab =
  'specialists' | 'patients' | 'members' | 'admins' | 'invited' | 'asked';

type MemberTab = {
  title: TextKey;
  count: keyof CircleStatistic;
  filter: { status: CircleMember['status']; role?: CircleMember['role'] };
};

const { asked, invited, joined } = CircleMemberStatus;
const { admin, specialist, patient } = CircleMemberRole;

export const memberTabs: Record<CircleMemberTab, MemberTab> = {
  specialists: {
    title: 'circle.specialist',
    count: 'specialist_count',
    filter: { status: joined, role: specialist },
  },
  patients: {
    title: 'circle.member',
    count: 'patient_count',
    filter: { status: joined, role: patient },
  },
  members: { title: 'circle.member', count: 'member_count', filter: { status: joined } },
  admins: { title: 'circle.admin', count: 'admin_count', filter: { status: joined, role: admin } },
  invited: { title: 'circle.invited', count: 'invited_count', filter: { status: invited } },
  asked: { title: 'circle.pending', count: 'pending_count', filter: { status: asked } },
};

/** The tabs that the doctor may see. The first one is selected when the page opens. */
export const tabsFor = ({ type }: Pick<Circle, 'type'>, isOwner: boolean): CircleMemberTab[] => {
  if (type === CircleType.open) return ['specialists', 'patients', 'invited', 'asked'];
  return isOwner ? ['members', 'admins', 'invited', 'asked'] : ['members'];
};
