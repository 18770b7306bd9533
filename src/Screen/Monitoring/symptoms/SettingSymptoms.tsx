import { useState } from 'react';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { usePlan } from '../plan';
import { AddMonitoredSymptomModal } from './parts/AddMonitoredSymptomModal';
import { useSymptoms } from './queries';
import { useSymptomRow } from './useSymptomRow';

/** Which symptoms the patient is asked about each day. */
export default function SettingSymptoms() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const [isAdding, setAdding] = useState(false);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CareplanParticipatingDetail.SymptomReport.symptom')} />
      <PagedList
        pages={useSymptoms(plan.planId)}
        renderRow={useSymptomRow(plan.planId)}
        contentStyle={{ padding: 16 }}
      />
      <BottomBar>
        <IconTextButton
          icon={Images.ADD_CIRCLE}
          tx="SettingParameter.addSymptom"
          onPress={() => setAdding(true)}
        />
      </BottomBar>
      <AddMonitoredSymptomModal visible={isAdding} plan={plan} onClose={() => setAdding(false)} />
    </ScreenFrame>
  );
}
