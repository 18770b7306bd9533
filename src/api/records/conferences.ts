import type { CircleUserInfo } from './circles';
import type { CircleSchedule } from './liveStreams';
import type { Id, Milliseconds, StoredPath, Translated } from './values';

export type Conference = {
  id: Id;
  name: string;
  location?: string;
  start_date: Milliseconds;
  end_date: Milliseconds;
  topic_vi?: string;
  topic_en?: string;
  topic_fr?: string;
};

/** A group of conference rooms. */
export type ConferenceGroup = {
  id: Id;
  title: string;
  multilang?: Translated<{ title?: string }>[];
};

/** A conference room. It is a circle, with the same id. */
export type ConferenceCircle = {
  id: Id;
  name: string;
  description?: string;
  location?: string;
  /** A full address */
  logo?: string;
  circle_language?: Translated<{ name?: string; description?: string; location?: string }>[];
  /** Two colours: "20419B, 4878FB" */
  bg_color: string;
  start_time?: Milliseconds;
  end_time?: Milliseconds;
  chair_mans?: { name: string; speaker_multi_language?: Translated<{ name?: string }>[] }[];
  /** The owner's account */
  created_by: Id;
  /** The video room, absent until the owner makes it */
  one_hundred_ms_conf_id?: string;
  /** JSON text `{ "data": [{ "src": address }] }` */
  live_room_recording_url?: string;
};

/** A session of a conference room. It is a live session, with the same id. */
export type ConferenceSession = Pick<
  CircleSchedule,
  | 'id'
  | 'title'
  | 'schedule_date'
  | 'duration'
  | 'circle_schedule_speakers'
  | 'circle_schedule_language'
> & {
  /** A room's own list leaves it out. */
  circle_info?: ConferenceCircle;
  // In the detail only
  abstract?: string;
  pape_multilanguage?: Translated<{ title?: string; abstract?: string }>[];
  /** `file_name` is the file's key in the store. */
  file_schedule?: { name: string; file_name: string; url?: string }[];
};

export type ConferenceRegistrant = {
  id: Id;
  name?: string;
  doctor?: { chuc_vu?: string; work?: string };
  user_infor?: {
    avatar?: StoredPath | null;
    email?: string;
    doctor_infor?: CircleUserInfo['doctor_infor'];
    speaker_multi_language?: CircleUserInfo['multilang'];
  };
};

export type ConferenceTicket = {
  code: string;
  User: { name?: string };
  /** Valid when each has `payment_status` 2 */
  org_service_trans?: { id: Id | string; payment_status: number | string }[];
};

/** Digits may come as text. */
export type TicketCheckin = {
  checkin_time?: Milliseconds | string;
  checkout_time?: Milliseconds | string;
};

/** What the second back end is told when a doctor enters a conference room. */
export type OnlineCheckin = {
  user_id: Id;
  doctor_id: Id;
  doctor_code: string;
  doctor_name: string;
  conference_id?: Id;
  check_in_time: Milliseconds;
  room_id: string;
};
