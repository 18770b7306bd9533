/*
 * Draws one unread topic as a card of fixed height: avatar, name and time above, then the title
 * and up to two lines of content. It is made to lie on the pile of useCardStack, which gives it
 * its height, while the parent tells it whether another card covers it. A covered card leaves its
 * content out, and a topic not yet read has its name and title in a heavier font.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { normalize } from '../../../utils/normalize';
import { useTimePassing } from '../../../utils/useTimePassing';
import { topicTimeText } from '../../Topic/records';
import type { UnreadTopic } from '../records';
import { CARD_HEIGHT } from './useCardStack';

type Props = {
  topic: UnreadTopic;
  /** Lies beneath another one: only its edge can be seen. */
  isCovered: boolean;
  onPress: () => void;
};

/** What a patient asks. */
export const TopicCard = ({ topic, isCovered, onPress }: Props) => {
  // The read mark may come under either of two field names, and one that is set is enough. With
  // neither set the topic counts as unread.
  const isRead = !!(topic.doctorRead || topic.doctor_read);
  // The time is told in words.
  useText();
  // The time text is worked out while drawing, so it can only move on when the card is drawn
  // again.
  useTimePassing('minute');
  // Only a covered card reports itself as collapsed; undefined leaves the state out for the
  // others. Emptying the content doesn't alter the card's size, since the height is fixed.
  return (
    <Card onPress={onPress} aria-expanded={isCovered ? false : undefined} style={styles.card}>
      <View style={styles.head}>
        <Avatar path={topic.userInfo?.avatar} fallback={Images.AVATAR} size={normalize(36)} />
        <Text numberOfLines={2} style={[styles.name, !isRead && styles.unreadName]}>
          {topic.userInfo?.name}
        </Text>
        <Text style={textStyles.quiet}>{topicTimeText(topic.updatedTime ?? topic.updated_at)}</Text>
      </View>
      <Text numberOfLines={1} style={[textStyles.text, !isRead && styles.unreadTitle]}>
        {topic.title}
      </Text>
      <Text numberOfLines={2} style={styles.content}>
        {isCovered ? '' : topic.content}
      </Text>
    </Card>
  );
};

/**
 * The height must stay the one the pile reckons with. Before scaling it is 130 and the overlap
 * 120, so a strip of 10 remains visible of each covered card. A card that grew with its text would
 * upset that.
 */
const styles = StyleSheet.create({
  card: {
    boxShadow: '0 2px 8px rgba(16, 24, 40, 0.08)',
    // All shrinks with the height, or the title is cut on a small phone.
    gap: normalize(6),
    height: CARD_HEIGHT,
    padding: normalize(12),
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  name: { ...textStyles.quiet, flex: 1 },
  unreadName: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold },
  unreadTitle: { fontFamily: FontPicker.Inter.semiBold },
  content: { ...textStyles.quiet, lineHeight: normalize(18) },
});
