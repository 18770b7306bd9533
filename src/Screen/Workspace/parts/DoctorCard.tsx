import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import type { DoctorProfile } from '../../../api/records/workspaces';
import { Avatar } from '../../../Components/pictures/Avatar';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = {
  doctor: DoctorProfile;
  /** Nobody chats with himself. */
  isMe: boolean;
  onChat: () => void;
  onCall: () => void;
};

export const DoctorCard = ({ doctor, isMe, onChat, onCall }: Props) => {
  const t = useText();
  return (
    <View style={styles.card}>
      <View style={styles.person}>
        <Avatar path={doctor.user.avatar} fallback={Images.DOCTORDEFAULT} size={72} />
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={styles.name}>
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
    </View>
  );
};

type ButtonProps = { icon: ImageSourcePropType; label: string; onPress: () => void };

const ContactButton = ({ icon, label, onPress }: ButtonProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <Text style={styles.buttonText}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    gap: 16,
    padding: 16,
  },
  person: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 8 },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(18),
  },
  code: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  codeText: {
    color: getColor('gray-text'),
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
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
  pressed: { opacity: 0.6 },
  buttonText: {
    color: getColor('main-color'),
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(14),
  },
});
