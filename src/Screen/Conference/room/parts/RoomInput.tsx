/*
 * Wraps a TextInput in a dark frame and adds a button that empties it. The text belongs to the
 * caller: typing and emptying both go through onChangeText, and the field shows what comes back as
 * value.
 */
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { growing } from '../../../../Components/texts/growing';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

/**
 * The label is required, because a placeholder is gone once something is typed.
 */
type Props = TextInputProps & { label: string; onChangeText: (text: string) => void };

/** A text field on something dark, emptied with one press; a long text makes it grow. */
export const RoomInput = ({ label, value, onChangeText, ...input }: Props) => {
  // The other props are spread after the defaults, so a caller can turn autoCorrect on again. The
  // style comes after them, so one from outside has no effect. Without a value, the button to
  // empty the field isn't there.
  const t = useText();
  return (
    <View style={styles.frame}>
      <TextInput
        aria-label={label}
        autoCapitalize="none"
        autoCorrect={false}
        keyboardAppearance="dark"
        placeholderTextColor={roomColors.paleText}
        value={value}
        onChangeText={onChangeText}
        {...input}
        style={styles.input}
      />
      {value ? (
        <IconButton
          icon={Images.CLOSE_SIGN_W}
          label={t('common.delete')}
          size={16}
          onPress={() => onChangeText('')}
        />
      ) : null}
    </View>
  );
};

/**
 * The frame has a least height and no fixed one, or it couldn't grow with the text.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    backgroundColor: roomColors.surface,
    borderColor: roomColors.border,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  input: {
    ...roomTexts.reading,
    ...growing,
    flex: 1,
    paddingVertical: 12,
  },
});
