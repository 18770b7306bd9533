import type { GivenId } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';

export type PatientParams = {
  PatientAddScreen: undefined;
  /** The patient's person id, in spite of the name */
  PatientDetailScreen: { user_id: GivenId };
  /** A group of questions, and the patient's account */
  SurveyAnswerScreen: { id: GivenId; user_id: GivenId };
};

export const patientRoutes: AreaRoutes<PatientParams> = {
  PatientAddScreen: { load: () => import('./PatientAddScreen'), isOfWorkspace: true },
  PatientDetailScreen: {
    load: () => import('./detail/PatientDetailScreen'),
    about: ({ user_id }) => user_id,
  },
  SurveyAnswerScreen: {
    load: () => import('./contractOnly/SurveyAnswerScreen'),
    about: ({ id, user_id }) => [id, user_id],
  },
};
