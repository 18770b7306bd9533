import type { HomeBedSummary } from '../../src/api/records/beds.ts';
import { workspaces } from '../workspaces/samples.ts';

/** By workspace */
export const bedSummaries = new Map<number, HomeBedSummary>([
  [workspaces.main.id, { total_patient: 14, empty_bed_count: 94 }],
  [workspaces.binhAn.id, { total_patient: 3, empty_bed_count: 9 }],
]);
