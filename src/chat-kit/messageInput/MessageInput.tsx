/*
 * Puts together the whole area for writing. The provider outside supplies channel, composer and
 * text box; inside, the channel's capabilities decide between the composer and a notice that
 * writing isn't allowed. `ComposerView` then reads from the composer's store what is being edited
 * or answered, and from that chooses headers, quoted message and focus. The remaining seconds of
 * slow mode change the placeholder and the button at the end of the row.
 */
import { useEffect, useRef } from 'react';
import { type HostInstance, ScrollView, StyleSheet, View } from 'react-native';
import { keepKeyboard } from '../../utils/keepKeyboard';
import { useClient } from '../base/ChatContext';
import { colors } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { FrozenNotice } from '../channel/ChannelNotice';
import { useThreadId } from '../channel/ThreadContext';
import { slowModeEnd } from '../composer/slowMode';
import { Reply } from '../message/Reply';
import { useCurrentMessage } from '../message/useCurrentMessage';
import { AttachButton } from './AttachButton';
import { AutoCompleteInput } from './AutoCompleteInput';
import { AutoCompleteSuggestionList } from './AutoCompleteSuggestionList';
import { CooldownTimer } from './CooldownTimer';
import { FileUploadPreview } from './FileUploadPreview';
import { ImageUploadPreview } from './ImageUploadPreview';
import { InputEditingStateHeader, InputReplyStateHeader } from './InputStateHeader';
import { useComposerState, useMessageInputContext } from './MessageInputContext';
import { MessageInputProvider } from './MessageInputProvider';
import { SendButton } from './SendButton';
import { SendFailure } from './SendFailure';
import { SendMessageDisallowedIndicator } from './SendMessageDisallowedIndicator';
import { ShowThreadMessageInChannelButton } from './ShowThreadMessageInChannelButton';
import { useCountdown } from './useCountdown';

/** Of the message that is answered: all that it shows of running text, but not of a long list */
const QUOTED_LINES = 6;

/** Where a message is written, below every conversation and every thread */
export const MessageInput = () => (
  <MessageInputProvider>
    <FrozenNotice />
    <Writing />
  </MessageInputProvider>
);

/**
 * Kept apart from `MessageInput` because it needs the context that the provider there sets up.
 */
const Writing = () => {
  const { channel } = useMessageInputContext();
  // A channel that the service hasn't made yet, or told about, says nothing of it.
  const mayWrite = useHeard(
    channel,
    () => channel.data.own_capabilities?.includes('send-message') ?? true,
  );
  // While writing isn't allowed the composer view is not mounted at all, so its effects, such as
  // the focus, don't run either.
  return mayWrite ? <ComposerView /> : <SendMessageDisallowedIndicator />;
};

const ComposerView = () => {
  const client = useClient();
  const isInThread = !!useThreadId();
  const { channel, composer, inputBox } = useMessageInputContext();
  const editing = useComposerState((state) => state.editing?.message);
  const quoted = useComposerState((state) => state.quotedMessage);
  // The message being answered goes first. While a message is edited, the one it quotes is shown
  // instead, so the doctor sees what his text refers to.
  const answered = useCurrentMessage(channel, quoted ?? editing?.quoted_message);
  const view = useRef<HostInstance>(null);
  const seconds = useCountdown(useHeard(channel, () => slowModeEnd(channel, client)));
  // Unknown capabilities are read more strictly here than for writing: a channel with an id gets
  // no attach button until they are known, while one without an id gets it at once.
  const mayUpload = useHeard(
    channel,
    () => channel.data.own_capabilities?.includes('upload-file') ?? !channel.id,
  );

  // Runs on mounting and when the composer changes, so the choice to show an answer in the channel
  // too never carries over from an earlier visit.
  useEffect(() => composer.store.setState({ sendThreadMessageInChannel: false }), [composer]);
  // A thread or a channel without an id is opened in order to write, so the keyboard comes up at
  // once. Other channels are opened to read, and there it would cover the messages.
  const beginsHere = isInThread || !channel.id;
  useEffect(() => {
    if (beginsHere) inputBox.current?.focus();
  }, [beginsHere, inputBox]);
  // One value for both cases, with editing first. The effect below runs when it changes, so going
  // from one quoted message straight to another asks for the focus again, and ending either leaves
  // the focus alone.
  const target = editing ?? quoted;
  useEffect(() => {
    if (target) inputBox.current?.focus();
  }, [target, inputBox]);

  // Slow mode holds back new messages but not changes, so the send button stays while a message is
  // edited. `sendMessage` in the provider makes the same exception; the two must agree, or the
  // button would do nothing.
  return (
    <View
      ref={view}
      style={[styles.composer, { backgroundColor: colors.white, borderTopColor: colors.border }]}
    >
      <SendFailure />
      {editing ? <InputEditingStateHeader /> : null}
      {quoted ? <InputReplyStateHeader /> : null}
      <View style={styles.row}>
        <View style={styles.button}>{mayUpload ? <AttachButton /> : null}</View>
        <View style={[styles.box, { borderColor: colors.grey_whisper }]}>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.content}>
            {answered ? (
              <View style={styles.quoted}>
                <Reply message={answered} maxLines={QUOTED_LINES} />
              </View>
            ) : null}
            <ImageUploadPreview />
            <FileUploadPreview />
          </ScrollView>
          <AutoCompleteInput cooldownActive={seconds > 0} />
        </View>
        <View {...keepKeyboard} style={styles.button}>
          {seconds > 0 && !editing ? <CooldownTimer seconds={seconds} /> : <SendButton />}
        </View>
      </View>
      {isInThread ? <ShowThreadMessageInChannelButton /> : null}
      <AutoCompleteSuggestionList composerView={view} />
    </View>
  );
};

/**
 * When room is short, the part with the quoted message and the previews gives way and scrolls. For
 * this the composer, the row and that part all need `flexShrink`, while the text box has it set to
 * 0.
 */
const styles = StyleSheet.create({
  // Above a keyboard there may be less room than it wants. The text and the buttons stay in sight.
  composer: { borderTopWidth: 1, flexShrink: 1, padding: 4 },
  row: { flexDirection: 'row', flexShrink: 1, minHeight: 44 },
  button: { justifyContent: 'flex-end' },
  content: { flexGrow: 0, flexShrink: 1 },
  quoted: { margin: 12, marginTop: 0 },
  box: { borderRadius: 20, borderWidth: 1, flex: 1, paddingVertical: 11 },
});
