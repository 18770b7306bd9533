import type { CareplanHistoryEntry } from '../../src/api/records/carePlans.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { type PlanRecord, planById, viewOfPlan } from './plans.ts';
import './samplePlans.ts';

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

const MONTH = 30 * 24 * 3_600_000;
const HBA1C = ['9,4', '9,1', '8,8', '8,6', '8,9', '8,3', '7,9', '7,6', '7,8', '8,0', '8,2'];

const plan = planById(noticeTargets.carePlan.person_diseases_id);
if (plan)
  for (const [index, value] of HBA1C.entries()) {
    const updatedAt = plan.updatedAt - (HBA1C.length - index) * MONTH;
    const diseases_current_cure = `HbA1c ${value} %, chưa có biến chứng mắt.`;
    keepState({ ...plan, updatedAt, diseases_current_cure });
  }
