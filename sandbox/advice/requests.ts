import type { AdviceTodo } from '../../src/api/records/carePlans.ts';
import { mayRead, planById } from '../carePlans/plans.ts';
import { type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { accessRequests } from './access.ts';
import { addAdvice, adviceById, adviceOfPlan, viewOfAdvice } from './advice.ts';
import './sampleAdvice.ts';
import { scanCodeRequests } from './scanCodes.ts';

const ownPlan = ({ account }: Call, id: number | string = '') => {
  const plan = planById(id);
  if (!plan) throw refusal(404, { status: 'error', message: 'Unknown care plan' });
  if (!mayRead(plan, account.doctorId))
    throw refusal(403, { status: 'error', message: 'Not your patient' });
  return plan;
};

const isWhole = ({ content, frequency_value, frequency_unit }: AdviceTodo) =>
  content &&
  Number.isInteger(frequency_value) &&
  frequency_value > 0 &&
  ['ngày', 'tuần', 'tháng'].includes(frequency_unit);

export const adviceRequests: Requests = {
  ...accessRequests,
  ...scanCodeRequests,
  'GET api/doctor/person-diseases/:id/advice': (call) => {
    const rows = adviceOfPlan(ownPlan(call, call.params.id).id).map(viewOfAdvice);
    return envelope(paginator(rows, call.query, 15));
  },
  'POST api/doctor/person-diseases/:id/advice': (call) => {
    const plan = ownPlan(call, call.params.id);
    const { content } = call.body;
    if (!content) throw refusal(422, { status: 'error', message: 'An advice needs a text' });
    return envelope(viewOfAdvice(addAdvice(plan.id, content)));
  },
  'POST api/doctor/person-diseases/advice/:id/multi-create-todos': (call) => {
    const advice = adviceById(call.params.id ?? '');
    if (!advice) throw refusal(404, { status: 'error', message: 'Unknown advice' });
    ownPlan(call, advice.planId);
    const todos: AdviceTodo[] = call.body.todos ?? [];
    if (!todos.every(isWhole)) throw refusal(422, { status: 'error', message: 'Unclear to-do' });
    advice.todos.push(...todos);
    return envelope(advice.todos);
  },
};
