import type { GivenId, Id, Milliseconds, StoredPath, Translated } from './values';

/** A live session of a circle. */
export type CircleSchedule = {
  id: Id;
  circle_id: Id;
  /** The start */
  schedule_date: Milliseconds;
  /** Minutes; without it the session is never live. */
  duration?: number;
  title: string;
  content?: string;
  /** draft, announced */
  status: 1 | 2;
  /** 2: the asking doctor is reminded */
  allow_notify: 1 | 2;
  create_by_info?: { id: Id; name?: string };
  circle_schedule_language?: Translated<{ title?: string; content?: string }>[];
  circle_schedule_speakers?: {
    /** Absent for a guest who is no doctor here */
    doctor_id?: Id;
    user_id: Id;
    user_speaker?: {
      name: string;
      avatar?: StoredPath | null;
      speaker_multi_language?: Translated<{ name?: string }>[];
    };
  }[];
};

export type CircleScheduleBody = {
  circle_id: GivenId;
  title: string;
  content: string;
  schedule_date: Milliseconds;
  duration: number;
  status: 1 | 2;
  /** Accounts, in the order of their appearance */
  presenter_ids: Id[];
};
