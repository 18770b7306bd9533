/*
 * Draws one colleague with a chat button and a call button. The row starts nothing by itself: a
 * press goes to the caller through `onChat` or `onCall`, and `nameOf` settles the name that is
 * shown and read out.
 */
import { Image, StyleSheet, Text } from 'react-native';
import type { Colleague } from '../../../api/records/workspaces';
import { Touchable } from '../../../Components/buttons/Touchable';
import { PersonRow } from '../../../Components/lists/PersonRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = { doctor: Colleague; onChat: () => void; onCall: () => void };

/** Who has no account is known by the clinic's own list. */
export const nameOf = ({ name, user }: Pick<Props['doctor'], 'name' | 'user'>) =>
  user?.name || name;

/**
 * A list repeats the same two buttons in each row, so their labels include the name: for "Lan" a
 * screen reader says "Chat, Lan" instead of just "Chat".
 */
export const ColleagueRow = ({ doctor, onChat, onCall }: Props) => {
  const t = useText();
  const name = nameOf(doctor);
  return (
    <PersonRow avatar={doctor.user?.avatar} name={name}>
      <Touchable aria-label={`Chat, ${name}`} onPress={onChat} style={[styles.button, styles.chat]}>
        <Text style={textStyles.link}>Chat</Text>
      </Touchable>
      <Touchable
        aria-label={`${t('WorkspaceMemberDetail.voiceCall')}, ${name}`}
        onPress={onCall}
        style={styles.button}
      >
        <Image source={Images.PHONE_NUMBER} resizeMode="contain" style={styles.phone} />
      </Touchable>
    </PersonRow>
  );
};

/**
 * A radius of 22 is half the height of 44. The call button, with an icon of 20, keeps its minimum
 * width and is a circle; the chat button grows with its text into a pill.
 */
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
});
