/*
 * Takes a workspace code, sends it and explains a failure below the field. `useForm` holds the
 * value and runs the saving, while two states of the screen choose the message: `failure` for a
 * refusal and `unclear` for a code whose request got no answer. A refusal is worded by whether the
 * refused code is the unclear one, since the first request may have used it up.
 */
import { useState } from 'react';
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { FailureLine } from '../../Components/forms/FailureLine';
import { FormScroll } from '../../Components/forms/FormScroll';
import { useForm } from '../../Components/forms/useForm';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { BackHeader } from '../../Components/headers/BackHeader';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { Colors, getColor } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { joinWorkspace } from './queries';
import { CODE_LENGTH, joinFailureText } from './records';

/** Asks a workspace by its code to let the doctor in. */
export default function WorkspaceAttendScreen() {
  const { goBack } = useOwnScreen();
  const t = useText();
  // Belongs to the code as it stands in the field, and is dropped at the next change of the text.
  const [failure, setFailure] = useState<TextKey>();
  /** The last code whose answer was lost: it may have been accepted. */
  const [unclear, setUnclear] = useState<string>();
  const { values, change, submit, isSaving } = useForm<{ code: string }, void>({
    initial: { code: '' },
    draft: 'workspace code',
    about: ({ code }) => ({ matter: 'WorkspaceAttendScreen.title', name: code }),
    save: ({ code }) =>
      joinWorkspace(code).catch((reason) => {
        // Remembers the code itself rather than a flag, so that the doubt ends when another code
        // is typed and returns with the same one.
        if (isNetworkFailure(reason)) setUnclear(code);
        // Thrown on, because a caught error would resolve the promise and the form would take the
        // request for a success.
        throw reason;
      }),
    // After a lost answer for NHI305, a refusal of NHI305 is passed on with `true`, one of NHI306
    // with `false`.
    onRefused: (refusal) => setFailure(joinFailureText(refusal, code === unclear)),
  });
  const { code } = values;
  // A refusal goes first, as it says more. Without one, the unclear code brings its warning back
  // whenever it stands in the field.
  const trouble = failure ?? (code === unclear ? 'common.maybeUnsaved' : undefined);
  // The keyboard's send key calls this too and isn't held back by the disabled button, so an empty
  // code has to be stopped here.
  const join = () => code && submit();

  return (
    <ScreenFrame>
      <BackHeader goback={goBack} title={t('WorkspaceAttendScreen.title')} />
      <FormScroll contentStyle={styles.form}>
        <TranslatedText tx="WorkspaceAttendScreen.workspaceCode" style={styles.label} />
        <View style={[styles.field, !!code && styles.filledField]}>
          <TextInput
            aria-label={t('WorkspaceAttendScreen.workspaceCode')}
            placeholder={t('WorkspaceAttendScreen.workspaceCodePlaceholder')}
            placeholderTextColor={getColor('blur-gray')}
            value={code}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="send"
            onChangeText={(text) => {
              // Not by `maxLength`: a blank copied along with the code would cost its last sign.
              change({ code: text.replace(/\s/g, '').slice(0, CODE_LENGTH) });
              // `unclear` is left alone: clearing it here would lose the doubt as soon as the
              // doctor edits the code and restores it.
              setFailure(undefined);
            }}
            onSubmitEditing={join}
            style={styles.input}
          />
          <Image source={Images.SCAN} style={styles.scan} />
        </View>
        {trouble ? <FailureLine tx={trouble} style={styles.error} /> : null}
        <PrimaryButton
          tx="WorkspaceAttendScreen.join"
          onPress={join}
          disabled={!code || isSaving}
          customStyle={styles.button}
        />
      </FormScroll>
      {isSaving ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  form: { padding: 24 },
  label: { ...textStyles.large, marginBottom: 16 },
  field: {
    alignItems: 'center',
    borderColor: Colors.gray_195,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    paddingRight: 12,
  },
  filledField: { borderColor: Colors.blue_primary },
  input: {
    ...textStyles.text,
    flex: 1,
    height: 52,
    paddingHorizontal: 12,
  },
  scan: { height: 24, width: 24 },
  error: { marginTop: 8 },
  button: { backgroundColor: Colors.blue_primary, marginTop: 24 },
});
