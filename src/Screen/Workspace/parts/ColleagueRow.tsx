import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { WorkspaceMember } from '../../../api/records/workspaces';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = { doctor: WorkspaceMember['doctor']; onChat: () => void; onCall: () => void };

export const ColleagueRow = ({ doctor: { user }, onChat, onCall }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <Avatar path={user.avatar} fallback={Images.DOCTORDEFAULT} size={44} />
      <Text numberOfLines={1} style={styles.name}>
        {user.name}
      </Text>
      <Pressable
        role="button"
        aria-label={`Chat, ${user.name}`}
        onPress={onChat}
        style={({ pressed }) => [styles.button, styles.chat, pressed && styles.pressed]}
      >
        <Text style={textStyles.link}>Chat</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label={`${t('WorkspaceMemberDetail.voiceCall')}, ${user.name}`}
        onPress={onCall}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Image source={Images.PHONE_NUMBER} resizeMode="contain" style={styles.phone} />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 68,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  name: { ...textStyles.strong, flex: 1 },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 22,
    height: 44,
    justifyContent: 'center',
    minWidth: 44,
  },
  chat: { paddingHorizontal: 16 },
  phone: { height: 20, width: 20 },
  pressed: { opacity: 0.6 },
});
