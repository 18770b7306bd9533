/*
 * Lists the chat messages of the room, each with the sender's avatar, a caption of name and age,
 * and the text. ChatLines hands the messages to RoomMessages, which calls back for the row of each
 * one. The ages are worked out while rendering, so they stay right only as long as something
 * renders the list again.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { LongText } from '../../../../Components/texts/LongText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { aboutOf } from '../../../../meeting/aboutPeer';
import { RoomMessages } from '../../../../meeting/RoomMessages';
import type { RoomMessage } from '../../../../platform/videoRooms/records';
import { PLAIN_DAY } from '../../../../utils/timeFormats';
import { timeSince } from '../../../../utils/timeSince';
import { useTimePassing } from '../../../../utils/useTimePassing';

export const ChatLines = ({ messages }: { messages: RoomMessage[] }) => {
  // Keeps texts like "5 minutes ago" up to date.
  useTimePassing('minute');
  return (
    <RoomMessages
      messages={messages}
      renderRow={(message) => <Line message={message} />}
      contentStyle={styles.lines}
    />
  );
};

/** Above the doctor's own messages, in every language */
const SELF = 'Bạn';

/**
 * The caption joins name and age with a dot: the local sender gets SELF, others their own name.
 * Without a sender or a name the part before the dot is empty, but the age and the text still
 * appear.
 */
const Line = ({ message: { message, time, sender } }: { message: RoomMessage }) => (
  <View style={styles.line}>
    <Avatar path={aboutOf(sender).avatar} fallback={Images.DEFAULT_USER} size={24} />
    <View style={styles.texts}>
      <Text
        style={textStyles.caption}
      >{`${sender?.isLocal ? SELF : (sender?.name ?? '')} • ${timeSince(time, PLAIN_DAY)}`}</Text>
      <LongText text={message} style={textStyles.text} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
  line: { flexDirection: 'row', gap: 10, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
});
