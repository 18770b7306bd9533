import type { CarePlanAdvice } from '../../src/api/records/carePlans.ts';
import { doctorById } from '../doctors/accounts.ts';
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
  doctorId,
  createdAt,
  ...rest
}: AdviceRecord): CarePlanAdvice => {
  const time = createdAt.toISOString();
  const doctor = doctorId && doctorById(doctorId);
  const created_by = doctor ? { name: doctor.name } : null;
  return { ...rest, created_at: time, created_by, updated_at: time };
};
