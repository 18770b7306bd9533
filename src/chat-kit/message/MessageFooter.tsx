/*
 * Draws the line below a bubble: the writer's name in a group, the status of an own message and
 * the time. A message that failed to send gets a button to try again instead, and a change that
 * was refused is told above the line until it is closed. The actions come from the channel's
 * context. Which count of readers applies is settled by the caller, so the footer only tells zero
 * from more.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SpokenText } from '../../Components/texts/SpokenText';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { isWaiting } from '../../platform/chat/isWaiting';
import type { ChatMessage, ChatUser } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { LOCAL_TIME } from '../../utils/timeFormats';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHasMuted } from '../base/useHasMuted';
import { useChannelContext } from '../channel/ChannelContext';
import { useThreadId } from '../channel/ThreadContext';
import { Icon } from '../icons/Icon';
import { KitButton } from '../icons/KitButton';
import { useEditing } from './useEditing';

const SMALL = { width: 16, height: 16 };

/**
 * Any other kind of refusal falls back to 'Channel.notReacted'. The optional value in the type
 * makes the compiler ask for that fallback.
 */
const refusals: { [refused in string]?: TextKey } = {
  'update-message': 'Channel.notEdited',
  'delete-message': 'Channel.notDeleted',
};

/**
 * For a corrected message, Message passes as readBy the number who have read it since the
 * correction.
 */
type Props = { message: ChatMessage; readBy: number; isOwn: boolean; isGroup: boolean };

/** Who wrote a message and when, and what has become of it */
export const MessageFooter = ({ message, readBy, isOwn, isGroup }: Props) => {
  const isInThread = !!useThreadId();
  // Who has read an answer in a thread isn't known.
  const isMarked = isOwn && !isInThread && message.type !== 'deleted';
  // Shown apart from isMarked: the clock appears also in a thread or on a deleted message, where
  // "sent" and "read" do not.
  const waits = isWaiting(message);
  // Comes before the rest, so a failed message shows neither time nor refusal. It has to stay
  // below the hooks.
  if (message.status === 'failed') return <ResendButton message={message} />;
  return (
    <>
      {message.refused ? <Refusal message={message} /> : null}
      <View style={styles.footer}>
        {isGroup && !isOwn && message.user?.name ? <Writer user={message.user} /> : null}
        {waits || isMarked ? (
          <MessageStatus waits={waits} readBy={readBy} isGroup={isGroup} />
        ) : null}
        <Text style={chatTexts.caption}>{localTime(message.created_at).format(LOCAL_TIME)}</Text>
      </View>
    </>
  );
};

/** With a mark where no phone rings for what he writes */
const Writer = ({ user }: { user: ChatUser }) => (
  <>
    <Text aria-hidden numberOfLines={1} style={styles.name}>
      {user.name}
    </Text>
    {useHasMuted(user.id) ? <Icon name="Mute" pathFill={colors.grey_dark} {...SMALL} /> : null}
  </>
);

/** Stays until the doctor closes it or tries again, with the text that he had written. */
const Refusal = ({ message }: { message: ChatMessage }) => {
  const t = useText();
  const { channel, dropRefused } = useChannelContext();
  // Called whether or not there is a text to edit, as a hook must be; isText decides if it can be
  // pressed.
  const edit = useEditing(channel, message, useThreadId());
  // Role, press and underline hang on this together. Without a refused text, or once the message
  // is deleted, the notice is plain words that can only be closed.
  const isText = !!message.refused_text && message.type !== 'deleted';
  return (
    <View style={styles.refusal}>
      <Pressable role={isText ? 'button' : undefined} disabled={!isText} onPress={edit}>
        <TranslatedText
          role="alert"
          tx={refusals[message.refused ?? ''] ?? 'Channel.notReacted'}
          style={[chatTexts.caption, { color: colors.accent_red }, isText && styles.link]}
        />
      </Pressable>
      <KitButton
        icon="Close"
        label={t('common.close')}
        color={colors.accent_red}
        size={16}
        onPress={() => void dropRefused(message)}
      />
    </View>
  );
};

/**
 * Takes the place of the whole footer; its 44 in height give a finger enough room.
 */
const ResendButton = ({ message }: { message: ChatMessage }) => {
  const { retrySendMessage } = useChannelContext();
  return (
    <Pressable role="button" onPress={() => void retrySendMessage(message)} style={styles.retry}>
      <Icon name="Error" pathFill={colors.accent_red} {...SMALL} />
      <TranslatedText
        tx="Channel.resend"
        style={[chatTexts.caption, { color: colors.accent_red }]}
      />
    </Pressable>
  );
};

/**
 * The const assertion keeps the names literal, so the compiler can check them against the icons
 * and text keys.
 */
const statusMarks = {
  waiting: { icon: 'Time', color: colors.grey, tx: 'Channel.unsent' },
  sent: { icon: 'Check', color: colors.grey_dark, tx: 'Channel.sent' },
  read: { icon: 'CheckAll', color: colors.accent_blue, tx: 'Channel.read' },
} as const;

type StatusProps = { waits: boolean; readBy: number; isGroup: boolean };

/**
 * A screen reader hears one phrase, such as the word for read with ": 3"; the visible number is
 * hidden from it so that it isn't said twice.
 */
const MessageStatus = ({ waits, readBy, isGroup }: StatusProps) => {
  const t = useText();
  const status = readBy > 0 ? 'read' : 'sent';
  // Waiting wins over the count: a message read by 2 whose change still waits shows the clock.
  const { icon, color, tx } = statusMarks[waits ? 'waiting' : status];
  // Either false or a number. False and 0 are both dropped from the spoken phrase and draw no
  // number.
  const readers = !waits && isGroup && readBy;
  return (
    <>
      <SpokenText text={[t(tx), readers].filter(Boolean).join(': ')} />
      {readers ? (
        <Text aria-hidden style={styles.readers}>
          {readers}
        </Text>
      ) : null}
      <Icon name={icon} pathFill={color} {...SMALL} />
    </>
  );
};

/**
 * The footer's height of 20 is matched by the space below the picture in Message. A long name
 * shrinks before it pushes the time away, and the padding of link widens the area to press.
 */
const styles = StyleSheet.create({
  footer: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 4,
    height: 20,
    maxWidth: '100%',
    paddingHorizontal: 4,
  },
  link: { paddingVertical: 13, textDecorationLine: 'underline' },
  refusal: { alignItems: 'center', flexDirection: 'row', paddingLeft: 4 },
  name: { ...chatTexts.caption, flexShrink: 1 },
  readers: { ...chatTexts.caption, color: colors.accent_blue },
  retry: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 44 },
});
