/*
 * Shows one forum topic as a card under its own heading: who asked, how long ago, and a single
 * line of what it is about. The topic comes in ready from the caller; pressing the card opens its
 * detail screen by id. A topic without an id is still shown but can't be pressed.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import { Card } from '../../../Components/frame/Card';
import { Section } from '../../../Components/frame/Section';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { FontPicker } from '../../../utils/FontPicker';
import { plainTextOf } from '../../../utils/text';
import { timeSince } from '../../../utils/timeSince';
import { useTimePassing } from '../../../utils/useTimePassing';
import { authorOf } from '../../Forum/records';

/** The latest question of a circle's forum. */
export const NewestTopicCard = ({ data }: { data: CircleTopic }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The age of the topic is worked out while rendering, so without this tick it would stay at what
  // it was when the card first appeared.
  useTimePassing('minute');
  const { id, title, description, created_at } = data;
  // Take name and picture from here and not from `data.user`: an anonymous topic can still carry
  // its user, and reading that directly would give him away. Without an author the card shows the
  // word for anonymous and the default picture.
  const author = authorOf(data);
  // The description is HTML, so it is turned into plain text before it stands in for a missing or
  // empty title. If both are empty, the line is left out.
  const subject = title || plainTextOf(description);
  return (
    <Section icon="RECENT_CIRCLE" tx="CircleDetail.newestTitle">
      <Card
        disabled={!id}
        onPress={() => navigate('CircleTopicDetail', { id })}
        style={styles.card}
      >
        <View style={styles.author}>
          <Avatar path={author?.avatar} fallback={Images.DOCTORDEFAULT} size={40} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={textStyles.strong}>
              {author ? author.name : t('Forum.anonymous')}
            </Text>
            <Text style={textStyles.quiet}>
              Vừa tạo 1 bài viết vào <Text style={styles.place}>Q&A</Text> {timeSince(created_at)}
            </Text>
          </View>
        </View>
        {subject ? (
          <Text numberOfLines={1} style={textStyles.text}>
            {subject}
          </Text>
        ) : null}
      </Card>
    </Section>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10, padding: 12 },
  author: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2 },
  place: { fontFamily: FontPicker.bold },
});
