import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import type { MonitoringParams } from '../routes';
import { ResultSections } from './parts/ResultSections';

/** One test result. */
export default function TestReportDetail() {
  const { params } = useRoute<RouteProp<MonitoringParams, 'TestReportDetail'>>();
  const { person_diseases_id: planId, person_test_result_id: resultId, title } = params;
  return (
    <ScreenFrame>
      <PatientHeader of={{ planId }} title={title} />
      <ResultSections planId={planId} resultId={resultId} />
    </ScreenFrame>
  );
}
