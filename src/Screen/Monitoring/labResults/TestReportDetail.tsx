/*
 * Shows one test result under a header with its title, day and patient. The route gives the ids,
 * and the sections below load by them.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { hospitalTime } from '../../../utils/hospitalClock';
import { DAY } from '../../../utils/timeFormats';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import type { MonitoringParams } from '../routes';
import { ResultSections } from './parts/ResultSections';
import { useTestAttachments } from './queries';

/** One test result. */
export default function TestReportDetail() {
  const { params } = useRoute<RouteProp<MonitoringParams, 'TestReportDetail'>>();
  const { person_diseases_id: planId, person_test_result_id: resultId, title } = params;
  // ResultSections uses the same query with the same id, so header and pictures speak of one
  // record.
  const { data: result } = useTestAttachments(resultId);
  // Stays empty until the record has loaded or if it has no date.
  const day = result?.created_at && hospitalTime(result.created_at).format(DAY);
  return (
    <ScreenFrame>
      <PatientHeader of={{ planId }} title={title} day={day} />
      <ResultSections planId={planId} resultId={resultId} />
    </ScreenFrame>
  );
}
