/*
 * Gathers what would be lost with an ended conversation: messages that were not sent, and text
 * still in the composer. Both can be copied, and unsent messages can also be deleted. The messages
 * come from the channel's state, the typed text from the store of the composer that belongs to
 * this channel and thread.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { TextButton } from '../../Components/buttons/TextButton';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from '../channel/ChannelContext';
import { ChannelEnded } from '../channel/ChannelNotice';
import { useThreadId } from '../channel/ThreadContext';
import { composerOf } from '../composer/composerOf';
import { MessageContent } from '../message/MessageContent';
import { useMessageText } from '../message/useMessageText';
import { copyMessage } from '../messageMenu/copyMessage';

/** In the place of a conversation that has ended: what the doctor wrote there and nobody got */
export const WhatIsLeft = () => {
  const { channel } = useChannelContext();
  useHeard(channel, () => channel.state.messages);
  useHeard(channel, () => channel.state.threads);
  // Read straight from the channel's state, not through a hook of its own, so a change shows only
  // when something else renders this component again.
  const { unsent } = channel.state;
  // Within a thread this is the composer of that thread, so a draft from the main conversation
  // isn't listed there.
  const { store } = composerOf(channel, useThreadId());
  const text = useStore(store, (state) => state.text);
  // He may have been correcting a message in between.
  const setAside = useStore(store, ({ editing }) => editing?.setAside.text ?? '');
  // During a correction there can be two texts, the draft set aside and the correction itself. The
  // set drops a double, which also keeps the keys below unique: "Kali" and "Kali" give one entry,
  // "" and "Kali" also one. Trimming only decides whether a text counts; it is shown and copied
  // with its spaces.
  const typed = [...new Set([setAside, text])].filter((written) => written.trim());
  return (
    <ScrollView>
      <ChannelEnded />
      {unsent.length + typed.length > 0 ? (
        <TranslatedText role="heading" tx="Channel.unsent" style={styles.heading} />
      ) : null}
      {unsent.map((message) => (
        <LeftMessage key={message.id} message={message} />
      ))}
      {typed.map((written) => (
        <View key={written} style={styles.message}>
          <Text selectable style={chatTexts.reading}>
            {written}
          </Text>
          <CopyButton text={written} />
        </View>
      ))}
    </ScrollView>
  );
};

/**
 * The text comes from `useMessageText`, not from the record itself. While there is none, as with a
 * mere photo, the copy button is left out, but the message can still be deleted.
 */
const LeftMessage = ({ message }: { message: ChatMessage }) => {
  const { deleteMessage } = useChannelContext();
  const { text } = useMessageText(message);
  return (
    <View style={styles.message}>
      <MessageContent message={message} isOwn />
      <View style={styles.buttons}>
        {text ? <CopyButton text={text} /> : null}
        <TextButton
          tx="Channel.deleteMessage"
          color={colors.accent_red}
          onPress={() => void deleteMessage(message)}
        />
      </View>
    </View>
  );
};

const CopyButton = ({ text }: { text: string }) => (
  <TextButton
    tx="Channel.copyMessage"
    color={colors.accent_blue}
    onPress={() => copyMessage(text)}
  />
);

const styles = StyleSheet.create({
  heading: { ...chatTexts.heading, paddingHorizontal: 16 },
  message: { alignItems: 'flex-start', paddingHorizontal: 16, paddingTop: 16 },
  buttons: { flexDirection: 'row', gap: 24 },
});
