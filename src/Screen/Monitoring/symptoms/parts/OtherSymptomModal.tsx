import type { GivenId } from '../../../../api/records/values';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { useAddOtherSymptom } from '../queries';
import { NewSymptomForm } from './NewSymptomForm';

type Props = {
  visible: boolean;
  onClose: () => void;
  onReload: () => void;
  personDiseaseId: GivenId;
};

/** Adds a symptom that the plan doesn't know yet, with today's answer. */
export const OtherSymptomModal = ({ visible, onClose, onReload, personDiseaseId }: Props) => {
  const save = useAddOtherSymptom(personDiseaseId);
  return (
    <DialogBox visible={visible} onClose={onClose} role="dialog">
      <NewSymptomForm
        isNoteLong
        texts={{
          title: 'SymptomUpdate.AddSymptomModal.otherSymptom',
          namePlaceholder: 'SymptomUpdate.AddSymptomModal.symptomPlaceholder',
          note: 'SymptomUpdate.AddSymptomModal.description',
          notePlaceholder: 'SymptomUpdate.AddSymptomModal.descriptionPlaceholde',
          send: 'SymptomUpdate.AddSymptomModal.addSymptom',
        }}
        missing={(name, note) => {
          if (!name) return 'SymptomUpdate.AddSymptomModal.alertSymptom';
          if (!note) return 'SymptomUpdate.AddSymptomModal.alertDescription';
          return personDiseaseId ? undefined : 'common.alertContent.alertCareplan';
        }}
        save={save}
        onSaved={() => {
          onClose();
          onReload();
        }}
      />
    </DialogBox>
  );
};
