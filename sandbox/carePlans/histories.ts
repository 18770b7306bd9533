import type { CareplanHistoryEntry } from '../../src/api/records/carePlans.ts';
import { type PlanRecord, viewOfPlan } from './plans.ts';

/** What a plan was like before each of its changes, the latest first. */
const earlierStates = new Map<number, PlanRecord[]>();

const earlierOf = ({ id }: PlanRecord) => earlierStates.get(id) ?? [];

/** Call it before a plan changes. */
export const keepState = (plan: PlanRecord) =>
  earlierStates.set(plan.id, [{ ...plan }, ...earlierOf(plan)]);

/** The present state first. */
export const historyOf = (plan: PlanRecord, doctorId: number): CareplanHistoryEntry[] =>
  [plan, ...earlierOf(plan)].map((state) => {
    const { sign: _, doctor_read: __, ...entry } = viewOfPlan(state, doctorId);
    return { ...entry, created_at: entry.updated_at };
  });
