/*
 * Draws a topic as a row of a list: a picture for its kind, a title, a line of text, the time and
 * the number of comments. `rowTextsOf` and `lastTimeOf` supply the words. Whether the topic has
 * been read decides one style that all the texts share.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { DoctorTopic } from '../../../api/records/topics';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useSession } from '../../../session/useSession';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { ONLINE } from '../../Telemedicine/records';
import { DISCUSSION, DOCTOR_JOINED, lastTimeOf, rowTextsOf } from '../records';

type Props = { topic: DoctorTopic; onPress: () => void };

/**
 * A visit's picture needs both a fitting type and a start time. A topic of another type whose
 * `attach` has no `start_time` still gets the message icon; with one, `ONLINE` gives the video
 * icon and every other method the hospital.
 */
const pictureOf = ({ type, attach }: DoctorTopic) => {
  if (type === DISCUSSION || type === DOCTOR_JOINED || !attach?.start_time)
    return Images.MESSAGE_ICON;
  return attach.method === ONLINE ? Images.VIDEOCALL_ICON : Images.HOSPITAL_ICON;
};

export const PatientTopicRow = ({ topic, onPress }: Props) => {
  // The returned translator isn't needed here: the texts come from `rowTextsOf` and `lastTimeOf`,
  // which are called as plain functions.
  useText();
  const { comments_count, doctor_read } = topic;
  // Only 1 counts as read: with 0 or no value the row stays bold.
  const state = doctor_read === 1 ? styles.read : styles.unread;
  // Without a session the id is undefined. `useSession` is a hook, so this line must not move
  // behind a condition.
  const { title, text } = rowTextsOf(topic, useSession()?.userID);
  return (
    <PressableRow onPress={onPress} style={styles.row}>
      <Image source={pictureOf(topic)} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[textStyles.heading, state]}>
          {title}
        </Text>
        <View style={styles.below}>
          <Text numberOfLines={1} style={[textStyles.text, styles.text, state]}>
            {text}
          </Text>
          <View style={styles.side}>
            <Text style={[textStyles.caption, state]}>{lastTimeOf(topic)}</Text>
            <View style={styles.count}>
              <Image source={Images.COMMENT_ICON} style={styles.bubble} />
              <Text style={[textStyles.caption, state]}>{comments_count}</Text>
            </View>
          </View>
        </View>
      </View>
    </PressableRow>
  );
};

/**
 * `read` and `unread` come last in each style list, so their font and colour win over those of
 * `textStyles`.
 */
const styles = StyleSheet.create({
  row: { borderBottomColor: Colors.gray_100, borderBottomWidth: 1, minHeight: 72 },
  picture: { height: 40, width: 40 },
  texts: { flex: 1, gap: 4 },
  below: { flexDirection: 'row', gap: 12 },
  text: { flex: 1 },
  unread: { color: Colors.neutral_90, fontFamily: FontPicker.bold },
  read: { color: Colors.gray_530, fontFamily: FontPicker.normal },
  side: { alignItems: 'flex-end', gap: 4 },
  count: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  bubble: { height: 16, width: 16 },
});
