import { type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Id, StoredPath } from '../../../api/records/values';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { navigate } from '../../../navigation/navigationService';
import { Colors } from '../../../utils/colors';

type Props = {
  doctorId?: Id;
  avatar?: StoredPath | null;
  /** Stands in for a missing picture. */
  fallback?: ImageSourcePropType;
  name?: string;
  /** A line each; empty ones are left out. */
  details?: (string | null | undefined)[];
};

/** A doctor in a list that leads to his profile. */
export const DoctorRow = ({
  doctorId,
  avatar,
  fallback = Images.DOCTORDEFAULT,
  name,
  details = [],
}: Props) => (
  <Pressable
    role="button"
    disabled={!doctorId}
    onPress={() => navigate('WorkspaceMemberDetail', { doctor_id: doctorId })}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Avatar path={avatar} fallback={fallback} size={48} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={textStyles.strong}>
        {name}
      </Text>
      {details.filter(Boolean).map((text) => (
        <Text key={text} numberOfLines={1} style={textStyles.quiet}>
          {text}
        </Text>
      ))}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 68,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  texts: { flex: 1, gap: 2 },
});
