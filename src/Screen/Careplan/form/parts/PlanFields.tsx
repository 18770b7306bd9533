/*
 * Shows the editable part of a plan as two sections, one for its doctors and one for its health
 * texts. Neither section keeps state: values come down in `form`, and each edit goes up through
 * `onChange`. Doctors and the disease code are chosen on other screens, which hand the choice back
 * through the `onSet` callback passed as a navigation parameter.
 */
import { FormPicker } from '../../../../Components/forms/FormPicker';
import { TextInputMultiline, TextInputSingle } from '../../../../Components/forms/FormTextInput';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { doctorsText, named, type PlanForm } from '../records';
import { FormSection } from './FormSection';

type Props = {
  form: PlanForm;
  /**
   * Gets only the fields that changed, so the receiver must merge them into the form and not
   * replace it.
   */
  onChange: (values: Partial<PlanForm>) => void;
  isActive?: boolean;
};

/** The team and the texts of a plan, alike for a new one and for changes. */
export const PlanFields = (props: Props) => (
  <>
    <TeamSection {...props} />
    <HealthSection {...props} />
  </>
);

/**
 * Fills the three roles of the team. The two lists are shown through `doctorsText`: two doctors
 * appear by name, three as "Đã chọn 3 bác sĩ điều trị", and none gives an empty text.
 */
const TeamSection = ({ form, onChange, isActive }: Props) => {
  const t = useText();
  const { navigate } = useOwnScreen();
  // `mainDoctor` may be undefined, hence the optional access to its name below; the two lists are
  // arrays even when empty.
  const { mainDoctor, treatmentDoctor, supporter } = form;
  return (
    <FormSection tx="common.doctor">
      <FormPicker
        title={t('common.mainDoctor')}
        placeHolder="Chọn bác sĩ chính"
        value={mainDoctor?.name}
        isActive={isActive}
        onPress={() =>
          navigate('SelectDoctor', {
            title: 'Chọn bác sĩ chính',
            currentData: mainDoctor,
            // A plan has a single main doctor, so the choice replaces the former one.
            onSet: (doctor) => onChange({ mainDoctor: doctor }),
          })
        }
      />
      <FormPicker
        title={t('common.treatmentDoctor')}
        placeHolder="Chọn bác sĩ điều trị"
        value={doctorsText(treatmentDoctor, 'bác sĩ điều trị')}
        isActive={isActive}
        onPress={() =>
          navigate('SelectMultiDoctor', {
            title: 'Chọn bác sĩ điều trị',
            currentData: treatmentDoctor,
            // Takes the whole new list, not an addition: whoever is missing from it leaves the
            // role.
            onSet: (doctors) => onChange({ treatmentDoctor: doctors }),
          })
        }
      />
      <FormPicker
        title={t('common.supporter')}
        placeHolder="Chọn người hỗ trợ"
        value={doctorsText(supporter, 'người hỗ trợ')}
        isActive={isActive}
        onPress={() =>
          navigate('SelectMultiDoctor', {
            title: 'Chọn người hỗ trợ',
            currentData: supporter,
            // Like the treating doctors, supporters are replaced as a whole list.
            onSet: (doctors) => onChange({ supporter: doctors }),
          })
        }
      />
    </FormSection>
  );
};

/**
 * Keeps the code and the plan's name in step. Choosing a code sets the name, and typing a name
 * goes through `named`, which keeps the code only while both agree. The other texts are passed on
 * just as typed.
 */
const HealthSection = ({ form, onChange, isActive }: Props) => {
  const t = useText();
  const { navigate } = useOwnScreen();
  // May be undefined: a plan can be named without a code.
  const code = form.disease_class_code;
  return (
    <FormSection tx="CareplanCreate.healthStatus">
      <FormPicker
        title="Mã bệnh (ICD 10)"
        placeHolder="Chọn mã"
        value={code?.code}
        isActive={isActive}
        onPress={() =>
          navigate('SelectDiseasesCode', {
            // Code and name are set in one change, so they match from the start. This overwrites a
            // name typed earlier. If the chosen name is "Gút" and the user then types "Gút m", the
            // code is dropped again.
            onSet: (chosen) => onChange({ disease_class_code: chosen, diseases_name: chosen.name }),
          })
        }
      />
      <TextInputSingle
        title={t('common.carePlanName')}
        placeHolder={t('CareplanCreate.carePlanPlaceholder')}
        value={form.diseases_name}
        isActive={isActive}
        onTextChange={(text) => onChange(named(text, code))}
      />
      <TextInputMultiline
        title={t('CareplanCreate.diseaseStage')}
        placeHolder={t('CareplanCreate.diseaseStagePlaceholder')}
        value={form.diseases_stage}
        isActive={isActive}
        onTextChange={(diseases_stage) => onChange({ diseases_stage })}
      />
      <TextInputMultiline
        title={t('common.currentStatus')}
        placeHolder={t('CareplanCreate.currentStatusPlaceholder')}
        value={form.diseases_current_cure}
        isActive={isActive}
        onTextChange={(diseases_current_cure) => onChange({ diseases_current_cure })}
      />
      <TextInputMultiline
        title={t('CareplanCreate.treatment')}
        placeHolder={t('CareplanCreate.treatmentPlaceholder')}
        value={form.diseases_previous_cure}
        isActive={isActive}
        onTextChange={(diseases_previous_cure) => onChange({ diseases_previous_cure })}
      />
      <TextInputSingle
        title={t('common.otherDisease')}
        placeHolder={t('CareplanCreate.otherDiseasePlaceholder')}
        value={form.background_diseases}
        isActive={isActive}
        onTextChange={(background_diseases) => onChange({ background_diseases })}
      />
    </FormSection>
  );
};
