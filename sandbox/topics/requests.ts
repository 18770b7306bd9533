import { mayRead, planById } from '../carePlans/plans.ts';
import { envelope, paginator, type Requests, refusal } from '../router.ts';
import './sampleTopics.ts';
import { coreViewOfTopic, topicsFor, viewOfTopic } from './topics.ts';

export const topicRequests: Requests = {
  'GET api/doctor/person-diseases/:id/topics': ({ account: { doctorId }, params, query }) => {
    const plan = planById(params.id ?? '');
    if (!plan) throw refusal(404, { message: 'Unknown care plan' });
    if (!mayRead(plan, doctorId)) throw refusal(403, { message: 'Not your patient' });
    const types = query.getAll('types[]').map(Number);
    const rows = topicsFor(doctorId)
      .filter(({ planId }) => planId === plan.id)
      .filter(({ type }) => types.length === 0 || types.includes(type))
      .map((topic) => viewOfTopic(topic, doctorId));
    return envelope(paginator(rows, query, 10));
  },
  'GET api/go/core/topic/list': ({ account: { doctorId }, query }) => {
    const rows = topicsFor(doctorId).map((topic) => coreViewOfTopic(topic, doctorId));
    const { data, current_page, last_page } = paginator(rows, query, 10);
    return { data: { data, meta: { page: current_page, last_page } } };
  },
};
