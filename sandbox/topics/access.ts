import { mayOpen } from '../carePlans/access.ts';
import { plans } from '../carePlans/plans.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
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

const colleaguesFor = (topic: TopicRecord) =>
  membersOf(plans.byId(topic.planId)?.clinicId ?? 0)
    .map(({ doctorId }) => doctorId)
    .filter((doctorId) => mayReadTopic(topic, doctorId));

const canHear = (doctorId: number) => accountOfDoctor(doctorId)?.isLocked === false;

/**
 * Who is told of what the patient writes. Where nobody is left, as when a doctor who was dismissed has
 * emptied his care teams, all of the workspace are, until somebody new joins or answers.
 */
export const listenersOf = (topic: TopicRecord) => {
  const own = [...doctorsOf(topic)].filter((id) => follows(topic, id) && canHear(id));
  return own.length > 0 ? own : colleaguesFor(topic);
};

/** What a doctor follows, the last activity first. */
export const topicsOf = (doctorId: number) =>
  topics.rows.filter((topic) => follows(topic, doctorId)).sort(latestFirst);

export const unreadTopicsOf = (doctorId: number) =>
  topicsOf(doctorId).filter(({ readBy }) => !readBy.has(doctorId));
