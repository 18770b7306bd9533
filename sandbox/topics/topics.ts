import type { DoctorTopic, TopicMedia, TopicVersion } from '../../src/api/records/topics.ts';
import { mayRead, plans } from '../carePlans/plans.ts';
import { now } from '../clock.ts';
import { type PersonRecord, persons } from '../patients/persons.ts';
import { countFrom, Table } from '../Table.ts';

/** A topic or a comment. */
export type ItemRecord = {
  id: number;
  /** The doctor who wrote it; else `personId` did. */
  doctorId?: number;
  personId?: number;
  title: string | null;
  content: string | null;
  medias: TopicMedia[];
  createdAt: Date;
  /** Set by the last change of the text. */
  editedAt?: Date;
  history: TopicVersion[];
};

export type TopicRecord = ItemRecord & {
  type: DoctorTopic['type'];
  planId: number;
  attach: DoctorTopic['attach'];
  /** In the order of writing */
  comments: ItemRecord[];
  /** The doctors who know its last comment. */
  readBy: Set<number>;
};

export type NewItem = Partial<Omit<ItemRecord, 'id'>>;
type NewTopic = NewItem & Pick<TopicRecord, 'planId'> & Partial<TopicRecord>;

export const topics = new Table<TopicRecord>(8001);

const nextCommentId = countFrom(80_001);

const filled = (item: NewItem) => ({
  title: null,
  content: null,
  medias: [],
  createdAt: now(),
  history: [],
  ...item,
});

export const addTopic = (topic: NewTopic) => {
  const record = topics.add({
    type: 8,
    attach: null,
    ...filled(topic),
    comments: [],
    readBy: new Set(topic.readBy ?? []),
    planId: topic.planId,
  });
  if (record.doctorId) record.readBy.add(record.doctorId);
  return record;
};

/**
 * What the platform tells a patient then is a guess of this sandbox; the app only shows it. Without an
 * account nobody would read it, nor what doctors answer there.
 */
export const noteJoining = (planId: number, doctorId: number) => {
  if (!persons.byId(plans.byId(planId)?.personId)?.user_id) return;
  addTopic({
    type: 12,
    planId,
    doctorId,
    title: 'Bác sĩ đã tham gia',
    content: 'Bác sĩ đã nhận lời tham gia đội ngũ chăm sóc của bạn.',
  });
};

export const addComment = (topic: TopicRecord, item: NewItem) => {
  const comment: ItemRecord = { id: nextCommentId(), ...filled(item) };
  topic.comments.push(comment);
  topic.readBy.clear();
  if (comment.doctorId) topic.readBy.add(comment.doctorId);
  return comment;
};

export const editItem = (item: ItemRecord, content: string, editedAt = now()) => {
  const { title, content: former } = item;
  const updated_at = (item.editedAt ?? item.createdAt).toISOString();
  item.history.push({ title, content: former, updated_at });
  Object.assign(item, { content, editedAt });
};

export const patientOf = ({ planId }: TopicRecord): PersonRecord => {
  const person = persons.byId(plans.byId(planId)?.personId);
  if (!person) throw new Error(`Care plan ${planId} has no patient`);
  return person;
};

/** The last comment, or the topic itself */
export const lastActivity = ({ comments, createdAt, editedAt }: TopicRecord) =>
  comments.at(-1)?.createdAt ?? editedAt ?? createdAt;

/** The team that has joined the plan, and whoever else has written in the topic and may still read the plan. */
export const doctorsOf = (topic: TopicRecord) => {
  const plan = plans.byId(topic.planId);
  if (!plan) return new Set<number>();
  const joined = plan.team.filter(({ is_accepted }) => is_accepted === 1);
  const authors = [topic, ...topic.comments].flatMap(({ doctorId }) => doctorId ?? []);
  return new Set([
    ...joined.map(({ doctor_id }) => doctor_id),
    ...authors.filter((id) => mayRead(plan, id)),
  ]);
};

export const latestFirst = (a: TopicRecord, b: TopicRecord) =>
  +lastActivity(b) - +lastActivity(a) || b.id - a.id;
