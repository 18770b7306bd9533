/*
 * Shows an empty conversation with a composer and, on sending, creates the conversation and sends
 * its first message. The text is held by the parent and comes in with onChange, while
 * useFirstDraft gets the same pair together with the members. Sending goes through
 * startDirectChat; only after it has succeeded is the draft forgotten and the screen replaced by
 * the conversation. Two refs outlive a failed attempt, so that another try goes on with the same
 * channel object and, for an unchanged text, the same message id.
 */
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, TextInput, type TextInputInstance, View } from 'react-native';
import { useChatContext, useClient } from '../../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { fitHeight } from '../../../../chat-kit/composer/textBox';
import { KitButton } from '../../../../chat-kit/icons/KitButton';
import { Spinner } from '../../../../chat-kit/icons/Spinner';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import { isSendKey } from '../../../../utils/isSendKey';
import { newUUID } from '../../../../utils/newUUID';
import { startDirectChat } from '../startDirectChat';
import { useChatChange } from '../useChatChange';
import { type FirstText, useFirstDraft } from '../useFirstDraft';

type Props = FirstText & { members: string[] };

/**
 * The message field for people who have no conversation yet. It is created only with the first
 * message, so nobody is notified before.
 */
export const FirstMessage = ({ members, ...first }: Props) => {
  const { text, onChange } = first;
  const t = useText();
  const client = useClient();
  const screen = useOwnScreen();
  const { decryptedTexts } = useChatContext();
  // A ref and not state, since nothing drawn depends on it. It is filled at the first attempt to
  // send, not when the screen opens.
  const made = useRef<ChatChannel>(undefined);
  // The id and text of the latest attempt. The empty text at the start differs from whatever can
  // be sent, so the first attempt gets a fresh id. If "Hi" fails and is sent again the id stays;
  // changed to "Hi all" it gets a new one.
  const last = useRef({ id: '', text: '' });
  const forgetDraft = useFirstDraft(members, first);

  const { mutate, isPending } = useChatChange(async () => {
    made.current ??= client.channel('messaging', { members });
    // If the answer was lost, sending the same text again uses the same id, so that it isn't stored
    // twice.
    if (last.current.text !== text) last.current = { id: newUUID(), text };
    // If this throws, the two steps below are skipped, and the text stays in the field for another
    // try.
    await startDirectChat(made.current, last.current, decryptedTexts);
    forgetDraft();
    // Replacing instead of navigating keeps this composer out of the way back from the
    // conversation.
    screen.replace('ChannelScreen', { channelId: made.current.id });
  }, 'Channel.notSent');

  // Blank text can't be sent, yet the text is passed on untrimmed. While a message is on its way a
  // second one is held off.
  const canSend = !!text.trim() && !isPending;
  const box = useRef<TextInputInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text makes the height
  useLayoutEffect(() => fitHeight(box.current), [text]);
  return (
    <>
      <View style={styles.empty}>
        <Text style={chatTexts.caption}>No chats here yet...</Text>
      </View>
      <View style={[styles.composer, { borderTopColor: colors.border }]}>
        <View style={[styles.box, { borderColor: colors.grey_whisper }]}>
          <TextInput
            ref={box}
            autoFocus
            onKeyPress={(event) => {
              // The key's default is stopped even when nothing can be sent, or it would put a line
              // break into the multiline field.
              if (!isSendKey(event)) return;
              event.preventDefault();
              if (canSend) mutate();
            }}
            multiline
            aria-label={t('Channel.sendAMessage')}
            placeholder={t('Channel.sendAMessage')}
            placeholderTextColor={colors.grey}
            value={text}
            editable={!isPending}
            onChangeText={onChange}
            style={styles.text}
          />
        </View>
        {isPending ? (
          <View style={styles.wheel}>
            <Spinner size={24} />
          </View>
        ) : (
          <KitButton
            icon={canSend ? 'SendUp' : 'SendRight'}
            label={t('Channel.send')}
            color={canSend ? colors.accent_blue : colors.grey_gainsboro}
            disabled={!canSend}
            onPress={() => mutate()}
          />
        )}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  empty: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  composer: { alignItems: 'flex-end', borderTopWidth: 1, flexDirection: 'row', padding: 4 },
  box: { borderRadius: 20, borderWidth: 1, flex: 1, marginLeft: 8, paddingVertical: 11 },
  text: {
    ...chatTexts.field,
    marginHorizontal: 12,
    maxHeight: 100,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
  wheel: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
