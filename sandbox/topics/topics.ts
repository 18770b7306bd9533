import type { CoreTopic, DoctorTopic } from '../../src/api/records/topics.ts';
import { mayRead, planById } from '../carePlans/plans.ts';
import { accountOfDoctor, doctorById } from '../identity/data.ts';
import { personById, viewOfPerson } from '../patients/persons.ts';

/** One topic; the two services that show it spell it differently. */
export type TopicRecord = Pick<DoctorTopic, 'id' | 'type' | 'title' | 'content'> & {
  planId: number;
  /** The doctor who wrote it; else the patient did. */
  doctorId?: number;
  createdAt: number;
  /** Last activity */
  updatedAt: number;
  readBy: Set<number>;
};

export const topics: TopicRecord[] = [];

const patientOf = ({ planId }: TopicRecord) => {
  const person = personById(planById(planId)?.personId ?? 0);
  if (!person) throw new Error(`Care plan ${planId} has no patient`);
  return viewOfPerson(person);
};

const writerOf = ({ doctorId }: TopicRecord) => {
  const doctor = doctorId && doctorById(doctorId);
  if (!doctor) return null;
  const { id, name, avatar } = doctor;
  return { id, name, account: { id: accountOfDoctor(id)?.id ?? 0, name, avatar } };
};

const readMark = ({ readBy }: TopicRecord, doctorId: number) => (readBy.has(doctorId) ? 1 : 0);

export const viewOfTopic = (topic: TopicRecord, doctorId: number): DoctorTopic => {
  const { id, type, title, content, planId } = topic;
  const patient = patientOf(topic);
  const writer = writerOf(topic);
  return {
    ...{ id, type, title, content, medias: [] },
    doctor: writer && { id: writer.id, name: writer.name, user: writer.account },
    person: { id: patient.id, name: patient.name, user: patient.user },
    person_id: patient.id,
    person_diseases: { id: planId, person_id: patient.id },
    doctor_read: readMark(topic, doctorId),
    created_at: new Date(topic.createdAt).toISOString(),
    updated_at: new Date(topic.updatedAt).toISOString(),
    latest_comment: null,
    comments_count: 0,
    attach: null,
  };
};

export const coreViewOfTopic = (topic: TopicRecord, doctorId: number): CoreTopic => {
  const { id, title, content } = topic;
  const patient = patientOf(topic);
  const writer = writerOf(topic);
  const created = new Date(topic.createdAt).toISOString();
  return {
    ...{ id, ID: id, title: title ?? '', content: content ?? '' },
    ...{ CreatedAt: created, UpdatedAt: created, edited: false },
    doctor_id: writer?.id ?? null,
    ...(writer
      ? {
          doctor: { User: writer.account },
          receiver_person_id: patient.id,
          receiverPersonInfo: { user: patient.user },
        }
      : { person: { user: patient.user }, person_id: patient.id }),
    updated_at: new Date(topic.updatedAt).toISOString(),
    doctor_read: readMark(topic, doctorId),
  };
};

/** What a doctor may read, the last activity first. */
export const topicsFor = (doctorId: number) =>
  topics
    .filter(({ planId }) => {
      const plan = planById(planId);
      return plan && mayRead(plan, doctorId);
    })
    .sort((a, b) => b.updatedAt - a.updatedAt || b.id - a.id);
