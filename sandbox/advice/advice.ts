import type { CarePlanAdvice } from '../../src/api/records/carePlans.ts';
import { Table } from '../Table.ts';

type AdviceRecord = { id: number; planId: number; doctorId?: number; createdAt: Date } & Pick<
  CarePlanAdvice,
  'content' | 'todos'
>;

export const advice = new Table<AdviceRecord>(7801);

/** What the doctors told one patient, the newest first. */
export const adviceOfPlan = (planId: number) =>
  advice.rows
    .filter((entry) => entry.planId === planId)
    .sort((a, b) => +b.createdAt - +a.createdAt || b.id - a.id);

/** Nobody changes an advice, so both of its times are the same. */
export const viewOfAdvice = ({
  planId: _,
  doctorId: __,
  createdAt,
  ...rest
}: AdviceRecord): CarePlanAdvice => {
  const time = createdAt.toISOString();
  return { ...rest, created_at: time, updated_at: time };
};
