/*
 * Draws a diary entry as a row: the icon with its line on the left, the texts on the right.
 * `kindOf` decides on the icon, the title and whether the line is drawn; author and time are left
 * out where the entry lacks them.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ReservationNote } from '../../../../api/records/beds';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { isNote, isTransfer, kindOf } from '../records';

/** One entry of the diary; a line leads to the one below unless the stay began with it. */
export const ActivityLogItem = ({ note }: { note: ReservationNote }) => {
  const t = useText();
  // `isBeginning` marks the oldest entry of a stay, below which nothing follows. It therefore
  // drops the line and the padding, and sets the author's name in bold.
  const { icon, title, isBeginning } = kindOf(note);
  const { content, created_user, created_at } = note;
  // The dash stands for a status that has no title. The content is shown in two cases: a transfer
  // has it behind the title, a note in a box of its own.
  const name = title ? t(title) : '-';

  return (
    <View style={styles.entry}>
      <View style={styles.time}>
        <View style={styles.circle}>
          <Image
            source={icon}
            tintColor={Colors.gray_600}
            resizeMode="contain"
            style={styles.icon}
          />
        </View>
        {isBeginning ? null : <View style={styles.line} />}
      </View>
      <View style={[styles.texts, !isBeginning && styles.followed]}>
        <Text style={styles.title}>
          {isTransfer(note) && content ? `${name} ${content}` : name}
        </Text>
        {isNote(note) && content ? <Text style={styles.note}>{content}</Text> : null}
        {created_user?.name ? (
          <Text style={textStyles.quiet}>
            {`${t('RoomBedScreen.by')} `}
            <Text style={isBeginning && styles.bold}>{created_user.name}</Text>
          </Text>
        ) : null}
        {created_at ? (
          <Text style={textStyles.quiet}>
            {`${t('RoomBedScreen.at')} ${hospitalTime(created_at).format(TIME_AND_DAY)}`}
          </Text>
        ) : null}
      </View>
    </View>
  );
};

/**
 * The two columns of a row are stretched to the same height, so the line with `flex: 1` grows with
 * the texts. The space between entries is padding of the texts, not a margin, so that the line
 * runs through it down to the next circle.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: 12 },
  time: { alignItems: 'center', width: 24 },
  circle: {
    alignItems: 'center',
    backgroundColor: Colors.gray_350,
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  icon: { height: 16, width: 16 },
  line: { backgroundColor: Colors.gray_400, flex: 1, minHeight: 32, width: 1 },
  texts: { flex: 1, gap: 2 },
  followed: { paddingBottom: 16 },
  title: { ...textStyles.strong, lineHeight: 24 },
  note: {
    ...textStyles.text,
    borderColor: Colors.gray_360,
    borderRadius: 4,
    borderWidth: 1,
    marginVertical: 4,
    padding: 8,
  },
  bold: { fontFamily: FontPicker.Inter.bold },
});
