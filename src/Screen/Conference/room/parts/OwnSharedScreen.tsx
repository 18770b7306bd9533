/*
 * Draws a panel with a picture, a line of text, a stop button and a name instead of the doctor's
 * own shared screen. It keeps no state: StageTile loads it when needed, hands over the name and
 * passes the press on through onStop.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { Images } from '../../../../Image/Images';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

/**
 * Without onStop the button is still drawn, but a press has nothing to call.
 */
type Props = { name: string; onStop?: () => void };

/** In the place of a screen that the doctor shares himself: he would see it in itself, endlessly. */
export default function OwnSharedScreen({ name, onStop }: Props) {
  return (
    <View style={styles.panel}>
      <Image source={Images.SLIDE} style={styles.picture} />
      <Text style={styles.text}>You are sharing your screen</Text>
      <PrimaryButton text="X   Stop Screenshare" onPress={onStop} customStyle={styles.stop} />
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

/**
 * The name is placed absolutely, so it sits in the lower left corner and doesn't shift the centred
 * column above it.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    backgroundColor: roomColors.surface,
    borderRadius: 16,
    flex: 1,
    gap: 16,
    justifyContent: 'center',
    padding: 16,
  },
  picture: { height: 40, tintColor: roomColors.text, width: 40 },
  text: { ...roomTexts.strong, textAlign: 'center' },
  stop: { alignSelf: 'center', backgroundColor: roomColors.error },
  name: {
    ...roomTexts.caption,
    color: roomColors.text,
    bottom: 10,
    left: 10,
    position: 'absolute',
  },
});
