import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { PersonDisease } from '../../../api/records/carePlans';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { avatarUrl } from '../../../store/avatarUrl';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { isUnread, planTitle } from '../records';

type Props = { plan: PersonDisease; onPress: () => void };

export const CareplanListItem = ({ plan, onPress }: Props) => {
  const avatar = plan.person.user?.avatar;
  const unread = isUnread(plan);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, unread && styles.unreadCard, pressed && styles.pressed]}
    >
      <Image source={avatar ? avatarUrl(avatar) : Images.DEFAULT_USER} style={styles.avatar} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.name, unread && styles.unreadName]}>
          {plan.person.name}
        </Text>
        <Text numberOfLines={2} style={[styles.plan, unread && styles.unreadPlan]}>
          {planTitle(plan)}
        </Text>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: '#F9FAFB',
    borderColor: '#F2F4F7',
    borderRadius: 24,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginBottom: 8,
    marginHorizontal: 16,
    minHeight: 76,
    padding: 16,
  },
  unreadCard: { backgroundColor: Colors.white, borderColor: Colors.gray_300 },
  pressed: { opacity: 0.7 },
  avatar: { borderRadius: 21, height: 42, width: 42 },
  texts: { flex: 1, gap: 4 },
  name: { color: '#475467', fontFamily: FontPicker.Inter.medium, fontSize: normalize(15) },
  unreadName: { color: '#1D2939', fontFamily: FontPicker.Inter.bold },
  plan: { color: '#667085', fontFamily: FontPicker.normal, fontSize: normalize(13) },
  unreadPlan: { color: '#292929', fontFamily: FontPicker.Inter.medium },
});
