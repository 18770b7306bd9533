/*
 * Signs a doctor in with an address and a password, and offers the way to a new password, another
 * language and the terms. The typed values and the open panels are state of the screen, handed
 * down to controlled parts. A sign-in checks the consent, gets a token and credentials from
 * signInWith and passes both to openSession; a thrown failure ends in explain. The screen itself
 * doesn't navigate after success.
 */
import { useRef, useState } from 'react';
import { Image, Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hideNetworkToast, showNetworkToast } from '../../api/networkToast';
import type { RequestFailure } from '../../api/records/reply';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { TextButton } from '../../Components/buttons/TextButton';
import { formStyles } from '../../Components/forms/FormField';
import { FormScroll } from '../../Components/forms/FormScroll';
import { InputField } from '../../Components/forms/InputField';
import { PasswordField } from '../../Components/forms/PasswordField';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { LanguagePicker } from '../../Components/language/LanguagePicker';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { drafts } from '../../session/drafts';
import { openSession, signInWith } from '../../session/signIn';
import { alert } from '../../utils/alert';
import { getColor } from '../../utils/colors';
import { settings } from '../../utils/settings';
import { showAlert } from '../../utils/showAlert';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useUnloadQuestion } from '../../utils/useUnloadQuestion';
import { windowWidth } from '../../utils/window';
import { ForgotPasswordModal } from './ForgotPasswordModal';
import { TermsLine } from './parts/TermsLine';
import { VersionLabel } from './parts/VersionLabel';
import { refusalText, TOO_MANY_TRIES } from './refusalText';

