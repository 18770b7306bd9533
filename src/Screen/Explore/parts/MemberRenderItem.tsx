/*
 * Draws one member as a row that can be pressed: a picture, the name, and up to two quieter lines
 * for the majors and the job. It navigates through the shared `navigate` function, not through a
 * hook of the screen.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../Components/Avatar';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { navigate } from '../../../navigation/navigationService';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import type { MemberRow } from '../records';

/** Opens the member's profile; who is no doctor has none and isn't shown. */
export const MemberRenderItem = ({ item: { doctor } }: { item: MemberRow }) => {
  // Without an id there would be nothing to open, so this check comes before the fields are read.
  if (!doctor?.id) return null;
  const { id, name, majors, chuc_vu, work, user } = doctor;
  // The separator appears only between two values: "A" and "B" give "A/ B", while one alone stands
  // without it. If both are missing, the text is empty and its line is left out.
  const job = `${chuc_vu ?? ''}${chuc_vu && work ? '/ ' : ''}${work ?? ''}`;

  return (
    <Pressable
      role="button"
      onPress={() => navigate('WorkspaceMemberDetail', { doctor_id: id })}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Avatar path={user?.avatar} fallback={Images.AVATAR} size={48} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {majors ? (
          <Text numberOfLines={1} style={styles.text}>
            {majors}
          </Text>
        ) : null}
        {job ? (
          <Text numberOfLines={1} style={styles.text}>
            {job}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  texts: { flex: 1, gap: 2 },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  text: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(13),
  },
});
