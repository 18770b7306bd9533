/*
 * Draws a card of fixed height with a background picture, two logos, the doctor's avatar and name,
 * and a closing caption. Its props are whatever useDoctor returns, but only the type is imported:
 * the parent calls the hook and passes the result on.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../Components/pictures/Avatar';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import type { useDoctor } from '../../../session/useDoctor';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

/** Shows the doctor as a member of the partner. */
export const PartnerMemberCard = ({ name, user }: ReturnType<typeof useDoctor>) => (
  <View style={styles.card}>
    <Image source={Images.ruxa_card} resizeMode="stretch" style={styles.picture} />
    <View style={styles.logos}>
      <Image source={Images.zeva_logo_white} resizeMode="contain" style={styles.productLogo} />
      <Image source={Images.ruxacare_logo_white} resizeMode="contain" style={styles.partnerLogo} />
    </View>
    <View style={styles.doctor}>
      <Avatar path={user.avatar} fallback={Images.DOCTORDEFAULT} size={60} />
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </View>
    <Text style={whiteTexts.caption}>
      Powered by <Text style={styles.product}>ZEVA</Text>
    </Text>
  </View>
);

/**
 * The picture lies outside the layout through its absolute position, and as the first child it is
 * painted beneath the rest. The other three children share the height: 190 less two paddings of 16
 * and two borders of 1 leaves 156, and space-between spreads them over it. The hidden overflow
 * cuts the stretched picture at the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    borderColor: Colors.gray_300,
    borderRadius: 20,
    borderWidth: 1,
    height: 190,
    justifyContent: 'space-between',
    marginHorizontal: 24,
    overflow: 'hidden',
    padding: 16,
  },
  picture: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  logos: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  productLogo: { height: 24, width: 90 },
  // The picture has a blank edge.
  partnerLogo: { height: 24, marginRight: -8, width: 114 },
  doctor: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  name: { ...whiteTexts.title, flex: 1 },
  product: { fontFamily: FontPicker.Inter.bold },
});
