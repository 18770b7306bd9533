import type {
  CoreItem,
  CoreTopic,
  DoctorTopic,
  DoctorTopicComment,
} from '../../src/api/records/topics.ts';
import type { HomeTopic } from '../../src/api/records/workspaces.ts';
import { appointments } from '../appointments/appointments.ts';
import { dayTime } from '../clock.ts';
import { accountOfDoctor, doctorById } from '../doctors/accounts.ts';
import { type PersonRecord, persons } from '../patients/persons.ts';
import { type ItemRecord, lastActivity, patientOf, type TopicRecord } from './topics.ts';

// Two services show the same topics, each with a spelling of its own.

const doctorAuthor = (doctorId?: number) => {
  const doctor = doctorId && doctorById(doctorId);
  if (!doctor) return null;
  const { id, name, avatar } = doctor;
  return { id, name, user: { id: accountOfDoctor(id)?.id ?? 0, name, avatar } };
};

/** Relatives write from the patient's account, under their own name. */
const personAuthor = ({ id, name, user_id, avatar = null }: PersonRecord) => ({
  id,
  name,
  user: user_id ? { id: user_id, name, avatar } : null,
});

const writerOf = ({ personId }: ItemRecord) => {
  const person = persons.byId(personId);
  return person ? personAuthor(person) : null;
};

const viewOfItem = (item: ItemRecord) => ({
  id: item.id,
  title: item.title,
  content: item.content,
  medias: item.medias,
  doctor: doctorAuthor(item.doctorId),
  person: writerOf(item),
  created_at: item.createdAt.toISOString(),
  updated_at: (item.editedAt ?? item.createdAt).toISOString(),
});

/** As the visit stands now: the patient may have moved it, and a cancelled one has no time. */
const attachOf = ({ attach }: TopicRecord): DoctorTopic['attach'] => {
  if (!attach?.invoice) return attach;
  const visit = appointments.byId(attach.invoice.appt_id);
  return { ...attach, start_time: visit && dayTime(visit.start) };
};

export const viewOfTopic = (topic: TopicRecord, doctorId: number): DoctorTopic => {
  const patient = patientOf(topic);
  const last = topic.comments.at(-1);
  const item = viewOfItem(topic);
  return {
    ...item,
    type: topic.type,
    person: item.person ?? personAuthor(patient),
    person_id: topic.personId ?? patient.id,
    person_diseases: { id: topic.planId, person_id: patient.id },
    doctor_read: topic.readBy.has(doctorId) ? 1 : 0,
    updated_at: lastActivity(topic).toISOString(),
    latest_comment: last
      ? { content: last.content ?? '', updated_at: (last.editedAt ?? last.createdAt).toISOString() }
      : null,
    comments_count: topic.comments.length,
    attach: attachOf(topic),
  };
};

export const viewOfComment = (comment: ItemRecord): DoctorTopicComment => {
  const { title: _, ...view } = viewOfItem(comment);
  return view;
};

/** With the earlier texts, the oldest first */
export const detailOfComment = (comment: ItemRecord): DoctorTopicComment => ({
  ...viewOfItem(comment),
  update_histories: comment.history,
});

const coreViewOfItem = (item: ItemRecord): CoreItem => {
  const doctor = doctorAuthor(item.doctorId);
  return {
    ID: item.id,
    title: item.title ?? '',
    content: item.content ?? '',
    CreatedAt: item.createdAt.toISOString(),
    UpdatedAt: (item.editedAt ?? item.createdAt).toISOString(),
    edited: !!item.editedAt,
    doctor_id: doctor?.id ?? null,
    ...(doctor
      ? { doctor: { User: doctor.user } }
      : { person: { user: writerOf(item)?.user ?? null } }),
  };
};

export const coreViewOfTopic = (topic: TopicRecord, doctorId: number): CoreTopic => {
  const patient = patientOf(topic);
  return {
    ...coreViewOfItem(topic),
    id: topic.id,
    updated_at: lastActivity(topic).toISOString(),
    doctor_read: topic.readBy.has(doctorId) ? 1 : 0,
    ...(topic.doctorId
      ? {
          receiver_person_id: patient.id,
          receiverPersonInfo: { user: personAuthor(patient).user },
        }
      : { person_id: patient.id }),
  };
};

export const viewOfUnread = (topic: TopicRecord): HomeTopic => {
  const { name, avatar = null } = patientOf(topic);
  return {
    topic_id: topic.id,
    ID: topic.id,
    userInfo: { name, avatar },
    doctorRead: 0,
    updatedTime: lastActivity(topic).toISOString(),
    title: topic.title ?? '',
    content: topic.content ?? '',
  };
};

export const coreDetailOfTopic = (topic: TopicRecord, doctorId: number): CoreTopic => ({
  ...coreViewOfTopic(topic, doctorId),
  topic_comments: topic.comments.map(coreViewOfItem),
});
