import type { Circle, CircleMember } from '../../src/api/records/circles.ts';
import { Table } from '../Table.ts';

/** A circle as it is stored: the logo's path, and nothing that is counted from its members. */
export type CircleRecord = Omit<Circle, 'member_count' | 'logo'> & { logo?: string };

/** `userId` is an account's, a doctor's or a patient's. */
export type CircleMembership = Pick<CircleMember, 'id' | 'circle_id' | 'role' | 'status'> & {
  userId: number;
};

export const circles = new Table<CircleRecord>(8501);
export const circleMemberships = new Table<CircleMembership>(8801);

export const statuses = { asked: 0, invited: 1, joined: 2 } as const;

export const joinedMembers = (circleId: number) =>
  circleMemberships.rows.filter(
    ({ circle_id, status }) => circle_id === circleId && status === statuses.joined,
  );
