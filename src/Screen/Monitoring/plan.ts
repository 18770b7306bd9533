import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { backEnd } from '../../api/backEnd';
import type { GivenId } from '../../api/records/values';
import type { TextKey } from '../../i18n/textKey';
import { showAlert } from '../../utils/showAlert';
import type { CarePlanMenuParams } from '../Careplan/routes';
import type { MonitoringParams } from './routes';

export type Plan = { planId: GivenId; personId?: GivenId };

/** The care plan that the menu was opened on; `missing` says that there is none. */
export const usePlan = (missing: TextKey): Plan => {
  const { params } = useRoute<RouteProp<MonitoringParams, 'Medicine' | 'TestList'>>();
  const given: CarePlanMenuParams = 'careplan' in params ? { carePlan: params.careplan } : params;
  const { carePlan } = given;
  const planId = carePlan?.id ?? given.person_diseases_id ?? '';

  useEffect(() => {
    if (!planId) showAlert(missing);
  }, [planId, missing]);

  return { planId, personId: carePlan?.person_id ?? given.person_id };
};

/** A quick tap opens a screen before the plan has told whose it is. */
export const patientOf = async ({ planId, personId }: Plan) =>
  personId ?? (await backEnd().getCarePlanDetail(planId)).person_id;
