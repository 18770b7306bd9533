import { mayOpen } from '../carePlans/access.ts';
import { plans } from '../carePlans/plans.ts';
import { isOpenTo } from '../patients/access.ts';
import { doctorsOf, latestFirst, type TopicRecord, topics } from './topics.ts';

const follows = (topic: TopicRecord, doctorId: number) => {
  const plan = plans.byId(topic.planId);
  return !!plan && doctorsOf(topic).has(doctorId) && isOpenTo(plan, doctorId);
};

/** Who hears of what the patient writes */
export const followersOf = (topic: TopicRecord) =>
  [...doctorsOf(topic)].filter((doctorId) => follows(topic, doctorId));

export const mayReadTopic = (topic: TopicRecord, doctorId: number) => {
  const plan = plans.byId(topic.planId);
  return (!!plan && mayOpen(plan, doctorId)) || follows(topic, doctorId);
};

/** What a doctor follows, the last activity first. */
export const topicsOf = (doctorId: number) =>
  topics.rows.filter((topic) => follows(topic, doctorId)).sort(latestFirst);

export const unreadTopicsOf = (doctorId: number) =>
  topicsOf(doctorId).filter(({ readBy }) => !readBy.has(doctorId));
