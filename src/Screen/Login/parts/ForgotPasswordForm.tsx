/*
 * Takes an address and asks the back end to help with a forgotten password. The address belongs to
 * the parent, while the form holds whether a message is out, the countdown and the number of the
 * latest request. Sending checks the trimmed address, then marks it sent and starts the countdown
 * before posting; a failure of the latest request undoes both and raises an alert. While a message
 * counts as sent, the main button is disabled and the line above it offers the repeat.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestFailure } from '../../../api/records/reply';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { InputField } from '../../../Components/forms/InputField';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { postUnsigned } from '../../../session/signIn';
import { alert } from '../../../utils/alert';
import { getColor } from '../../../utils/colors';
import { isEmailAddress } from '../../../utils/emailAddress';
import { normalize } from '../../../utils/normalize';
import { refusalText } from '../refusalText';
import { useResendCountdown } from '../useResendCountdown';

/**
 * Returns the key of the complaint, or undefined for an address that may be sent. It expects
 * trimmed text, so that blanks alone count as nothing entered.
 */
const checkEmail = (email: string): TextKey | undefined => {
  if (!email) return 'LoginScreen.ForgotPassModal.alertNoEmail';
  return isEmailAddress(email) ? undefined : 'LoginScreen.ForgotPassModal.alertWrongEmail';
};

type Props = { email: string; onChangeEmail: (email: string) => void };

export const ForgotPasswordForm = ({ email, onChangeEmail }: Props) => {
  const t = useText();
  const [isSent, setSent] = useState(false);
  const countdown = useResendCountdown();
  // A ref, since a running send must read the latest number after its await, where state would
  // still show the value from its own render.
  const lastRequest = useRef(0);

  const send = async () => {
    const address = email.trim();
    const mistake = checkEmail(address);
    if (mistake) {
      alert(t('common.remind'), t(mistake));
      return;
    }
    lastRequest.current += 1;
    const request = lastRequest.current;
    setSent(true);
    countdown.start();
    try {
      await postUnsigned('api/go/public/users/forget-pass', { email: address });
    } catch (failure) {
      // An earlier message that failed late says nothing about the one sent after it.
      if (request !== lastRequest.current) return;
      setSent(false);
      countdown.stop();
      // The message may also be an object of texts by field; then '' goes in as the fallback and
      // refusalText has to find the words.
      const said = (failure as RequestFailure).response?.data?.message;
      const text = refusalText(failure as RequestFailure, typeof said === 'string' ? said : '');
      alert(t('utils.alertError'), text ?? t('utils.alertConnection'));
    }
  };

  return (
    <View style={styles.form}>
      <TranslatedText
        tx="LoginScreen.ForgotPassModal.enterEmail"
        role="heading"
        style={textStyles.title}
      />
      <InputField
        label="Email"
        focusColor="sub-main-color"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        inputMode="email"
        value={email}
        onChangeText={onChangeEmail}
        onSubmitEditing={isSent ? undefined : send}
      />
      <TranslatedText tx="LoginScreen.ForgotPassModal.sendPassword" style={styles.text} />
      <View style={styles.resend}>
        {isSent ? <ResendLine left={countdown.left} onPress={send} /> : null}
      </View>
      <PrimaryButton tx="LoginScreen.ForgotPassModal.sendEmail" disabled={isSent} onPress={send} />
    </View>
  );
};

/**
 * With 30 left the link ends in ( 30 secs ) and is disabled; at 0 the bracket goes and it can be
 * pressed.
 */
const ResendLine = ({ left, onPress }: { left: number; onPress: () => void }) => {
  const t = useText();
  const seconds = left > 0 ? ` ( ${left} secs )` : '';
  return (
    <>
      <TranslatedText text={`${t('LoginScreen.ForgotPassModal.noEmail')}?`} style={styles.text} />
      <Touchable disabled={left > 0} hitSlop={8} onPress={onPress}>
        <TranslatedText
          text={` ${t('LoginScreen.ForgotPassModal.resendCode')}${seconds} `}
          style={[textStyles.link, left > 0 && { color: getColor('gray-text') }]}
        />
      </Touchable>
    </>
  );
};

/**
 * The least height of resend keeps its place while the line is absent, so the button below doesn't
 * jump.
 */
const styles = StyleSheet.create({
  form: { flex: 1, gap: 12 },
  text: { ...textStyles.quiet, color: getColor('black-text'), lineHeight: normalize(20) },
  resend: { alignItems: 'center', minHeight: 44 },
});
