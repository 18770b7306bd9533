import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { RequestFailure } from '../../api/records/reply';
import { IconButton } from '../../Components/buttons/IconButton';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { goBack } from '../../navigation/navigationService';
import { Colors, getColor } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { normalize } from '../../utils/normalize';
import { showAlert } from '../../utils/showAlert';
import { LabeledField } from './parts/LabeledField';
import { useChangePassword } from './queries';

const SHORTEST = 6;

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

type Row = (typeof rows)[number]['type'];
type Passwords = Record<Row, string>;

const mistakeIn = (row: Row, passwords: Passwords): TextKey | undefined => {
  const value = passwords[row];
  if (!value) return undefined;
  if (row === 'newPassword2') {
    return value === passwords.newPassword1 ? undefined : 'ChangePassword.alertCompare';
  }
  return value.length < SHORTEST ? 'ChangePassword.alertAmount' : undefined;
};

const reasonOf = ({ response }: RequestFailure): TextKey => {
  const errors = response?.data?.errors;
  if (errors?.old_password) return 'ChangePassword.alertOldPassword';
  return errors?.password ? 'ChangePassword.alertAmount' : 'common.unknownErrorMessage';
};

export default function ChangePassword() {
  const t = useText();
  const changePassword = useChangePassword();
  const [passwords, setPasswords] = useState({
    oldPassword: '',
    newPassword1: '',
    newPassword2: '',
  });
  const [lastEdited, setLastEdited] = useState<Row>();
  const [shown, setShown] = useState<Partial<Record<Row, boolean>>>({});
  const isComplete = Object.values(passwords).every(Boolean);

  const edit = (row: Row, text: string) => {
    setPasswords({ ...passwords, [row]: text });
    setLastEdited(row);
  };

  const update = () => {
    const { oldPassword, newPassword1, newPassword2 } = passwords;
    if (newPassword1 !== newPassword2) {
      showAlert('ChangePassword.alertPassword');
      return;
    }
    changePassword.mutate(
      { old_password: oldPassword, password: newPassword1, password_confirmation: newPassword2 },
      {
        onSuccess: goBack,
        onError: (failure) => {
          if (!isNetworkFailure(failure)) showAlert(reasonOf(failure));
        },
      },
    );
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('ChangePassword.title')} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        {rows.map(({ type, label, placeholder, autoComplete }) => {
          const mistake = type === lastEdited ? mistakeIn(type, passwords) : undefined;
          return (
            <View key={type} style={styles.row}>
              <LabeledField
                tx={label}
                placeholder={t(placeholder)}
                autoCapitalize="none"
                autoComplete={autoComplete}
                autoCorrect={false}
                secureTextEntry={!shown[type]}
                value={passwords[type]}
                onChangeText={(text) => edit(type, text)}
              >
                <IconButton
                  icon={shown[type] ? Images.VISIBLE : Images.INVISIBLE}
                  label={t(shown[type] ? 'common.hidePassword' : 'common.showPassword')}
                  onPress={() => setShown({ ...shown, [type]: !shown[type] })}
                />
              </LabeledField>
              {mistake ? (
                <View role="alert" style={styles.mistake}>
                  <Image source={Images.ERROR} style={styles.mistakeIcon} />
                  <TranslatedText tx={mistake} style={styles.mistakeText} />
                </View>
              ) : null}
            </View>
          );
        })}
        <PrimaryButton
          tx="common.update"
          disabled={!isComplete || changePassword.isPending}
          onPress={update}
          customStyle={[styles.update, !isComplete && styles.disabled]}
        />
      </ScrollView>
      {changePassword.isPending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  row: { gap: 8 },
  mistake: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  mistakeIcon: { height: 16, width: 16 },
  mistakeText: {
    color: getColor('danger'),
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(13),
  },
  update: { marginTop: 4 },
  disabled: { backgroundColor: Colors.gray_350 },
});
