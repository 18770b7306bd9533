import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { PersonSymptom } from '../../../api/records/monitoring';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadingOrFailed } from '../../../Components/lists/LoadingOrFailed';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { MonitorRow } from '../parts/MonitorRow';
import { usePlan } from '../plan';
import { useMonitorTicks } from '../useMonitorTicks';
import { AddMonitoredSymptomModal } from './parts/AddMonitoredSymptomModal';
import { useSaveSymptom, useSymptoms } from './queries';

const keyOf = ({ id }: PersonSymptom) => id;

/** Which symptoms the patient is asked about each day. */
export default function SettingSymptoms() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const symptoms = useSymptoms(plan.planId);
  const save = useSaveSymptom(plan.planId);
  const tickOf = useMonitorTicks(keyOf, (symptom, is_monitor) => save({ ...symptom, is_monitor }));
  const [isAdding, setAdding] = useState(false);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CareplanParticipatingDetail.SymptomReport.symptom')} />
      {symptoms.data ? (
        <FlatList
          data={symptoms.data}
          keyExtractor={(symptom) => String(symptom.id)}
          renderItem={({ item }) => (
            <MonitorRow
              title={item.symptom_name || item.symptom?.name || t('SettingParameter.noSymptomName')}
              text={item.doctor_note || t('SettingParameter.noDoctorNote')}
              {...tickOf(item)}
            />
          )}
          refreshing={symptoms.isRefetching}
          onRefresh={() => void symptoms.refetch()}
          contentContainerStyle={styles.list}
        />
      ) : (
        <LoadingOrFailed query={symptoms} />
      )}
      <BottomBar>
        <IconTextButton
          icon={Images.ADD_CIRCLE}
          tx="SettingParameter.addSymptom"
          onPress={() => setAdding(true)}
        />
      </BottomBar>
      <AddMonitoredSymptomModal visible={isAdding} onClose={() => setAdding(false)} {...plan} />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { padding: 16 } });
