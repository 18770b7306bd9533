import { useState } from 'react';
import { ScrollView, StyleSheet, type TextInputProps } from 'react-native';
import type { Me } from '../../../api/records/account';
import type { RequestFailure } from '../../../api/records/reply';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { navigate } from '../../../navigation/navigationService';
import { alert } from '../../../utils/alert';
import type { FilePart } from '../../../utils/filePart';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { type ProfileForm, profileFormOf, useSaveProfile } from '../queries';
import { AvatarPicker } from './AvatarPicker';
import { LabeledField } from './LabeledField';

type Field = {
  key: keyof ProfileForm;
  label: TextKey;
  placeholder: TextKey;
  input?: TextInputProps;
};

const fields: Field[] = [
  {
    key: 'name',
    label: 'common.fullname',
    placeholder: 'AccountDetail.namePlaceholder',
    input: { autoComplete: 'name' },
  },
  {
    key: 'phone',
    label: 'common.phoneNumber',
    placeholder: 'AccountDetail.phonePlaceholder',
    input: { autoComplete: 'tel', inputMode: 'tel' },
  },
  {
    key: 'address',
    label: 'common.address',
    placeholder: 'PatientAddScreen.addressPlaceholder',
  },
  { key: 'majors', label: 'common.majors', placeholder: 'common.majors' },
  { key: 'gioi_thieu', label: 'common.gioi_thieu', placeholder: 'common.gioi_thieu' },
];

/** Changes the doctor's record, which has to be loaded: saving sends all of it. */
export const ProfileEditor = ({ me }: { me: Me }) => {
  const t = useText();
  const { mutate, isPending } = useSaveProfile();
  const [avatar, setAvatar] = useState<FilePart>();
  // Apart from the record, so that reloading it never replaces what was typed.
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  const form = { ...profileFormOf(me), ...edits };

  const explain = (failure: RequestFailure) => {
    if (isNetworkFailure(failure)) return;
    const [reason] = Object.values(failure.response?.data?.errors ?? {}).flat();
    alert(t('common.alert'), reason ?? t('common.unknownErrorMessage'));
  };
  const save = () =>
    mutate({ form, avatar }, { onSuccess: () => navigate('WorkspaceStack'), onError: explain });

  return (
    <>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <AvatarPicker current={me.user.avatar} picked={avatar} onPick={setAvatar} />
        {fields.map(({ key, label, placeholder, input }) => (
          <LabeledField
            key={key}
            tx={label}
            placeholder={t(placeholder)}
            value={form[key]}
            onChangeText={(text) => setEdits({ ...edits, [key]: text })}
            {...input}
          />
        ))}
        <PrimaryButton
          tx="common.update"
          disabled={isPending}
          onPress={save}
          customStyle={styles.save}
        />
      </ScrollView>
      {isPending ? <LoadingOverlay /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16, paddingBottom: 32 },
  save: { marginTop: 4 },
});
