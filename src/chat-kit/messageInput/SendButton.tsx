/*
 * Draws the button that sends what the composer holds, and chooses between three looks from the
 * composer's state: ready, dead, or a wheel instead of the button. The context supplies the
 * sending itself and the outer lock `disabled`.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { colors } from '../base/theme';
import { isValidMessage } from '../composer/composerState';
import { KitButton } from '../icons/KitButton';
import { Spinner } from '../icons/Spinner';
import { useComposerState, useMessageInputContext } from './MessageInputContext';
import { goOnWriting } from './textBox';

/** Turns into a wheel while pictures or a change are on their way. */
export const SendButton = () => {
  const t = useText();
  const { disabled, inputBox, sendMessage } = useMessageInputContext();
  const isReady = useComposerState((state) => isValidMessage(state) && !state.sending);
  // Plain text without uploads gets no wheel: the button stays in its place, grey and dead,
  // because isReady is false during the sending.
  const takesTime = useComposerState(
    ({ sending, uploads, editing }) => sending && (uploads.length > 0 || !!editing),
  );
  if (takesTime)
    return (
      <View style={styles.wheel}>
        <Spinner size={24} />
      </View>
    );
  const canSend = isReady && !disabled;
  return (
    <KitButton
      icon={canSend ? 'SendUp' : 'SendRight'}
      label={t('Channel.send')}
      color={canSend ? colors.accent_blue : colors.grey_gainsboro}
      disabled={!canSend}
      onPress={() => {
        // Goes before the focus is moved. On the web, goOnWriting returns the focus to the box
        // when a button holds it by keyboard; on phones it does nothing.
        sendMessage();
        goOnWriting(inputBox.current);
      }}
    />
  );
};

const styles = StyleSheet.create({
  wheel: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
