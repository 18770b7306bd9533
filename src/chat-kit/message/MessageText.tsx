/*
 * Draws a message's text as formatted content, with a button to the rest if it was cut and a mark
 * if it was edited. Text, mark and failure arrive as props, worked out by the caller. A failure
 * replaces everything with the reason, and a tap on it tries to decrypt again.
 */
import { useMemo, useRef } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { TextButton } from '../../Components/buttons/TextButton';
import { firstPart } from '../../Components/texts/firstPart';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { useChatContext } from '../base/ChatContext';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useChannelContext } from '../channel/ChannelContext';
import { markdown } from './markdown';
import { useWhyUnreadable } from './useDecryptedText';
import type { MessageTextState } from './useMessageText';

type WhyProps = { channel: ChatChannel; failure: Error };

/**
 * A component of its own because its hook is wanted only on a failure, and MessageText couldn't
 * call it conditionally.
 */
const WhyUnreadable = ({ channel, failure }: WhyProps) => (
  <TranslatedText tx={useWhyUnreadable(channel, failure)} style={styles.failed} />
);

type Props = MessageTextState & {
  message: ChatMessage;
  /** It consists of emoji, which are worth a look. */
  isLarge?: boolean;
  numberOfLines?: number;
  onLongPress?: () => void;
  /** Where the rest of a long text is read. Without this it is shown whole. */
  onReadOn?: () => void;
};

/** The readable text of a message, or why there is none yet. */
export const MessageText = ({
  message,
  text,
  isEdited,
  failure,
  isLarge,
  numberOfLines,
  onLongPress,
  onReadOn,
}: Props) => {
  const { channel } = useChannelContext();
  const { decryptedTexts } = useChatContext();
  const { mentioned_users } = message;
  // Holds the newest handler, so that a new function on each draw neither rebuilds the formatted
  // text nor leaves an old one in it.
  const latest = useRef(onLongPress);
  latest.current = onLongPress;
  // If nothing was cut, shown equals text and no button appears.
  const shown = text && onReadOn ? firstPart(text) : text;
  const content = useMemo(() => {
    const around = { mentioned: mentioned_users, onLongPress: () => latest.current?.() };
    return shown && markdown(shown, around);
  }, [shown, mentioned_users]);

  // Below the hooks, which have to run on a failure too.
  if (failure)
    return (
      <Pressable
        role="button"
        onPress={() => void decryptedTexts?.decrypt(message, channel)}
        onLongPress={onLongPress}
      >
        <WhyUnreadable channel={channel} failure={failure} />
      </Pressable>
    );
  // Undefined text shows "…" until it can be read; an empty one, as when only a picture was sent,
  // draws no line at all.
  return (
    <>
      {text === '' ? null : (
        <Text numberOfLines={numberOfLines} style={isLarge ? chatTexts.huge : chatTexts.reading}>
          {content ?? '…'}
        </Text>
      )}
      {shown === text ? null : (
        <TextButton tx="CircleDetail.seeMore" onPress={onReadOn} style={styles.more} />
      )}
      {isEdited ? <TranslatedText tx="Channel.edited" style={chatTexts.caption} /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start' },
  failed: { ...chatTexts.reading, color: colors.grey, fontStyle: 'italic' },
});
