/*
 * Chooses the look of a message's bubble and puts its parts in order, the quoted message above the
 * text. The readable text is fetched once here, decides whether the message is drawn large and
 * without a bubble, and is then handed on to MessageText together with the touch handlers. A
 * deleted message gets a fixed line in place of all this.
 */
import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { ChatMessage } from '../../platform/chat/records';
import { MessageFiles } from '../attachments/MessageFiles';
import { chatTexts } from '../base/chatTexts';
import { bubbles, colors } from '../base/theme';
import { isOnlyEmoji } from './isOnlyEmoji';
import { MessageText } from './MessageText';
import { QuotedMessage } from './QuotedMessage';
import { useMessageText } from './useMessageText';

type Props = {
  message: ChatMessage;
  isOwn: boolean;
  /** The last of a run of messages points at its sender. */
  isLast?: boolean;
  /**
   * Needed by parts that take touches themselves, such as the text that couldn't be read: a touch
   * there doesn't reach the Pressable around the message.
   */
  onLongPress?: () => void;
  numberOfLines?: number;
  /** Opens the whole text, which is cut here if it is long. */
  onReadOn?: () => void;
};

/** The bubble of a message: what it answers, what was sent with it and its text */
export const MessageContent = ({ message, isOwn, isLast, ...text }: Props) => {
  // It stays in text as well, and so reaches MessageText with the rest.
  const { onLongPress } = text;
  // Stands before the return for deleted messages, since hooks must run in the same order on every
  // draw.
  const content = useMessageText(message);
  const { attachments = [], quoted_message, status, type } = message;
  // A lone emoji is drawn large; the same emoji as an answer to a quote stays small and in its
  // bubble.
  const isBare = attachments.length === 0 && !quoted_message;
  const isLarge = isBare && isOnlyEmoji(content.text);
  // An own message that has failed keeps its side and corner but takes the colours of the others.
  const bubble = isOwn && status !== 'failed' ? bubbles.own : bubbles.others;
  const corner = isOwn ? styles.ownCorner : styles.corner;

  if (type === 'deleted')
    return (
      <View style={[styles.bubble, isLast && corner, bubbles.deleted]}>
        <TranslatedText tx="Channel.messageDeleted" style={styles.deleted} />
      </View>
    );
  return (
    <View style={[isLarge ? styles.emoji : [styles.bubble, bubble], isLast && corner]}>
      {quoted_message ? <QuotedMessage message={quoted_message} onLongPress={onLongPress} /> : null}
      <MessageFiles message={message} onLongPress={onLongPress} />
      <MessageText message={message} isLarge={isLarge} {...text} {...content} />
      <MessageFiles arePreviews message={message} onLongPress={onLongPress} />
    </View>
  );
};

/**
 * The corners come later in the style arrays and name one corner, so their 3 wins over the 16.
 */
const styles = StyleSheet.create({
  bubble: { borderRadius: 16, borderWidth: 1, paddingHorizontal: 12, paddingVertical: 7 },
  emoji: { paddingVertical: 2 },
  corner: { borderBottomLeftRadius: 3 },
  ownCorner: { borderBottomRightRadius: 3 },
  deleted: { ...chatTexts.reading, color: colors.grey, fontStyle: 'italic' },
});
