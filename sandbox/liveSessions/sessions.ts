import type { CircleSchedule } from '../../src/api/records/liveStreams.ts';
import { userInfoOf } from '../circles/views.ts';
import { Table } from '../Table.ts';

/** A live session as it is stored; everybody in it is an account. */
export type SessionRecord = Omit<
  CircleSchedule,
  'allow_notify' | 'create_by_info' | 'circle_schedule_speakers'
> & { createdBy: number; speakerIds: number[]; remindedIds: number[] };

export const sessions = new Table<SessionRecord>(32_001, 'Phiên trực tiếp không còn tồn tại.');

export const sessionsIn = (circleId: number) =>
  sessions.rows
    .filter(({ circle_id }) => circle_id === circleId)
    .sort((a, b) => a.schedule_date - b.schedule_date);

export const viewOfSession =
  (accountId: number) =>
  ({ createdBy, speakerIds, remindedIds, ...session }: SessionRecord): CircleSchedule => ({
    ...session,
    allow_notify: remindedIds.includes(accountId) ? 2 : 1,
    create_by_info: { id: createdBy, name: userInfoOf(createdBy)?.name },
    circle_schedule_speakers: speakerIds.map((userId) => {
      const { name = '', avatar, doctor_infor, multilang } = userInfoOf(userId) ?? {};
      return {
        user_id: userId,
        doctor_id: doctor_infor?.id ?? 0,
        user_speaker: { name, avatar, speaker_multi_language: multilang },
      };
    }),
  });
