/*
 * Draws one notice as a row with a speaker icon, title, text and time. The words come from
 * `titleOf` and `textOf`, with a translated title for the notice's type as a fallback. The row
 * keeps no state of its own: the parent says whether the notice counts as read and what a press
 * does.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Notice } from '../../../api/records/notices';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { hospitalTime } from '../../../utils/hospitalClock';
import { DAY, TIME } from '../../../utils/timeFormats';
import { noticeTitle } from '../noticeKinds';
import { textOf, titleOf } from '../records';

/**
 * `isRead` is decided by the parent; the row does not look at `read_at`, so the two may differ.
 */
type Props = { notice: Notice; isRead: boolean; onPress: () => void };

export const NotificationItem = ({ notice, isRead, onPress }: Props) => {
  const t = useText();
  // This is a text key and not yet a text, and there may be none for the type, hence the check
  // before `t` is called.
  const fallback = noticeTitle(notice.type, notice.data);
  // The notice's own title wins, then the one for its type. Where both are missing the empty
  // string leaves out the whole title element, so no gap remains above the text.
  const title = titleOf(notice) || (fallback ? t(fallback) : '');
  const text = textOf(notice);
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={[styles.field, isRead && styles.readField]}>
        <Image
          source={Images.SPEAKER}
          aria-label={t(isRead ? 'NotificationScreen.read' : 'NotificationScreen.unread')}
          style={styles.speaker}
        />
      </View>
      <View style={styles.texts}>
        {title ? (
          <Text
            numberOfLines={3}
            style={[textStyles.strong, isRead ? styles.readTitle : styles.unreadTitle]}
          >
            {title}
          </Text>
        ) : null}
        {text ? (
          <Text numberOfLines={3} style={textStyles.text}>
            {text}
          </Text>
        ) : null}
        <Text style={textStyles.quiet}>
          {hospitalTime(notice.created_at).format(`${TIME}, ${DAY}`)}
        </Text>
      </View>
    </Touchable>
  );
};

/**
 * `readField` stands after `field` in the style array and so replaces its background alone. Colour
 * and weight are not the sole sign of the state: the icon's label says it to screen readers too.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  field: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 24,
    height: 48,
    justifyContent: 'center',
    width: 48,
  },
  readField: { backgroundColor: Colors.blue_405 },
  speaker: { height: 24, width: 24 },
  texts: { flex: 1, gap: 4 },
  readTitle: { color: Colors.gray_600 },
  unreadTitle: { fontFamily: FontPicker.Inter.bold },
});
