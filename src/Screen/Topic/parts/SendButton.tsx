import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';

type Props = { disabled?: boolean; isSending?: boolean; onPress: () => void };

/** At the right below what is written. */
export const SendButton = ({ disabled, isSending = false, onPress }: Props) => (
  <Pressable
    role="button"
    aria-busy={isSending}
    disabled={disabled || isSending}
    onPress={onPress}
    style={({ pressed }) => [styles.button, disabled && styles.disabled, pressed && styles.pressed]}
  >
    <TranslatedText tx="TopicDetail.AddAnswerModal.postComment" style={whiteTexts.strong} />
    <Image source={Images.SEND_WHITE} resizeMode="contain" style={styles.icon} />
    {isSending ? (
      <View style={styles.busy}>
        <ActivityIndicator color={Colors.white} />
      </View>
    ) : null}
  </Pressable>
);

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
  disabled: { backgroundColor: '#aeb3bf' },
  pressed: { opacity: 0.8 },
  icon: { height: 20, width: 20 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    justifyContent: 'center',
  },
});
