/*
 * Draws a message as a bubble with the sender's name, any files, the text and the time.
 * TextMessage settles the side, the picture and the colours, and Content fills the bubble. A long
 * press leads to onOpenOptions with the entry, whether it lands on the bubble or on something
 * inside it.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Member } from '../../../../api/records/chatLookups';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { MessageTouch } from '../../../../chat-kit/message/MessageTouch';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { TIME } from '../../../../utils/timeFormats';
import { width_screen } from '../../../../utils/window';
import { hasTags } from '../parseHtml';
import type { RoomEntry } from '../records';
import { HtmlText } from './HtmlText';
import { MessageFiles, type OpenPhotos } from './MessageFiles';

export type MessageProps = {
  entry: RoomEntry;
  isOwn: boolean;
  /** Nobody until he is known */
  sender?: Member['user'];
  /**
   * memo compares the props one by one, so the two handlers should keep their identity between
   * renders, or every row is drawn again. A changed message has to come as a new entry object to
   * show.
   */
  onOpenPhotos: OpenPhotos;
  onOpenOptions: (entry: RoomEntry) => void;
};

type ContentProps = Pick<MessageProps, 'entry' | 'onOpenPhotos'> & { onLongPress: () => void };

/**
 * Text with tags goes to HtmlText, other text is shown as it is, and an empty one leaves no gap,
 * as in a message of files alone. touches holds both handlers, and MessageFiles needs the two.
 */
const Content = ({ entry, ...touches }: ContentProps) => (
  <>
    {entry.medias.length > 0 ? <MessageFiles message={entry} {...touches} /> : null}
    {hasTags(entry.text) ? (
      <HtmlText html={entry.text} onLongPress={touches.onLongPress} />
    ) : entry.text ? (
      <Text style={textStyles.reading}>{entry.text}</Text>
    ) : null}
    <Text style={textStyles.caption}>{dayjs(entry.createdAt).format(TIME)}</Text>
  </>
);

/** One message: the doctor's own on the right, those of others with their picture on the left. */
export const TextMessage = memo((props: MessageProps) => {
  const { entry, isOwn, sender, onOpenPhotos, onOpenOptions } = props;
  // Passed on twice, because a pressable inside the bubble takes the touch before the MessageTouch
  // around it can.
  const openOptions = () => onOpenOptions(entry);
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      {isOwn ? null : <Avatar path={sender?.avatar} fallback={Images.DOCTORDEFAULT} size={30} />}
      <MessageTouch isOwn={isOwn} name={sender?.name} onOpen={openOptions}>
        <View style={[styles.bubble, isOwn && styles.ownBubble]}>
          {sender?.name ? <Text style={styles.sender}>{sender.name}</Text> : null}
          <Content entry={entry} onOpenPhotos={onOpenPhotos} onLongPress={openOptions} />
        </View>
      </MessageTouch>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginVertical: 4, paddingHorizontal: 12 },
  ownRow: { justifyContent: 'flex-end' },
  bubble: {
    backgroundColor: Colors.gray_130,
    borderColor: Colors.gray_300,
    borderRadius: 10,
    borderWidth: StyleSheet.hairlineWidth,
    maxWidth: 0.75 * width_screen,
    padding: 8,
  },
  ownBubble: { backgroundColor: Colors.blue_220 },
  sender: { ...textStyles.quiet, color: Colors.blue_610 },
});
