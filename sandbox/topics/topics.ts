import type { HomeTopic } from '../../src/api/records/identity.ts';
import type { DoctorTopic, TopicMedia, TopicVersion } from '../../src/api/records/topics.ts';
import { mayRead, planById } from '../carePlans/plans.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { type PersonRecord, personById } from '../patients/persons.ts';

/** A topic or a comment. */
export type ItemRecord = {
  id: number;
  /** The doctor who wrote it; else `personId` did. */
  doctorId?: number;
  personId?: number;
  title: string | null;
  content: string | null;
  medias: TopicMedia[];
  createdAt: number;
  /** Set by the last change of the text. */
  editedAt?: number;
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

export const topics: TopicRecord[] = [];

const FIRST_COMMENT = 80_001;
let commentCount = 0;

const filled = (item: NewItem) => ({
  ...{ title: null, content: null, medias: [], createdAt: Date.now(), history: [] },
  ...item,
});

export const addTopic = (topic: NewTopic) => {
  const record: TopicRecord = {
    ...{ id: noticeTargets.topic + topics.length, type: 8, attach: null },
    ...filled(topic),
    comments: [],
    readBy: new Set(topic.readBy ?? []),
    planId: topic.planId,
  };
  if (record.doctorId) record.readBy.add(record.doctorId);
  topics.push(record);
  return record;
};

export const addComment = (topic: TopicRecord, item: NewItem) => {
  const comment: ItemRecord = { id: FIRST_COMMENT + commentCount++, ...filled(item) };
  topic.comments.push(comment);
  topic.readBy.clear();
  if (comment.doctorId) topic.readBy.add(comment.doctorId);
  return comment;
};

export const editItem = (item: ItemRecord, content: string, editedAt = Date.now()) => {
  const { title, content: former } = item;
  const updated_at = new Date(item.editedAt ?? item.createdAt).toISOString();
  item.history.push({ title, content: former, updated_at });
  Object.assign(item, { content, editedAt });
};

export const topicById = (id: number | string) => topics.find((topic) => topic.id === Number(id));

export const patientOf = ({ planId }: TopicRecord): PersonRecord => {
  const person = personById(planById(planId)?.personId ?? 0);
  if (!person) throw new Error(`Care plan ${planId} has no patient`);
  return person;
};

/** The last comment, or the topic itself */
export const lastActivity = ({ comments, createdAt, editedAt }: TopicRecord) =>
  comments.at(-1)?.createdAt ?? editedAt ?? createdAt;

/** The team that has joined the plan, and whoever has written in the topic. */
export const doctorsOf = (topic: TopicRecord) => {
  const team = planById(topic.planId)?.team.filter(({ is_accepted }) => is_accepted === 1) ?? [];
  const writers = [topic, ...topic.comments].flatMap(({ doctorId }) => doctorId ?? []);
  return new Set([...team.map(({ doctor_id }) => doctor_id), ...writers]);
};

export const mayReadTopic = (topic: TopicRecord, doctorId: number) => {
  const plan = planById(topic.planId);
  return (!!plan && mayRead(plan, doctorId)) || doctorsOf(topic).has(doctorId);
};

export const latestFirst = (a: TopicRecord, b: TopicRecord) =>
  lastActivity(b) - lastActivity(a) || b.id - a.id;

/** What a doctor follows, the last activity first. */
export const topicsOf = (doctorId: number) =>
  topics.filter((topic) => doctorsOf(topic).has(doctorId)).sort(latestFirst);

export const unreadTopicsOf = (doctorId: number): HomeTopic[] =>
  topicsOf(doctorId)
    .filter(({ readBy }) => !readBy.has(doctorId))
    .map((topic) => {
      const { id, title, content } = topic;
      const { name, avatar = null } = patientOf(topic);
      return {
        ...{ topic_id: id, ID: id, userInfo: { name, avatar }, doctorRead: 0 },
        updatedTime: new Date(lastActivity(topic)).toISOString(),
        title: title ?? '',
        content: content ?? '',
      };
    });
