/*
 * Ends the second line of a row with the date and, before it, an icon for the doctor's own
 * message.
 */
import { StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { type LatestMessagePreview, MessageReadStatus } from './latestMessagePreview';

type Props = { latestMessagePreview: LatestMessagePreview };

/**
 * `as const` keeps the names as exact literals, so the compiler can check them against the icons
 * and colours.
 */
const MARKS = {
  [MessageReadStatus.UNREAD]: ['Check', 'grey'],
  [MessageReadStatus.READ]: ['CheckAll', 'accent_blue'],
  [MessageReadStatus.SENDING]: ['Time', 'grey'],
  [MessageReadStatus.FAILED]: ['Error', 'accent_red'],
  [MessageReadStatus.NOT_SENT_BY_CURRENT_USER]: undefined,
} as const;

/** When the latest message was written, and what has become of the doctor's own. */
export const ChannelPreviewStatus = ({ latestMessagePreview }: Props) => {
  const { dateText, status } = latestMessagePreview;
  // For a message by somebody else the entry is undefined; the empty array then leaves both names
  // undefined and only the date is drawn.
  const [icon, color] = MARKS[status] ?? [];
  return (
    <View style={styles.line}>
      {icon ? <Icon name={icon} width={16} height={16} pathFill={colors[color]} /> : null}
      <Text style={styles.date}>{dateText}</Text>
    </View>
  );
};

/**
 * The colour comes after the spread, so it wins over one set in `chatTexts.text`.
 */
const styles = StyleSheet.create({
  date: { ...chatTexts.text, color: colors.grey },
  line: { alignItems: 'center', flexDirection: 'row', gap: 4 },
});
