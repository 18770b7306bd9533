import type { GivenId } from '../../../../api/records/values';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { useAddMonitoredSymptom } from '../queries';
import { NewSymptomForm } from './NewSymptomForm';

type Props = { visible: boolean; onClose: () => void; planId: GivenId; personId?: GivenId };

/** Adds a symptom that the patient is asked about each day. */
export const AddMonitoredSymptomModal = ({ visible, onClose, planId, personId }: Props) => {
  const save = useAddMonitoredSymptom({ planId, personId });
  return (
    <DialogBox visible={visible} onClose={onClose} role="dialog">
      <NewSymptomForm
        texts={{
          title: 'SettingParameter.AddSymptomModal.addMonitoringSymptom',
          name: 'SettingParameter.AddSymptomModal.symptom',
          namePlaceholder: 'SettingParameter.AddSymptomModal.symptomPlaceholder',
          note: 'SettingParameter.AddSymptomModal.doctorNote',
          notePlaceholder: 'SettingParameter.AddSymptomModal.notePlaceholder',
          send: 'SettingParameter.AddSymptomModal.addSymptom',
        }}
        missing={(name) => {
          if (!planId) return 'common.alertContent.alertCareplan';
          return name ? undefined : 'SettingParameter.AddSymptomModal.alertSymptom';
        }}
        save={save}
        onSaved={onClose}
      />
    </DialogBox>
  );
};
