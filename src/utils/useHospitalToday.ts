import { hospitalNow, toWheel } from './hospitalClock';
import { useTimePassing } from './useTimePassing';

/** Now by the hospital's clock, for calendars: abroad it may be another day there. */
export const useHospitalToday = () => {
  useTimePassing('minute');
  return toWheel(hospitalNow());
};
