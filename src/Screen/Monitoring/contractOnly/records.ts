import type { VitalSignCode } from '../../../api/records/monitoring';
import { normalizeFloat } from '../../../utils/numbers';
import type { DayPoint } from '../vitals/records';

/** As the older screens show it: temperature and weight are rounded, with a comma. */
export const roundedText = (code: VitalSignCode, value: string) =>
  code === 'nhiet_do' || code === 'weight' ? normalizeFloat(value, true).replace('.', ',') : value;

/** At most five of the days, spread over all of them, with the first and the last. */
export const fivePoints = (points: DayPoint[]) => {
  const step = Math.floor(points.length / 5);
  const last = points.length - 1;
  return points.length > 5
    ? points.filter((_, index) => index === last || (index % step === 0 && index <= 3 * step))
    : points;
};
