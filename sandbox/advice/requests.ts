import type { AdviceTodo } from '../../src/api/records/carePlans.ts';
import { readablePlan, refuse } from '../carePlans/access.ts';
import { now } from '../clock.ts';
import { envelope, paginator, type Requests } from '../router.ts';
import { advice, adviceOfPlan, viewOfAdvice } from './advice.ts';
import './samples.ts';

const isWhole = ({ content, frequency_value, frequency_unit }: AdviceTodo) =>
  content &&
  Number.isInteger(frequency_value) &&
  frequency_value > 0 &&
  ['ngày', 'tuần', 'tháng'].includes(frequency_unit);

export const adviceRequests: Requests = {
  'GET api/doctor/person-diseases/:id/advice': (call) => {
    const rows = adviceOfPlan(readablePlan(call, call.params.id).id).map(viewOfAdvice);
    return envelope(paginator(rows, call.query));
  },
  'POST api/doctor/person-diseases/:id/advice': (call) => {
    const { id: planId } = readablePlan(call, call.params.id);
    const { content } = call.body;
    if (!content) throw refuse(422, 'An advice needs a text');
    const { doctorId } = call.account;
    const given = { planId, doctorId, content, todos: [], createdAt: now() };
    return envelope(viewOfAdvice(advice.add(given)));
  },
  'POST api/doctor/person-diseases/advice/:id/multi-create-todos': (call) => {
    const given = advice.byId(call.params.id);
    if (!given) throw refuse(404, 'Unknown advice');
    readablePlan(call, given.planId);
    // The patient would take them for that colleague's.
    if (given.doctorId !== call.account.doctorId) throw refuse(403, 'Another doctor’s advice');
    const sent: AdviceTodo[] = call.body.todos ?? [];
    // The patient's own app may know more fields, such as whether it is done.
    const todos = sent.map(({ content, frequency_value, frequency_unit }) => ({
      content,
      frequency_value,
      frequency_unit,
    }));
    if (!todos.every(isWhole)) throw refuse(422, 'Unclear to-dos');
    given.todos = [...given.todos, ...todos];
    return envelope(given.todos);
  },
};
