/*
 * Shows a picture, two lines of text about the connection and a button that calls onReload. It has
 * no state and doesn't watch the network: it stays until its parent draws something else.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import { getColor } from '../../utils/colors';
import { windowWidth } from '../../utils/window';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

/** Takes the place of a list that could not be loaded for lack of a network. */
export const NoConnectionView = ({ onReload }: { onReload: () => void }) => (
  <View style={styles.panel}>
    <Image source={Images.NO_WIFI} resizeMode="contain" style={styles.picture} />
    <View>
      <TranslatedText tx="components.checkConnection" style={styles.text} />
      <TranslatedText tx="components.yourConnection" style={styles.text} />
    </View>
    <PrimaryButton tx="common.reload" onPress={onReload} customStyle={styles.button} />
  </View>
);

/**
 * The sizes are worked out once, when the module is loaded, and don't follow a later change of the
 * window. For a width of 400, the picture is 200 by 200 and the button 260 wide.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, gap: 24, paddingTop: 24 },
  picture: { height: windowWidth / 2, width: windowWidth / 2 },
  text: { ...textStyles.heading, color: getColor('main-color'), textAlign: 'center' },
  button: { alignSelf: 'center', width: windowWidth * 0.65 },
});