export default function LoginScreen() {
  const t = useText();
  // An expired session may have left entries for which the browser has no room.
  useUnloadQuestion(true, drafts.areStored);
  const insets = useSafeAreaInsets();
  // Submitting the address moves on to the password while that is empty, and signs in at once if
  // it is already filled.
  const passwordField = useRef<TextInputInstance>(null);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [hasAcceptedTerms, setAcceptedTerms] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const [isPickerOpen, setPickerOpen] = useState(false);
  const [isForgotOpen, setForgotOpen] = useState(false);
  const [forgotEmail, setForgotEmail] = useState('');

  // Turns a failed sign-in into a message. The password is emptied whatever the cause; the address
  // stays unless it was cleared before. refusalText gets this screen's wording as a fallback, and
  // when it yields nothing, as after a failure with no reply, the toast about the network is
  // shown.
  const explain = (failure: RequestFailure) => {
    setPassword('');
    const isOften = failure.response?.status === TOO_MANY_TRIES;
    const mistake = isOften ? 'LoginScreen.tooManyTries' : 'LoginScreen.error';
    const refusal = refusalText(failure, t(mistake));
    if (refusal) alert(t('utils.alertError'), refusal);
    else showNetworkToast();
  };

  // useOneAtATime drops a call made while one is running, so the button and the keyboard's go key
  // can't send the credentials twice. isBusy alone wouldn't do, since a second press can come
  // before the overlay is drawn.
  const signIn = useOneAtATime(async () => {
    if (!hasAcceptedTerms) {
      // The keyboard covers the box that has to be ticked.
      Keyboard.dismiss();
      showAlert('LoginScreen.alertPolicy');
      return;
    }
    setBusy(true);
    hideNetworkToast();
    try {
      // A pasted address often brings a blank with it.
      const { token, credentials } = await signInWith({ email: email.trim(), password });
      // The fields are emptied as soon as signInWith has succeeded, before the session opens. If
      // openSession then returns false or throws, the doctor starts from an empty form, though the
      // consent stays ticked.
      setEmail('');
      setPassword('');
      // The credentials from signInWith are used and not the state, because they can differ from
      // what was typed: 'right ' may have been accepted as 'right'.
      const isSignedIn = await openSession(token, credentials);
      if (!isSignedIn) showAlert('common.unknownErrorMessage');
    } catch (failure) {
      explain(failure as RequestFailure);
    }
    // Reached after success, a false result and a failure alike, because the catch keeps what was
    // thrown; an early return inside the try would leave the overlay up.
    setBusy(false);
  });

  // Opening the list puts the keyboard away, and focusing either field closes the list through
  // closePicker, so the two don't compete for the space.
  const togglePicker = (isOpen: boolean) => {
    if (isOpen) Keyboard.dismiss();
    setPickerOpen(isOpen);
  };
  const closePicker = () => setPickerOpen(false);

  // The address is held here and outlasts the modal's form, so it has to be emptied on each
  // opening.
  const openForgotPassword = () => {
    setForgotEmail('');
    setForgotOpen(true);
  };

  return (
    <ScreenFrame>
      <FormScroll contentStyle={[styles.content, { paddingBottom: insets.bottom + 4 }]}>
        <View style={styles.form}>
          <Image source={Images.BG_LOGIN} style={styles.picture} />
          <View style={styles.titles}>
            <TranslatedText role="heading" text="ZEVA" style={styles.title} />
            <TranslatedText tx="LoginScreen.platform" style={styles.platform} />
          </View>
          {settings.hasServer ? null : (
            <TranslatedText role="alert" tx="LoginScreen.noServer" style={styles.noServer} />
          )}
          <LanguagePicker
            hasArrow
            tx="LoginScreen.chooseLanguage"
            isOpen={isPickerOpen}
            onToggle={togglePicker}
            style={styles.language}
          >
            <TranslatedText tx="LoginScreen.chooseLanguage" style={styles.chooseLanguage} />
          </LanguagePicker>
          <InputField
            label={t('LoginScreen.email')}
            icon={Images.USERNAME_LOGIN}
            autoCapitalize="none"
            autoComplete="username"
            autoCorrect={false}
            inputMode="email"
            returnKeyType="next"
            submitBehavior="submit"
            value={email}
            onChangeText={setEmail}
            onFocus={closePicker}
            onSubmitEditing={() => (password ? signIn() : passwordField.current?.focus())}
          />
          <View style={styles.password}>
            <PasswordField
              ref={passwordField}
              label={t('LoginScreen.passwordPlaceholder')}
              icon={Images.PASSWORD_LOGIN}
              autoComplete="current-password"
              returnKeyType="go"
              value={password}
              onChangeText={setPassword}
              onFocus={closePicker}
              onSubmitEditing={signIn}
            />
            <TextButton
              tx="LoginScreen.forgotPassword"
              onPress={openForgotPassword}
              style={styles.forgot}
            />
          </View>
          <PrimaryButton tx="LoginScreen.login" onPress={signIn} />
          <TermsLine isAccepted={hasAcceptedTerms} onChange={setAcceptedTerms} />
        </View>
        <VersionLabel />
      </FormScroll>
      <ForgotPasswordModal
        email={forgotEmail}
        visible={isForgotOpen}
        onClose={() => setForgotOpen(false)}
        onChangeEmail={setForgotEmail}
      />
      {isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/**
 * The 48 is the horizontal padding of 24 on both sides. A window 390 wide gives (390 - 48) / 1.3,
 * about 263, and a height of 263 * 245 / 366, about 176. It is worked out once, when the module
 * loads.
 */
const PICTURE_WIDTH = (windowWidth - 48) / 1.3;

/**
 * In language, the entries after formStyles.box win over those of the box, so the row direction
 * and the least height hold whatever it sets.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 24 },
  form: { flexGrow: 1, gap: 16, justifyContent: 'center', paddingTop: 8 },
  picture: {
    alignSelf: 'center',
    height: (PICTURE_WIDTH * 245) / 366,
    width: PICTURE_WIDTH,
  },
  titles: { alignItems: 'center', gap: 4 },
  title: { ...textStyles.huge, color: getColor('main-color'), letterSpacing: 2 },
  platform: { ...textStyles.quiet, textAlign: 'center' },
  noServer: { ...textStyles.text, color: getColor('danger'), textAlign: 'center' },
  language: {
    alignItems: 'center',
    ...formStyles.box,
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
  },
  chooseLanguage: { ...textStyles.text, flex: 1 },
  password: { gap: 4 },
  forgot: { alignSelf: 'flex-end' },
});
