import type { AppointmentMethod } from './appointments';
import type { DateTime, GivenId, Id, StoredPath } from './values';

// Two services keep the same topics under the same numbers, each with a spelling of its own.

export type TopicMedia = {
  id: Id;
  name?: string;
  path: StoredPath;
  type?: string;
  updated_at: DateTime;
};

type TopicAccount = { id: Id; name: string; avatar: StoredPath | null };

type TopicAuthor = { id: Id; name: string; user: TopicAccount | null };

/** An earlier text, the oldest first. */
export type TopicVersion = {
  title: string | null;
  content: string | null;
  updated_at: DateTime;
};

/** What a topic and its comments share in the older service. */
type DoctorItem = {
  id: Id;
  content: string | null;
  medias?: TopicMedia[];
  /** The writer, when a doctor; else it is `person`. */
  doctor: TopicAuthor | null;
  person: TopicAuthor | null;
  created_at: DateTime;
  updated_at: DateTime;
  /** In the detail only */
  update_histories?: TopicVersion[];
};

export type DoctorTopic = DoctorItem & {
  /** appointment (6, 7), discussion, paid service (10, 11), a doctor has joined */
  type: 6 | 7 | 8 | 10 | 11 | 12;
  title: string | null;
  person_id: Id;
  /** The care plan and its patient */
  person_diseases?: { id: Id; person_id: Id };
  doctor_read: 0 | 1;
  latest_comment: { content: string; updated_at: DateTime } | null;
  comments_count: number;
  /** The appointment or paid service */
  attach: {
    method?: AppointmentMethod;
    start_time?: string;
    invoice?: { appt_id: Id };
    service_name?: string;
    clinic_name?: string;
    price?: number;
  } | null;
};

export type DoctorTopicComment = DoctorItem & { title?: string | null };

/** What a topic and its comments share in the newer service. */
export type CoreItem = {
  ID: Id;
  title: string;
  content: string;
  CreatedAt: DateTime;
  /** Last change of the text */
  UpdatedAt: DateTime;
  edited: boolean;
  /** The writer, when a doctor */
  doctor_id: Id | null;
  doctor?: { User: TopicAccount };
  person?: { user: TopicAccount | null };
};

export type CoreTopic = CoreItem & {
  id: Id;
  /** Last activity, comments included */
  updated_at: DateTime;
  doctor_read: 0 | 1;
  /** The patient of a topic from the patient's side */
  person_id?: Id;
  /** The patient of a doctor's topic */
  receiver_person_id?: Id;
  receiverPersonInfo?: { user: TopicAccount | null };
  /** In the detail only, oldest first */
  topic_comments?: CoreItem[];
};

export type CoreTopicBody = {
  title: string;
  content: string;
  /** The patient's account */
  receiverUserId: Id;
  person_disease_id: GivenId;
};
