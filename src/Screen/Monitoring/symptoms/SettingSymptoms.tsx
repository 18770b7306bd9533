/*
 * Lists a plan's symptoms page by page between the patient's header and a bar for adding another.
 * The plan is looked up once and handed to the header, the query, the rows and the bar, so that
 * what is shown and what is added belong to the same plan.
 */
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { usePlan } from '../plan';
import { AddSymptomBar } from './parts/AddSymptomBar';
import { useSymptoms } from './queries';
import { useSymptomRow } from './useSymptomRow';

/** Which symptoms the patient is asked about each day. */
export default function SettingSymptoms() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');

  return (
    <ScreenFrame>
      <PatientHeader of={plan} title={t('CareplanParticipatingDetail.SymptomReport.symptom')} />
      <PagedList
        pages={useSymptoms(plan.planId)}
        renderRow={useSymptomRow(plan.planId)}
        contentStyle={{ padding: 16 }}
      />
      <AddSymptomBar plan={plan} />
    </ScreenFrame>
  );
}
