/*
 * Draws the button that posts a comment, in three states: ready, disabled and sending. While it
 * sends, a spinner covers the label, and further presses are ignored, so a double tap doesn't send
 * twice once `isSending` is set.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';

/**
 * Both flags block presses, but only `disabled` turns the button grey; while sending it keeps its
 * colour.
 */
type Props = { disabled?: boolean; isSending?: boolean; onPress: () => void };

/** At the right below what is written. */
export const SendButton = ({ disabled, isSending = false, onPress }: Props) => (
  <Touchable
    aria-busy={isSending}
    disabled={disabled || isSending}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
  >
    <TranslatedText tx="TopicDetail.AddAnswerModal.postComment" style={whiteTexts.strong} />
    <Image source={Images.SEND_WHITE} resizeMode="contain" style={styles.icon} />
    {isSending ? (
      <View style={styles.busy}>
        <ActivityIndicator color={Colors.white} />
      </View>
    ) : null}
  </Touchable>
);

/**
 * `busy` lies over the label instead of replacing it, so the button keeps its width when sending
 * begins. It has the button's own colour to hide the label, and `overflow` cuts it to the round
 * corners.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    borderRadius: 10,
    flexDirection: 'row',
    gap: 8,
    marginLeft: 'auto',
    minHeight: 44,
    overflow: 'hidden',
    paddingHorizontal: 20,
  },
  disabled: { backgroundColor: Colors.gray_375 },
  icon: { height: 20, width: 20 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    justifyContent: 'center',
  },
});
