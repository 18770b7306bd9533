/*
 * Shows a row of up to four members with picture and short name, followed by a round counter for
 * the rest. The list is cut by position, so the caller's order decides who is seen. The full name
 * stays available to screen readers, although the visible text is its last word.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { MemberLeftBehind } from '../../../../api/records/chatLookups';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';

/**
 * The slice and the counter both use this number, so they can't disagree.
 */
const SHOWN = 4;
/**
 * Picture, name column and counter share this width, which keeps the row even; half of it makes
 * the counter round.
 */
const SIZE = 48;

/** Doctors call each other by the last word of the name. */
const calledName = (name = '') => name.trim().split(/\s+/).at(-1);

/** The first of those who can't come along, and how many more there are. */
export const MembersLeftBehind = ({ members }: { members: MemberLeftBehind[] }) => {
  // Six members give 2 and show "2+"; four give 0 and three give -1, and neither shows a counter.
  const others = members.length - SHOWN;
  return (
    <View style={styles.row}>
      {members.slice(0, SHOWN).map(({ id, name, avatar }, index) => (
        <View key={id ?? `${index} ${name}`} style={styles.member}>
          <Avatar path={avatar} fallback={Images.DEFAULT_USER} size={SIZE} />
          <Text aria-label={name} numberOfLines={2} style={styles.name}>
            {calledName(name)}
          </Text>
        </View>
      ))}
      {others > 0 ? (
        <View style={styles.others}>
          <Text style={textStyles.strong}>{others}+</Text>
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, justifyContent: 'center' },
  member: { alignItems: 'center', gap: 4, width: SIZE },
  name: { ...textStyles.caption, textAlign: 'center' },
  others: {
    alignItems: 'center',
    backgroundColor: Colors.gray_300,
    borderRadius: SIZE / 2,
    height: SIZE,
    justifyContent: 'center',
    width: SIZE,
  },
});
