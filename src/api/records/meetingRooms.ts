import type { MeetingSchedule } from './mdtRooms';
import type { Id, StoredPath } from './values';

/** A plain meeting; it can't be entered without `room100ms_id`. */
export type MeetRoom = MeetingSchedule & {
  room?: { room_name?: string; room100ms_id?: string };
};

export type MeetMember = {
  user_id: Id;
  /** Absent where there is no account */
  user?: {
    id: Id;
    name?: string;
    username?: string;
    email?: string;
    avatar?: StoredPath | null;
  };
  doctor?: { name: string; user?: { avatar?: StoredPath | null } };
  /** 1 is the chairman. */
  role?: number;
};
