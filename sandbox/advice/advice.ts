import type { AdviceTodo, CarePlanAdvice } from '../../src/api/records/carePlans.ts';

type AdviceRecord = { id: number; planId: number; createdAt: number } & Pick<
  CarePlanAdvice,
  'content' | 'todos'
>;

const FIRST_ADVICE = 7801;

const advice: AdviceRecord[] = [];

export const addAdvice = (
  planId: number,
  content: string,
  todos: AdviceTodo[] = [],
  createdAt = Date.now(),
) => {
  const record = { id: FIRST_ADVICE + advice.length, planId, content, todos, createdAt };
  advice.push(record);
  return record;
};

export const adviceById = (id: number | string) => advice.find((entry) => entry.id === Number(id));

/** What the doctors told one patient, the newest first. */
export const adviceOfPlan = (planId: number) =>
  advice
    .filter((entry) => entry.planId === planId)
    .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);

/** Nobody changes an advice, so both of its times are the same. */
export const viewOfAdvice = ({ planId: _, createdAt, ...rest }: AdviceRecord): CarePlanAdvice => {
  const time = new Date(createdAt).toISOString();
  return { ...rest, created_at: time, updated_at: time };
};
