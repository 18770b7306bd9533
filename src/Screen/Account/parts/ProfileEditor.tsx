/*
 * Lets the doctor edit the profile fields and the picture and sends both in one save. The texts
 * live in `useForm`, which starts from the loaded record, while the picture is held beside them in
 * a draft of its own. On submit the form hands its merge function to `saveProfile` together with
 * the picture; success leaves for the workspace, and a refusal is shown as an alert.
 */
import { StyleSheet, type TextInputProps } from 'react-native';
import { refusalText } from '../../../api/limitReached';
import type { Me } from '../../../api/records/account';
import type { RequestFailure } from '../../../api/records/reply';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { FormScroll } from '../../../Components/forms/FormScroll';
import { InputField } from '../../../Components/forms/InputField';
import { useForm } from '../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDraft } from '../../../session/useDraft';
import { alert } from '../../../utils/alert';
import type { FilePart } from '../../../utils/files/filePart';
import { useIsPreparing } from '../../../utils/files/preparing';
import { type ProfileForm, profileFormOf, saveProfile } from '../queries';
import { AvatarPicker } from './AvatarPicker';

/**
 * One text input of the form. The key ties it to a value of the profile, so a misspelt or unknown
 * key fails to compile.
 */
type Field = {
  key: keyof ProfileForm;
  label: TextKey;
  placeholder: TextKey;
  /**
   * Spread last onto the input, so whatever stands here wins over the props set before it.
   */
  input?: TextInputProps;
};

/**
 * The inputs appear in this order. `email` is part of `ProfileForm` too but has no row here, so
 * the doctor can't change it on this screen.
 */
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

/**
 * Prefers the server's own words over the general refusal text.
 */
const explain = (failure: unknown) => {
  const { response } = failure as RequestFailure;
  // Takes the first message of the first field: { phone: ['a', 'b'], name: ['c'] } gives 'a'.
  // Without a response or errors the list is empty and `reason` is undefined.
  const [reason] = Object.values(response?.data?.errors ?? {}).flat();
  alert(translate('common.alert'), reason ?? translate(refusalText(failure)));
};

/** Changes the doctor's record, which has to be loaded. */
export const ProfileEditor = ({ me }: { me: Me }) => {
  const t = useText();
  const screen = useOwnScreen();
  const isPreparing = useIsPreparing();
  // The picture isn't one of the form's values, so `hasMore` has to tell the form about it and
  // `save` has to pass it on.
  const [avatar, setAvatar] = useDraft<FilePart | undefined>('profile/avatar', undefined);
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: profileFormOf(me),
    draft: 'profile',
    about: () => ({ matter: 'AccountDetail.title' }),
    hasMore: !!avatar,
    // The form's values are ignored here because `saveProfile` reads the record anew and runs
    // `merge` on that.
    save: (_, merge) => saveProfile(merge, avatar),
    onSaved: (_, leave) => leave(() => screen.replace('WorkspaceStack')),
    onRefused: explain,
  });

  return (
    <>
      <FormScroll contentStyle={styles.form}>
        <AvatarPicker current={me.user.avatar} picked={avatar} onPick={setAvatar} />
        {fields.map(({ key, label, placeholder, input }) => (
          <InputField
            key={key}
            tx={label}
            placeholder={t(placeholder)}
            value={values[key]}
            onChangeText={(text) => change({ [key]: text })}
            {...input}
          />
        ))}
        {isLost ? <FailureLine tx="common.maybeUnsaved" /> : null}
        <PrimaryButton
          tx="common.update"
          disabled={isSaving || isPreparing}
          onPress={submit}
          customStyle={styles.save}
        />
      </FormScroll>
      {isSaving ? <LoadingOverlay /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16, paddingBottom: 32 },
  save: { marginTop: 4 },
});
