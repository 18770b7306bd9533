import { randomInt } from 'node:crypto';
import type { Circle, CircleMember } from '../../src/api/records/circles.ts';
import { Table } from '../Table.ts';

/** A circle as it is stored: the logo's path, and nothing that is counted from its members. */
export type CircleRecord = Omit<Circle, 'member_count' | 'logo' | 'is_live_stream'> & {
  logo?: string;
  createdAt: Date;
};

/** A doctor or a patient by his account, or an address that nobody here has. */
export type CircleMembership = Pick<
  CircleMember,
  'id' | 'circle_id' | 'role' | 'status' | 'one_hundred_ms_role'
> & { userId?: number; email?: string; name?: string };

export const types = { closed: 1, open: 2 } as const;
export const roles = { admin: 1, specialist: 2, patient: 3 } as const;
export const statuses = { asked: 0, invited: 1, joined: 2 } as const;

/** New circles are numbered after the samples (85..) and the conference rooms (86..). */
export const circles = new Table<CircleRecord>(8701, 'Circle không còn tồn tại.');
export const circleMemberships = new Table<CircleMembership>(8801);

export const membershipsIn = (circleId: number) =>
  circleMemberships.rows.filter(({ circle_id }) => circle_id === circleId);

/** Only people with an account can be members. */
const hasJoined = (member: CircleMembership): member is CircleMembership & { userId: number } =>
  member.status === statuses.joined && member.userId !== undefined;

export const joinedMembers = (circleId: number) => membershipsIn(circleId).filter(hasJoined);

export const membershipOf = (circleId: number, userId: number) =>
  membershipsIn(circleId).find((member) => member.userId === userId);

/** What every circle has from its first day. */
export const roomsOf = (id: number, type: Circle['type']) => ({
  meet_room_id: id + 1200,
  ...(type === types.open && { live_room_id: `circle-live-${id}` }),
});

const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

export const newCode = () =>
  Array.from({ length: 8 }, () => SIGNS[randomInt(SIGNS.length)]).join('');

/** `by` is the account of whoever has let him in or taken him out, or his own. */
type Follower = (member: CircleMembership, isIn: boolean, by: number) => void;
const followers = new Set<Follower>();

/** Hears who comes into a circle and who goes, as long as the circle is there. */
export const onMembership = (follow: Follower) => followers.add(follow);

export const letIn = (member: CircleMembership, by: number) => {
  member.status = statuses.joined;
  for (const follow of followers) follow(member, true, by);
};

export const takeOut = (member: CircleMembership, by: number) => {
  circleMemberships.remove(member);
  for (const follow of followers) follow(member, false, by);
};

const removals = new Set<(circleId: number) => void>();

/** Each area takes away what it keeps for a circle that is deleted. */
export const onCircleRemoved = (remove: (circleId: number) => void) => removals.add(remove);

export const removeCircle = (circle: CircleRecord) => {
  for (const remove of removals) remove(circle.id);
  for (const membership of membershipsIn(circle.id)) circleMemberships.remove(membership);
  circles.remove(circle);
};
