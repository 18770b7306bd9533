import { hospitalToday } from './hospitalClock';
import { useTimePassing } from './useTimePassing';

/** Drawn again as time passes: a screen may be left open overnight. */
export const useHospitalToday = () => {
  useTimePassing('minute');
  return hospitalToday();
};
