/*
 * Shows the composer's failure with a button to try again, and sends by itself once the keys that
 * were missing have arrived. Both ways call the same sendMessage from the context.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '../../Components/buttons/TextButton';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHasKeys } from '../base/useHasKeys';
import { useComposerState, useMessageInputContext } from './MessageInputContext';

/** Says why the text still stands in the box. What waited for the keys goes as soon as they are there. */
export const SendFailure = () => {
  const { channel, sendMessage } = useMessageInputContext();
  const hasKeys = useHasKeys(channel);
  const failure = useComposerState((state) => state.failure);
  // Other failures wait for a touch on "retry", even when the keys are there.
  const isLetIn = !!hasKeys && failure === 'Channel.awaitsKeys';
  // Depends on the flag rather than on the failure, so an ordinary redraw doesn't send again.
  useEffect(() => {
    if (isLetIn) sendMessage();
  }, [isLetIn, sendMessage]);

  // While the message goes by itself, neither the notice nor the button is offered.
  if (!failure || isLetIn) return null;
  return (
    <View style={styles.row}>
      <TranslatedText role="alert" tx={failure} style={styles.text} />
      <TextButton tx="Channel.retry" color={colors.accent_blue} onPress={sendMessage} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  text: { ...chatTexts.quiet, color: colors.accent_red, flex: 1 },
});
