/*
 * Draws a checkbox that decides whether an answer in a thread shows up in the channel as well. The
 * choice isn't kept here but in the composer's store: a press writes it there, and
 * useComposerState brings it back and redraws the box.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { useComposerState, useMessageInputContext } from './MessageInputContext';

/** Below the composer of a thread */
export const ShowThreadMessageInChannelButton = () => {
  const { store } = useMessageInputContext().composer;
  const isShown = useComposerState((state) => state.sendThreadMessageInChannel);
  // Serves the border in both cases but the filling only when checked; unchecked, the box is a
  // grey outline.
  const color = isShown ? colors.accent_blue : colors.grey;
  return (
    <Pressable
      role="checkbox"
      aria-checked={isShown}
      onPress={() => store.setState({ sendThreadMessageInChannel: !isShown })}
      style={styles.row}
    >
      <View
        style={[
          styles.box,
          { borderColor: color, backgroundColor: isShown ? color : 'transparent' },
        ]}
      >
        {isShown ? <Icon name="Check" width={16} height={16} pathFill={colors.white} /> : null}
      </View>
      <TranslatedText tx="Channel.alsoSendChannel" style={chatTexts.quiet} />
    </Pressable>
  );
};

/**
 * The row is at least 44 high and pressable as a whole, so the small box of 16 needn't be hit
 * exactly.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 14,
    minHeight: 44,
    paddingHorizontal: 14,
  },
  box: {
    alignItems: 'center',
    borderRadius: 3,
    borderWidth: 2,
    height: 16,
    justifyContent: 'center',
    width: 16,
  },
});
