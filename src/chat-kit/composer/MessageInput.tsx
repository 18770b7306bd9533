import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Reply } from '../message/Reply';
import { fillSlots, useSlot } from '../root/slots';
import { useTheme } from '../root/theme';
import { useHeard } from '../root/useHeard';
import { AttachButton } from './AttachButton';
import { AutoCompleteInput } from './AutoCompleteInput';
import { AutoCompleteSuggestionList } from './AutoCompleteSuggestionList';
import { CooldownTimer } from './CooldownTimer';
import { FileUploadPreview } from './FileUploadPreview';
import { ImageUploadPreview } from './ImageUploadPreview';
import { InputEditingStateHeader, InputReplyStateHeader } from './InputStateHeader';
import { useComposerState, useMessageInputContext } from './MessageInputContext';
import { SendButton } from './SendButton';
import { SendFailure } from './SendFailure';
import { SendMessageDisallowedIndicator } from './SendMessageDisallowedIndicator';
import { ShowThreadMessageInChannelButton } from './ShowThreadMessageInChannelButton';
import { useCountdown } from './useCountdown';

fillSlots({
  AttachButton,
  AutoCompleteSuggestionList,
  CooldownTimer,
  FileUploadPreview,
  ImageUploadPreview,
  InputEditingStateHeader,
  InputReplyStateHeader,
  SendButton,
  SendMessageDisallowedIndicator,
  ShowThreadMessageInChannelButton,
});

type Props = {
  /** It stands in a thread's own screen. */
  threadList?: boolean;
};

/** Where a message is written, below every conversation */
export const MessageInput = (props: Props) => {
  const { channel } = useMessageInputContext();
  // A channel that the service hasn't made yet, or told about, says nothing of it.
  const mayWrite = useHeard(
    channel,
    () => channel.data.own_capabilities?.includes('send-message') ?? true,
  );
  const Disallowed = useSlot('SendMessageDisallowedIndicator');
  return mayWrite ? <Composer {...props} /> : <Disallowed />;
};

const Composer = ({ threadList }: Props) => {
  const { colors } = useTheme().theme;
  const { channel, composer, inputBox } = useMessageInputContext();
  const editing = useComposerState((state) => state.editing?.message);
  const quoted = useComposerState((state) => state.quotedMessage);
  const seconds = useCountdown(useComposerState((state) => state.cooldownEndsAt));
  const mayUpload = useHeard(
    channel,
    () => !!channel.data.own_capabilities?.includes('upload-file'),
  );
  const Suggestions = useSlot('AutoCompleteSuggestionList');
  const EditingHeader = useSlot('InputEditingStateHeader');
  const ReplyHeader = useSlot('InputReplyStateHeader');
  const Attach = useSlot('AttachButton');
  const Images = useSlot('ImageUploadPreview');
  const Files = useSlot('FileUploadPreview');
  const Timer = useSlot('CooldownTimer');
  const Send = useSlot('SendButton');
  const AlsoInChannel = useSlot('ShowThreadMessageInChannelButton');

  useEffect(() => composer.store.setState({ sendThreadMessageInChannel: false }), [composer]);
  const target = editing ?? quoted;
  useEffect(() => {
    if (target) inputBox.current?.focus();
  }, [target, inputBox]);

  return (
    <View
      style={[styles.composer, { backgroundColor: colors.white, borderTopColor: colors.border }]}
    >
      <SendFailure />
      {editing ? <EditingHeader /> : null}
      {quoted ? <ReplyHeader /> : null}
      <View style={styles.row}>
        {mayUpload ? <Attach /> : null}
        <View style={[styles.box, { borderColor: colors.grey_whisper }]}>
          {quoted ? (
            <View style={styles.quoted}>
              <Reply message={quoted} />
            </View>
          ) : null}
          <Images />
          <Files />
          <AutoCompleteInput cooldownActive={seconds > 0} />
        </View>
        {seconds > 0 && !editing ? <Timer seconds={seconds} /> : <Send />}
      </View>
      {threadList ? <AlsoInChannel /> : null}
      <Suggestions />
    </View>
  );
};

const styles = StyleSheet.create({
  composer: { borderTopWidth: 1, padding: 4 },
  row: { alignItems: 'flex-end', flexDirection: 'row' },
  quoted: { margin: 12, marginTop: 0 },
  box: { borderRadius: 20, borderWidth: 1, flex: 1, paddingVertical: 11 },
});
