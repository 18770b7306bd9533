import { mayOpen } from '../carePlans/access.ts';
import { isStillThere, plans } from '../carePlans/plans.ts';
import { isOpenTo } from '../patients/access.ts';
import { membersOf } from '../workspaces/workspaces.ts';
import { doctorsOf, latestFirst, type TopicRecord, topics } from './topics.ts';

const follows = (topic: TopicRecord, doctorId: number) => {
  const plan = plans.byId(topic.planId);
  return !!plan && doctorsOf(topic).has(doctorId) && isOpenTo(plan, doctorId);
};

export const mayReadTopic = (topic: TopicRecord, doctorId: number) => {
  const plan = plans.byId(topic.planId);
  return (!!plan && mayOpen(plan, doctorId)) || follows(topic, doctorId);
};

/**
 * Who is told of what the patient writes. Where nobody is left, as when a doctor was dismissed or has
 * emptied his care teams before, all of the workspace are, until somebody new joins or answers.
 */
export const listenersOf = (topic: TopicRecord) => {
  const plan = plans.byId(topic.planId);
  if (!plan) return [];
  const own = [...doctorsOf(topic)].filter((id) => follows(topic, id));
  if (own.some((id) => isStillThere(plan, id))) return own;
  const colleagues = membersOf(plan.clinicId).map(({ doctorId }) => doctorId);
  return [...new Set([...own, ...colleagues.filter((id) => mayReadTopic(topic, id))])];
};

/** What a doctor follows, the last activity first. */
export const topicsOf = (doctorId: number) =>
  topics.rows.filter((topic) => follows(topic, doctorId)).sort(latestFirst);

export const unreadTopicsOf = (doctorId: number) =>
  topicsOf(doctorId).filter(({ readBy }) => !readBy.has(doctorId));
