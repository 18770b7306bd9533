/*
 * Draws the head of a doctor's profile: picture, name and code, with buttons for chat and call
 * below. What the buttons do is left to the caller, and `ContactButton` gives both the same look.
 * On the doctor's own card the whole row of buttons is left out, not just disabled.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import type { DoctorProfile } from '../../../api/records/workspaces';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Card } from '../../../Components/frame/Card';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = {
  doctor: DoctorProfile;
  /** Nobody chats with himself. */
  isMe: boolean;
  onChat: () => void;
  onCall: () => void;
};

/**
 * `doctor.user` may be missing, in which case the avatar gets no path and has its fallback image.
 * The name is the profile's own, while `nameOf` in the colleague row prefers the account's. The
 * code is selectable, so that it can be copied.
 */
export const DoctorCard = ({ doctor, isMe, onChat, onCall }: Props) => {
  const t = useText();
  return (
    <Card style={styles.card}>
      <View style={styles.person}>
        <Avatar path={doctor.user?.avatar} fallback={Images.DOCTORDEFAULT} size={72} />
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={textStyles.title}>
            {doctor.name}
          </Text>
          <View style={styles.code}>
            <Image source={Images.QR_CODE} style={styles.icon} />
            <Text numberOfLines={1} selectable style={styles.codeText}>
              {doctor.code}
            </Text>
          </View>
        </View>
      </View>
      {isMe ? null : (
        <View style={styles.buttons}>
          <ContactButton
            icon={Images.CHAT_ACTIVE}
            label={t('WorkspaceMemberDetail.chat')}
            onPress={onChat}
          />
          <ContactButton
            icon={Images.PHONE_NUMBER}
            label={t('WorkspaceMemberDetail.voiceCall')}
            onPress={onCall}
          />
        </View>
      )}
    </Card>
  );
};

type ButtonProps = { icon: ImageSourcePropType; label: string; onPress: () => void };

/**
 * The visible text names the button for screen readers, too, so no separate label is set.
 */
const ContactButton = ({ icon, label, onPress }: ButtonProps) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <Text style={textStyles.link}>{label}</Text>
  </Touchable>
);

/**
 * `flex: 1` on `texts` leaves the name and the code the width beside the picture, where a long
 * line is cut instead of widening the card. On `button` it shares the row equally: of 300 points,
 * 12 go to the gap and 144 to each button. In `codeText` the shared style is spread first, so that
 * the `flex` set here wins.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  person: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 8 },
  code: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  codeText: { ...textStyles.quiet, flex: 1 },
  icon: { height: 20, width: 20 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 10,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 44,
  },
});
