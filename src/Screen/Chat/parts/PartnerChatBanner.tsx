/*
 * Shows a card that opens the SendBirdChat screen, and renders nothing for a doctor who belongs to
 * neither of the two hospitals.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorInfo } from '../../../session/useDoctorInfo';
import { isMemberOf, OrganizationId } from '../../../store/OrganizationId';
import { Colors } from '../../../utils/colors';

/** Doctors of two hospitals write to their patients in another app. */
export const PartnerChatBanner = () => {
  const { navigate } = useOwnScreen();
  const { org_member } = useDoctorInfo();
  const { BV_ISKAR, BV_OMBRA_1 } = OrganizationId;
  // Membership in one of the two is enough. The hooks stand above this return because React needs
  // them to run in the same order at each render.
  if (![BV_ISKAR, BV_OMBRA_1].some((hospital) => isMemberOf(org_member, hospital))) return null;
  return (
    <Pressable role="button" onPress={() => navigate('SendBirdChat')} style={styles.card}>
      <View style={styles.name}>
        <Image source={Images.chatIcon} style={styles.icon} />
        <Text style={styles.title}>ZEVA Chat</Text>
      </View>
      <Text style={textStyles.text}>{'Trao đổi nhanh chóng hơn với bệnh nhân\nqua ZEVA Chat'}</Text>
    </Pressable>
  );
};

/**
 * The height is fixed, and the content is centred in it: the heading, a gap of 8 and a text that
 * its own line break splits in two. A longer text or a larger font has to fit into the same 100.
 */
const styles = StyleSheet.create({
  card: {
    backgroundImage: `linear-gradient(90deg, ${Colors.primary_50}, ${Colors.blue_320})`,
    borderRadius: 16,
    gap: 8,
    height: 100,
    justifyContent: 'center',
    margin: 12,
    paddingHorizontal: 16,
  },
  name: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 24, width: 24 },
  title: { ...textStyles.heading, color: Colors.blue_primary },
});
