/*
 * Describes notices, their counts per group and patients with unread topics; being types only,
 * they check no answer at run time.
 */
import type { DateTime, Id, StoredPath } from './values';

export type NoticeGroup =
  | 'health_records'
  | 'appointment'
  | 'mdt_room_x_meet'
  | 'workspace_x_organization'
  | 'circle'
  | 'system_kyc';

export type Notice = {
  id: Id;
  /**
   * Any text, not just a `NoticeGroup`: the compiler won't catch a mismatch with
   * `NoticeGroupCount`.
   */
  type: string;
  title: string | null;
  message: string | null;
  created_at: DateTime;
  read_at: DateTime | null;
  /**
   * Every field is optional, so check for an id before using it.
   */
  data: {
    title?: string;
    body?: string;
    url?: string;
    /** 2: an online appointment */
    method?: 1 | 2;
    appt_id?: Id;
    circle_id?: Id;
    mdt_room_id?: Id;
    meet_room_id?: Id;
    person_diseases_id?: Id;
    person_id?: Id;
    topic_id?: Id;
    invoice_id?: Id;
    invoice_token?: string;
  };
};

export type NoticeGroupCount = { type: NoticeGroup; count: number };

export type TopicPatient = {
  id: Id;
  /** None without an account */
  user_id: Id | null;
  name: string;
  avatar: StoredPath | null;
  unread_topics: number;
  latest_comment: { updated_at: DateTime } | null;
};
