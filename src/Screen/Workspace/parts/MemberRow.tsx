/*
 * Draws a doctor's picture and name as one pressable row that opens `WorkspaceMemberDetail`. The
 * row navigates by itself, so a list passes only the data and no handler.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import type { Id, StoredPath } from '../../../api/records/identity';
import { Avatar } from '../../../Components/Avatar';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { navigate } from '../../../navigation/navigationService';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

/**
 * Both are optional. An empty name is replaced by the email just like a missing one, and without a
 * user the row has the fallback picture and no text. `doctorId` reaches the profile screen as
 * `doctor_id`, the name that its route expects.
 */
type Props = {
  user?: { name?: string; email?: string; avatar?: StoredPath | null };
  doctorId?: Id;
};

/** A doctor in a list that leads to his profile. */
export const MemberRow = ({ user, doctorId }: Props) => (
  <Pressable
    role="button"
    onPress={() => navigate('WorkspaceMemberDetail', { doctor_id: doctorId })}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Avatar path={user?.avatar} fallback={Images.DOCTORDEFAULT} size={44} />
    <Text numberOfLines={1} style={styles.name}>
      {user?.name || user?.email}
    </Text>
  </Pressable>
);

/**
 * The minimum height of 64 is the picture's 44 plus twice the padding of 10. It is a minimum, so
 * that larger text can still stretch the row. `flex: 1` holds the name to the remaining width,
 * where it is cut after one line.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  name: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.Inter.medium,
    fontSize: normalize(15),
  },
});
