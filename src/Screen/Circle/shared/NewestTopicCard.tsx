import { StyleSheet, Text, View } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import { Section } from '../../../Components/frame/Section';
import { PressableCard } from '../../../Components/lists/PressableCard';
import { Avatar } from '../../../Components/pictures/Avatar';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { navigate } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { moment } from '../../../utils/dates';
import { normalize } from '../../../utils/normalize';
import { stringToHTML } from '../../../utils/text';
import { authorOf } from '../../Forum/records';

/** The latest question of a circle's forum. */
export const NewestTopicCard = ({ data }: { data: CircleTopic }) => {
  const t = useText();
  const { id, title, description, created_at } = data;
  const author = authorOf(data);
  const subject = title || stringToHTML(description);
  return (
    <Section icon="RECENT_CIRCLE" tx="CircleDetail.newestTitle">
      <PressableCard
        disabled={!id}
        onPress={() => navigate('CircleTopicDetail', { id })}
        style={styles.card}
      >
        <View style={styles.author}>
          <Avatar path={author?.avatar} fallback={Images.DOCTORDEFAULT} size={40} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {author ? author.name : t('Forum.anonymous')}
            </Text>
            <Text style={styles.text}>
              Vừa tạo 1 bài viết vào <Text style={styles.place}>Q&A</Text>{' '}
              {moment(created_at).fromNow()}
            </Text>
          </View>
        </View>
        {subject ? (
          <Text numberOfLines={1} style={styles.subject}>
            {subject}
          </Text>
        ) : null}
      </PressableCard>
    </Section>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10, padding: 12 },
  author: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2 },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  text: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(13) },
  place: { fontFamily: FontPicker.bold },
  subject: { color: Colors.gray_800, fontFamily: FontPicker.normal, fontSize: normalize(15) },
});
