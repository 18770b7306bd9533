/*
 * Lets the doctor change his password and copes with an answer that got lost on the way. useForm
 * holds the three values, runs the check and then the save. A new password whose request may have
 * arrived is remembered, and the next save first tries whether it is already in force. After a
 * successful save, the sessions that hung on the former password are renewed or dropped.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { backEnd } from '../../api/backEnd';
import { mayHaveArrived } from '../../api/lostAnswers';
import type { RequestFailure } from '../../api/records/reply';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { FormScreen } from '../../Components/forms/FormScreen';
import { PasswordField } from '../../Components/forms/PasswordField';
import { useForm } from '../../Components/forms/useForm';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { reopenSecondBackEnd } from '../../session/secondBackEnd';
import { isOwnPassword } from '../../session/signIn';
import { setSendBirdToken } from '../../store/actions';
import { store } from '../../store/store';
import { getColor } from '../../utils/colors';
import { showAlert } from '../../utils/showAlert';
import { checkPassword, type PasswordRow } from './records';

/**
 * Each type is also the name of a value in the form and a PasswordRow, so all three have to change
 * together. The literal types let the compiler check the labels as text keys.
 */
const rows = [
  {
    type: 'oldPassword',
    label: 'ChangePassword.currentPassword',
    placeholder: 'ChangePassword.currentPasswordPlaceholder',
    autoComplete: 'current-password',
  },
  {
    type: 'newPassword1',
    label: 'ChangePassword.newPassword',
    placeholder: 'ChangePassword.newPasswordPlaceholder',
    autoComplete: 'new-password',
  },
  {
    type: 'newPassword2',
    label: 'ChangePassword.newPassword2',
    placeholder: 'ChangePassword.newPassword2',
    autoComplete: 'new-password',
  },
] as const;

/**
 * A wrong current password is named first, even if the new one was refused too. Without known
 * field errors, the general message is used.
 */
const refusalKey = ({ response }: RequestFailure): TextKey => {
  const errors = response?.data?.errors;
  if (errors?.old_password) return 'ChangePassword.alertOldPassword';
  return errors?.password ? 'ChangePassword.alertAmount' : 'common.unknownErrorMessage';
};

export default function ChangePassword() {
  const t = useText();
  /** A new password to which no answer came: the account may have it already. */
  const unanswered = useRef('');
  // Undefined until the first keystroke, so an untouched form shows no mistake.
  const [lastEdited, setLastEdited] = useState<PasswordRow>();
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: { oldPassword: '', newPassword1: '', newPassword2: '' },
    draft: { isNotKept: 'it is a password' },
    about: () => ({ matter: 'ChangePassword.title' }),
    // Compares the rows as they were typed, before save trims the new password.
    check: ({ newPassword1, newPassword2 }) =>
      newPassword1 === newPassword2 ? undefined : 'ChangePassword.alertPassword',
    save: async ({ oldPassword, newPassword1 }): Promise<void> => {
      // With a copied blank at its end, he couldn't sign in by typing it.
      const password = newPassword1.trim();
      const sent = unanswered.current;
      // Tries the remembered password only if there is one, so an ordinary save costs no extra
      // request.
      const hasArrived = !!sent && (await isOwnPassword(sent));
      // After 'newest' went unanswered there are three cases. If it hasn't arrived, the typed
      // passwords are sent. If it has and 'newest' is wanted again, nothing is sent. If it has and
      // 'better' is wanted, 'newest' goes out as the current password.
      if (!hasArrived || sent !== password) {
        const old_password = hasArrived ? sent : oldPassword;
        await backEnd()
          .changePassword({ old_password, password, password_confirmation: password })
          .catch((failure) => {
            // A plain refusal isn't remembered, as the password was not changed by it. The failure
            // is thrown on so that the lines after the request are skipped and the form learns of
            // it.
            if (mayHaveArrived(failure)) unanswered.current = password;
            throw failure;
          });
      }
      // Reached also when the change had arrived earlier. It isn't awaited, so the form needn't
      // wait for the second back end to close.
      void reopenSecondBackEnd(password);
      // It has ended with the former one; its service asks for another.
      store.dispatch(setSendBirdToken());
    },
    onRefused: (failure) => showAlert(refusalKey(failure as RequestFailure)),
  });
  const isComplete = Object.values(values).every(Boolean);

  return (
    <FormScreen tx="ChangePassword.title" isSaving={isSaving} isLost={isLost}>
      {rows.map(({ type, label, placeholder, autoComplete }) => {
        // Only the row edited last is checked, so a half-filled form doesn't complain in several
        // places.
        const mistake = type === lastEdited ? checkPassword(type, values) : undefined;
        return (
          <View key={type} style={styles.row}>
            <PasswordField
              tx={label}
              placeholder={t(placeholder)}
              autoComplete={autoComplete}
              value={values[type]}
              onChangeText={(text) => {
                change({ [type]: text });
                setLastEdited(type);
              }}
            />
            {mistake ? (
              <View role="alert" style={styles.mistake}>
                <Image source={Images.ERROR} style={styles.mistakeIcon} />
                <TranslatedText tx={mistake} style={styles.mistakeText} />
              </View>
            ) : null}
          </View>
        );
      })}
      <PrimaryButton tx="common.update" disabled={!isComplete || isSaving} onPress={submit} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  mistake: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  mistakeIcon: { height: 16, width: 16 },
  mistakeText: { ...textStyles.quiet, color: getColor('danger'), flex: 1 },
});
