/*
 * Draws one pressable row for a topic: the patient's picture and name, the time of the last
 * change, and the title and text where there are any. It accepts topics of two services, which
 * keep the patient's account in different fields, and takes the first account that has what is
 * needed. The session tells whether the doctor reading is also the writer, and doctor_read decides
 * between bold and pale text.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { StoredPath } from '../../../api/records/values';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useSession } from '../../../session/useSession';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { useTimePassing } from '../../../utils/useTimePassing';
import { topicTimeText, writerOf } from '../records';

type Account = { name: string; avatar: StoredPath | null } | null;

/** What both services' topics have in common. */
type Topic = Parameters<typeof writerOf>[0] & {
  title?: string | null;
  content?: string | null;
  updated_at: string;
  /**
   * A number, not a boolean: it is converted once below and then picks the styles of name, time,
   * title and text.
   */
  doctor_read: 0 | 1;
  receiverPersonInfo?: { user: Account };
  person?: { user: Account } | null;
  user?: Account;
};

type Props = { item: Topic; onPress: () => void };

export const TopicRow = ({ item, onPress }: Props) => {
  const { receiverPersonInfo, person, user, title, content } = item;
  // Ends in a colon and a space, or is empty for a patient's topic, so it can be put straight
  // before the content. A topic without content shows no writer either.
  const writer = writerOf(item, useSession()?.userID);
  // Picture and name are looked up separately: if the first account has a name but no avatar, the
  // name comes from it and the picture from a later one.
  const accounts = [receiverPersonInfo?.user, person?.user, user];
  const read = !!item.doctor_read;
  const state = read ? styles.read : styles.unread;
  // topicTimeText counts from the moment of rendering, so its words age while the row stays on the
  // screen.
  useTimePassing('minute');

  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Avatar
        path={accounts.find((account) => account?.avatar)?.avatar}
        fallback={Images.AVATAR}
        size={48}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={[styles.name, state]}>
            {accounts.find((account) => account?.name)?.name}
          </Text>
          <Text style={[textStyles.caption, state]}>{topicTimeText(item.updated_at)}</Text>
        </View>
        {title ? (
          <Text numberOfLines={1} style={[textStyles.link, read && styles.readTitle]}>
            {title}
          </Text>
        ) : null}
        {content ? (
          <Text numberOfLines={2} style={[textStyles.text, state]}>
            {writer + content}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    borderBottomColor: Colors.gray_100,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
  },
  texts: { flex: 1, gap: 4 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  name: { ...textStyles.strong, flex: 1 },
  readTitle: { color: Colors.blue_570, fontFamily: FontPicker.normal },
  unread: { color: Colors.neutral_90, fontFamily: FontPicker.bold },
  read: { color: Colors.gray_500, fontFamily: FontPicker.normal },
});
