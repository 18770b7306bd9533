/*
 * Draws the text box of the composer and keeps it in step with the store: text and caret go into
 * the store, and a caret asked for through `next` comes back into the box. The send key either
 * completes a mention that is being typed or sends the message. Both ways end in functions from
 * the context or from `useChooseSuggestion`, so no draft is held here.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, TextInput, type TextInputKeyPressEvent } from 'react-native';
import { useText } from '../../i18n/useText';
import { isSendKey } from '../../utils/isSendKey';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { findPeople } from '../composer/findSuggestions';
import { findTrigger } from '../composer/findTrigger';
import { useComposerState, useMessageInputContext } from './MessageInputContext';
import { fitHeight, setCaret } from './textBox';
import { useChooseSuggestion, useSuggestions } from './useSuggestions';

const LINE = chatTexts.reading.lineHeight;
/**
 * The box grows with its text up to this many lines and scrolls after that.
 */
const NUMBER_OF_LINES = 5;

type Props = { cooldownActive: boolean };

/** Where the message is written */
export const AutoCompleteInput = ({ cooldownActive }: Props) => {
  const t = useText();
  const { channel, composer, inputBox, onChange, sendMessage } = useMessageInputContext();
  const text = useComposerState((state) => state.text);
  const choose = useChooseSuggestion();
  useSuggestions();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the text makes the height
  useLayoutEffect(() => fitHeight(inputBox.current), [inputBox, text]);

  const next = useComposerState((state) => state.next);
  // A layout effect runs when the new text already stands in the box but before it is painted. Set
  // earlier, the caret could point past the end of the old text.
  useLayoutEffect(() => {
    if (!next) return;
    setCaret(inputBox.current, next.caret);
    // Makes the request count once: the effect runs again, finds nothing and returns.
    composer.store.setState({ next: undefined });
  }, [composer, inputBox, next]);

  const press = (event: TextInputKeyPressEvent) => {
    if (!isSendKey(event)) return;
    event.preventDefault();
    // Read from the store at the moment of the key press, not from the last drawing, which may lag
    // behind fast typing.
    const { text, caret } = composer.store.getState();
    const { type, query = '' } = findTrigger(text, caret) ?? {};
    // Whoever types fast doesn't wait until he sees the suggestions.
    const [first] = type === 'mention' ? findPeople(channel, query) : [];
    if (first) choose(first, query);
    else sendMessage();
  };

  const placeholder = t(cooldownActive ? 'Channel.slowModeON' : 'Channel.sendAMessage');
  return (
    <TextInput
      ref={inputBox}
      multiline
      value={text}
      onChangeText={onChange}
      onKeyPress={press}
      onSelectionChange={({ nativeEvent }) => {
        // With a selection from 2 to 5 the caret counts as 5.
        composer.store.setState({ caret: nativeEvent.selection.end });
      }}
      aria-label={t('Channel.sendAMessage')}
      placeholder={placeholder}
      placeholderTextColor={colors.grey}
      style={styles.text}
    />
  );
};

const styles = StyleSheet.create({
  text: {
    ...chatTexts.reading,
    flexShrink: 0,
    marginHorizontal: 12,
    maxHeight: LINE * NUMBER_OF_LINES,
    minHeight: LINE,
    padding: 0,
    textAlignVertical: 'center',
  },
});
