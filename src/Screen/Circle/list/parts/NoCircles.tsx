/*
 * Fills the place of the circle list when it has nothing to show, with a picture, a sentence and,
 * where allowed, two buttons. A search without a hit gets its own words and no buttons.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useDoctorInfo } from '../../../../session/useDoctorInfo';
import { Colors } from '../../../../utils/colors';

export const NoCircles = ({ isSearching }: { isSearching: boolean }) => {
  const { navigate } = useOwnScreen();
  // Both buttons share this: they open the same screen, without a parameter that says which was
  // pressed.
  const add = () => navigate('AddCircle');
  // Only a truthy is_conf_newuser takes the buttons away, so a doctor whose record lacks the field
  // still gets them.
  const canCreate = !useDoctorInfo().is_conf_newuser;
  return (
    <View style={styles.panel}>
      <Image source={Images.EMPTY_CHAT} resizeMode="contain" style={styles.picture} />
      <TranslatedText
        tx={isSearching ? 'CircleScreen.alertNoCircle' : 'CircleScreen.alertCircle'}
        style={styles.text}
      />
      {canCreate && !isSearching ? (
        <ButtonPair
          lesser={{ tx: 'CircleScreen.joinCircle', onPress: add }}
          main={{ tx: 'CircleScreen.createCircle', onPress: add }}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 24 },
  picture: { height: 160, width: 240 },
  text: { ...textStyles.text, color: Colors.gray_500, textAlign: 'center' },
});
