/*
 * Draws one chat message with the sender's picture, name, time and text. The doctor's own messages
 * are mirrored to the other side. A message with a limited audience also gets a tag and a
 * different background, both decided by `addressOf`.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LongText } from '../../../../Components/texts/LongText';
import type { RoomMessage } from '../../../../platform/videoRooms/records';
import { localTime } from '../../../../utils/dates';
import { HALF_DAY_TIME } from '../../../../utils/timeFormats';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { PersonPicture } from './PersonPicture';

/**
 * Without a sender the message is shown as 'Anonymous'. An empty name is kept as it is, since `??`
 * replaces only null and undefined.
 */
const authorOf = ({ sender }: RoomMessage) =>
  sender?.isLocal ? 'You' : (sender?.name ?? 'Anonymous');

/** For whom a message is, when not for everybody */
const addressOf = ({ recipient, sender }: RoomMessage) => {
  // Only the sender needs to see who receives a private message. One that the doctor sends to
  // "Guest 7" reads "TO GUEST 7 | PRIVATE", and one that he receives reads "TO YOU | PRIVATE".
  if (recipient.type === 'peer')
    return `TO ${sender?.isLocal ? recipient.name.toUpperCase() : 'YOU'} | PRIVATE`;
  // The tag names the first role only, so ['host', 'guest'] gives "HOST". A message to everybody
  // gives `undefined` and has no tag.
  return recipient.type === 'roles' ? recipient.roles[0]?.toUpperCase() : undefined;
};

/**
 * Memoised by the message object, so a new message doesn't render the older bubbles again. This
 * relies on a changed message arriving as a new object, not being altered in place.
 */
export const ChatBubble = memo(({ message }: { message: RoomMessage }) => {
  const address = addressOf(message);
  return (
    <View style={[styles.line, message.sender?.isLocal && styles.own]}>
      <PersonPicture peer={message.sender} size={32} />
      <View style={[styles.bubble, !!address && styles.private]}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.author}>
            {authorOf(message)}
          </Text>
          <Text style={roomTexts.caption}>{localTime(message.time).format(HALF_DAY_TIME)}</Text>
          {address ? <Text style={styles.address}>{address}</Text> : null}
        </View>
        <LongText
          selectable
          text={message.message}
          linkColor={roomColors.link}
          style={roomTexts.text}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingVertical: 5 },
  own: { flexDirection: 'row-reverse' },
  bubble: {
    backgroundColor: roomColors.raised,
    borderRadius: 12,
    flexShrink: 1,
    gap: 4,
    maxWidth: '90%',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  private: { backgroundColor: roomColors.border },
  head: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  author: { ...roomTexts.strong, flexShrink: 1 },
  address: {
    ...roomTexts.caption,
    color: roomColors.text,
    borderColor: roomColors.paleText,
    borderRadius: 4,
    borderWidth: 1,
    flexShrink: 1,
    paddingHorizontal: 4,
  },
});
