import { mayRead, plans } from '../carePlans/plans.ts';
import { doctorsOf, latestFirst, type TopicRecord, topics } from './topics.ts';

export const mayReadTopic = (topic: TopicRecord, doctorId: number) => {
  const plan = plans.byId(topic.planId);
  return !!plan && mayRead(plan, doctorId);
};

/** What a doctor follows, the last activity first. */
export const topicsOf = (doctorId: number) =>
  topics.rows.filter((topic) => doctorsOf(topic).has(doctorId)).sort(latestFirst);

export const unreadTopicsOf = (doctorId: number) =>
  topicsOf(doctorId).filter(({ readBy }) => !readBy.has(doctorId));
