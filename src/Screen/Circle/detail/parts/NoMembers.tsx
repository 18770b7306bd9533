/*
 * Fills the place of an empty member list with a picture, a text and a button for inviting. It
 * isn't told which group is empty, so the parent has to pass the `onInvite` that fits.
 */
import { Image, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';

/** Nobody is in the chosen group yet. */
export const NoMembers = ({ onInvite }: { onInvite: () => void }) => (
  <View style={styles.panel}>
    <Image source={Images.EMPTY_CHAT} resizeMode="contain" style={styles.picture} />
    <TranslatedText tx="CircleDetail.alertCircle" style={styles.text} />
    <PrimaryButton tx="CircleDetail.addMember" onPress={onInvite} customStyle={styles.button} />
  </View>
);

/**
 * The picture's box has a fixed size, and 'contain' fits the whole image into it uncropped.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 24 },
  picture: { height: 140, width: 200 },
  text: { ...textStyles.text, color: Colors.gray_500, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 140 },
});
