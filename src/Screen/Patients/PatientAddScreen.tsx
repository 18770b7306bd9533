import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomBar } from '../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { useText } from '../../i18n/useText';
import { alert } from '../../utils/alert';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import { showToast } from '../../utils/showToast';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../utils/useUnsavedGuard';
import { BirthdayField } from './parts/BirthdayField';
import { BirthdayPickerModal } from './parts/BirthdayPickerModal';
import { GenderChoice } from './parts/GenderChoice';
import { TextField } from './parts/TextField';
import { useAddPatient } from './queries';
import { mistakeIn, type PatientForm } from './records';

const emptyForm: PatientForm = { name: '', gender: 1, phone: '' };

export default function PatientAddScreen() {
  const t = useText();
  const addPatient = useAddPatient();
  const [form, setForm] = useState(emptyForm);
  const leaveSaved = useUnsavedGuard(form !== emptyForm);
  const [isPickingBirthday, setPickingBirthday] = useState(false);
  const change = (values: Partial<PatientForm>) => setForm((former) => ({ ...former, ...values }));

  const save = useOneAtATime(async () => {
    const mistake = mistakeIn(form);
    if (mistake) {
      alert(t('common.remind'), t(mistake));
      return;
    }
    try {
      await addPatient.mutateAsync(form);
      const text = [t('PatientAddScreen.title2'), form.name, t('PatientAddScreen.successfully')];
      showToast(true, 'success', text.join(' '));
      leaveSaved();
    } catch (failure) {
      // The request layer has told of a lost connection.
      if (!isNetworkFailure(failure)) showAlert('common.unknownErrorMessage');
    }
  });

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('PatientAddScreen.title2')} fontSizeTitle={24} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <TextField
          tx="common.fullname"
          placeholder={t('PatientAddScreen.fullnamePlaceholder')}
          autoCapitalize="words"
          value={form.name}
          onChangeText={(name) => change({ name })}
        />
        <GenderChoice value={form.gender} onChange={(gender) => change({ gender })} />
        <BirthdayField value={form.birthday} onPress={() => setPickingBirthday(true)} />
        <TextField
          tx="common.phoneNumber"
          placeholder="Nhập số điện thoại"
          keyboardType="numeric"
          value={form.phone}
          onChangeText={(phone) => change({ phone })}
        />
      </ScrollView>
      <BottomBar>
        <PrimaryButton
          tx="PatientAddScreen.title2"
          disabled={addPatient.isPending}
          onPress={save}
        />
      </BottomBar>
      <BirthdayPickerModal
        modalStatus={isPickingBirthday}
        onHideModal={() => setPickingBirthday(false)}
        DatePick={form.birthday ?? new Date(1990, 0, 1)}
        setDate={(birthday) => change({ birthday })}
      />
      {addPatient.isPending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20, padding: 16 },
});
