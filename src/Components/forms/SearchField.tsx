/*
 * Shows a text input between a search icon and a button that clears it. The text belongs to the
 * parent: typing and clearing both go out through `onChange`, and the input shows what comes back
 * in `text`. Only the focus is kept here, to color the border.
 */
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { IconButton } from '../buttons/IconButton';
import { textStyles } from '../texts/textStyles';

type Props = {
  text: string;
  /**
   * Called at each edit, without delay, and with an empty text by the clear button.
   */
  onChange: (text: string) => void;
  placeholder?: string;
  autoFocus?: boolean;
  /** The keyboard's own button */
  onSubmit?: () => void;
  /**
   * Applied last, so it wins over the box's own styles, the focused border included.
   */
  style?: StyleProp<ViewStyle>;
};

/** A search field of a screen; the one in a header is its `SearchBox`. */
export const SearchField = ({ text, onChange, placeholder, autoFocus, onSubmit, style }: Props) => {
  const t = useText();
  const [isFocused, setFocused] = useState(false);
  // Doubles as the accessible name, because the field has no visible label.
  const hint = placeholder ?? t('common.search');
  return (
    <View style={[styles.box, isFocused && styles.focused, style]}>
      <Image source={Images.GRAY_SEARCH} style={styles.icon} />
      <TextInput
        autoFocus={autoFocus}
        autoCorrect={false}
        aria-label={hint}
        placeholder={hint}
        placeholderTextColor={Colors.gray_500}
        value={text}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
      {text ? (
        <IconButton
          icon={Images.CLEAR_INPUT}
          label={t('common.delete')}
          size={16}
          onPress={() => onChange('')}
        />
      ) : null}
    </View>
  );
};

/**
 * The input's 46 and the border's 1 above and below make the box 48 high.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 12,
  },
  focused: { borderColor: Colors.blue_primary },
  icon: { height: 20, width: 20 },
  input: {
    ...textStyles.field,
    flex: 1,
    height: 46,
  },
});
