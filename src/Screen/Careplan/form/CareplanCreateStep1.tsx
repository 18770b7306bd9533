/*
 * Collects the patient and an optional template, then opens the second step with both. Each field
 * opens a picker screen that reports back through onSet, and the choice lives in this screen's
 * state until the doctor goes on.
 */
import { useState } from 'react';
import type { DiseasesTemplate } from '../../../api/records/carePlans';
import type { Person } from '../../../api/records/patients';
import { FormPicker } from '../../../Components/forms/FormPicker';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { alert } from '../../../utils/alert';
import { FormSection } from './parts/FormSection';
import { PlanFormScreen } from './parts/PlanFormScreen';

/** For whom a new plan is, and what it is filled in with. */
export default function CareplanCreateStep1() {
  const t = useText();
  const { navigate } = useOwnScreen();
  const [patient, setPatient] = useState<Person>();
  const [template, setTemplate] = useState<DiseasesTemplate>();

  // The patient is required: without one an alert appears and the screen stays. A missing template
  // is passed on as undefined, and the next step starts without one.
  const goOn = () =>
    patient
      ? navigate('CareplanCreateStep2', {
          formDataStep1: { patient, diseasesTemplates: template },
        })
      : alert(t('common.alert'), 'Vui lòng chọn bệnh nhân');

  return (
    <PlanFormScreen tx="CareplanCreate.title" button={{ text: 'Tiếp tục', onPress: goOn }}>
      <FormSection tx="common.patient">
        <FormPicker
          require
          title={t('TopicCreate.patientNameLabel')}
          placeHolder={t('TopicCreate.patientPickHolder')}
          value={patient?.name}
          onPress={() => navigate('SelectPatient', { onSet: setPatient })}
        />
        <FormPicker
          title="Sử dụng mẫu Hồ Sơ Sức Khỏe"
          placeHolder="Tùy chỉnh"
          value={template?.diseases_name}
          onPress={() =>
            navigate('SelectDiseasesTemplates', {
              // The template picker answers with an empty string when nothing was chosen there.
              // Turning it into undefined clears an earlier template, and the placeholder shows
              // again.
              onSet: (chosen) => setTemplate(chosen || undefined),
            })
          }
        />
      </FormSection>
    </PlanFormScreen>
  );
}
