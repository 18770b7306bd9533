import { backEnd } from '../../api/backEnd';
import type { Service } from '../Service';

/** The back end counts when a doctor is there. */
export const visits: Service = {
  name: 'visits',
  start: () => backEnd().trackPatientVisit(),
};
