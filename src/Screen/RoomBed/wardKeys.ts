/*
 * Gives the ward's query keys a common first part, which `reloadWard` passes on to address them
 * together.
 */
import { reload } from '../../api/reload';

const WARD = 'ward';

export const Keys = {
  stays: [WARD, 'stays'],
  beds: [WARD, 'beds'],
  floors: [WARD, 'floors'],
  freeBeds: [WARD, 'free beds'],
  patients: [WARD, 'patients'],
  bed: [WARD, 'bed'],
  week: [WARD, 'week'],
  stay: [WARD, 'stay'],
  diary: [WARD, 'diary'],
};

export const reloadWard = () => reload([WARD]);
