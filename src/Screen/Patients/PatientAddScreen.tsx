/*
 * Lets a doctor enter a new patient and adds him to the current workspace. `useForm` holds the
 * values, the draft and the state of saving, `checkPatient` checks the values before anything is
 * sent, and `useAddPatient` does the sending. Its result comes back through `onSaved` or
 * `onRefused`, which choose what the doctor is told. A refusal leaves the form open with its
 * values.
 */
import { useState } from 'react';
import { tellFailure } from '../../api/tellFailure';
import { FormScreen } from '../../Components/forms/FormScreen';
import { useForm } from '../../Components/forms/useForm';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useWorkspaceDraftKey } from '../../session/useWorkspaceDraftKey';
import { alert } from '../../utils/alert';
import { asPatientPhone } from '../../utils/phoneNumber';
import { showAlert } from '../../utils/showAlert';
import { tell } from '../../utils/tell';
import { BirthdayField } from './parts/BirthdayField';
import { BirthdayPickerModal } from './parts/BirthdayPickerModal';
import { GenderChoice } from './parts/GenderChoice';
import { PatientTextField } from './parts/PatientTextField';
import { isKnown, NoWorkspace, useAddPatient } from './queries';
import { checkPatient, type PatientForm } from './records';

/**
 * The birthday is left out and may stay so. Gender starts at 1, so there is a choice even if the
 * doctor never touches it.
 */
const emptyForm: PatientForm = { name: '', gender: 1, phone: '' };

export default function PatientAddScreen() {
  const t = useText();
  const { navigate } = useOwnScreen();
  // While no birthday is chosen the picker starts at 1 January 1990 (months count from 0). That
  // date is just a starting point: it gets into the form through `onChange` alone.
  const [isPickingBirthday, setPickingBirthday] = useState(false);

  /** The form waits below, with what the doctor has typed. */
  const leadToWorkspace = () =>
    alert(t('common.alert'), t('PatientAddScreen.noWorkspace'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('WorkspaceAttendScreen.title'),
        onPress: () => navigate('WorkspaceAttendScreen'),
      },
    ]);

  // The key depends on the workspace, so a patient typed in one is not offered in another. The
  // form and `useAddPatient` must get the same key.
  const draft = useWorkspaceDraftKey('new patient');
  const addPatient = useAddPatient(draft);
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: emptyForm,
    draft,
    about: ({ name }) => ({ matter: 'PatientAddScreen.title2', name }),
    save: addPatient,
    // The two failures with an answer of their own come first: a missing workspace, which offers
    // the way to join one, and a patient who is already known. `tellFailure` takes the rest.
    onRefused: (failure) => {
      if (failure instanceof NoWorkspace) leadToWorkspace();
      else if (isKnown(failure)) showAlert('PatientAddScreen.alertKnown');
      else tellFailure(failure);
    },
    // `name` comes from the saving and not from the fields. After a lost answer the doctor may
    // have changed the name and then kept the first patient, and the message must name that one.
    onSaved: (name, leave) => {
      const text = [t('PatientAddScreen.title2'), name, t('PatientAddScreen.successfully')];
      tell(text.join(' '));
      leave();
    },
  });

  // `checkPatient` gives the text key of a mistake, or nothing. `submit` runs in the latter case
  // alone, so an incomplete form causes no request.
  const add = () => {
    const mistake = checkPatient(values);
    if (mistake) showAlert(mistake, 'common.remind');
    else void submit();
  };

  return (
    <FormScreen
      tx="PatientAddScreen.title2"
      titleSize={24}
      button={{ tx: 'PatientAddScreen.title2', onPress: add }}
      isSaving={isSaving}
      isLost={isLost}
    >
      <PatientTextField
        tx="common.fullname"
        placeholder={t('PatientAddScreen.fullnamePlaceholder')}
        autoCapitalize="words"
        value={values.name}
        onChangeText={(name) => change({ name })}
      />
      <GenderChoice value={values.gender} onChange={(gender) => change({ gender })} />
      <BirthdayField value={values.birthday} onPress={() => setPickingBirthday(true)} />
      <PatientTextField
        tx="common.phoneNumber"
        placeholder="Nhập số điện thoại"
        keyboardType="numeric"
        value={values.phone}
        onChangeText={(phone) => change({ phone: asPatientPhone(phone) })}
      />
      <BirthdayPickerModal
        visible={isPickingBirthday}
        onClose={() => setPickingBirthday(false)}
        value={values.birthday ?? new Date(1990, 0, 1)}
        onChange={(birthday) => change({ birthday })}
      />
    </FormScreen>
  );
}
