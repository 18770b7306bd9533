import { Image, Pressable, StyleSheet, Text } from 'react-native';
import type { WorkspaceMember } from '../../../api/records/workspaces';
import { PersonRow } from '../../../Components/lists/PersonRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = { doctor: WorkspaceMember['doctor']; onChat: () => void; onCall: () => void };

export const ColleagueRow = ({ doctor: { user }, onChat, onCall }: Props) => {
  const t = useText();
  return (
    <PersonRow avatar={user.avatar} name={user.name}>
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
    </PersonRow>
  );
};

const styles = StyleSheet.create({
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
