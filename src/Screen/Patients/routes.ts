import type { GivenId } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';

export type PatientParams = {
  PatientAddScreen: undefined;
  /** The patient's person id, in spite of the name */
  PatientDetailScreen: { user_id: GivenId };
  /** A group of questions, and the patient's account */
  SurveyAnswerScreen: { id: GivenId; user_id: GivenId };
};

/** Registered with the care plans, which the patients belong to. */
export const patientRoutes: AreaRoutes<PatientParams> = {
  PatientAddScreen: { load: () => import('./PatientAddScreen') },
  PatientDetailScreen: { load: () => import('./detail/PatientDetailScreen') },
  SurveyAnswerScreen: { load: () => import('./detail/SurveyAnswerScreen') },
};
