/*
 * Fills the screen with an announcement: a picture in the upper half, and a coloured panel with
 * two texts and a button in the lower one. It loads nothing and keeps no state; the button just
 * goes back.
 */
import { Image, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { Colors } from '../../utils/colors';

/** Announces an area that is still to come. */
export const ExploreZeva = () => {
  const { goBack } = useOwnScreen();
  return (
    <View style={styles.screen}>
      <View style={styles.upper}>
        <Image source={Images.Carrier} style={styles.carrier} />
      </View>
      <View style={styles.panel}>
        <Image source={Images.CarrierBackground} style={styles.background} />
        <TranslatedText tx="exploreZeva.launching" style={textStyles.huge} />
        <TranslatedText tx="exploreZeva.stayTuned" style={textStyles.reading} />
        <PrimaryButton tx="exploreZeva.goHome" onPress={goBack} customStyle={styles.button} />
      </View>
    </View>
  );
};

/**
 * The component can be imported by its name or as the default; both are the same.
 */
export default ExploreZeva;

/**
 * The panel is moved down by 50 after the layout, and `overflow` on the screen cuts off what
 * sticks out below. The background picture is taken out of the layout and comes first in the
 * panel, so the texts and the button are drawn over it. Its height follows from the width: 390
 * wide gives 390 * 844 / 780 = 422.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.primary_50, flex: 1, overflow: 'hidden' },
  upper: { alignItems: 'center', height: '50%', justifyContent: 'center' },
  carrier: { height: 240, width: 240 },
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.orange_350,
    gap: 16,
    height: '50%',
    justifyContent: 'center',
    top: 50,
  },
  background: {
    aspectRatio: 780 / 844,
    height: 'auto',
    position: 'absolute',
    top: -60,
    width: '100%',
  },
  button: {
    alignSelf: 'center',
    backgroundColor: Colors.blue_930,
    borderRadius: 12,
    paddingHorizontal: 24,
  },
});
