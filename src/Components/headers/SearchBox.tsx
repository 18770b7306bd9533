/*
 * Draws the text field of a search with a button to empty it and one to close the search. It keeps
 * no text itself: typing goes out through onChange and must come back as text, or the field won't
 * change. Emptying is the same path with an empty string.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { Colors, getColor } from '../../utils/colors';
import { onBackPress } from '../../utils/onBackPress';
import { IconButton } from '../buttons/IconButton';
import { TextButton } from '../buttons/TextButton';
import { textStyles } from '../texts/textStyles';

type Props = {
  text: string;
  placeholder?: string;
  onChange: (text: string) => void;
  onClose: () => void;
};

/** The field of a search in a header. A step back closes it. */
export const SearchBox = ({ text, placeholder, onChange, onClose }: Props) => {
  const t = useText();
  // useFocusEffect runs again whenever its callback is a new one, so useCallback ties it to
  // onClose. What onBackPress returns is handed on as the clean-up for when the focus is lost.
  useFocusEffect(useCallback(() => onBackPress(onClose), [onClose]));
  // An empty placeholder falls back to the common text too, as the hint is also the field's label
  // for screen readers.
  const hint = placeholder || t('common.search');
  return (
    <>
      <View style={styles.box}>
        <TextInput
          autoFocus
          aria-label={hint}
          placeholder={hint}
          placeholderTextColor={getColor('blur-gray')}
          value={text}
          onChangeText={onChange}
          style={styles.input}
        />
        {text ? (
          <IconButton
            icon={Images.CLEAR_INPUT}
            label={t('common.delete')}
            onPress={() => onChange('')}
            size={16}
            style={styles.clear}
          />
        ) : null}
      </View>
      <TextButton tx="common.close" onPress={onClose} />
    </>
  );
};

/**
 * The clear button lies over the field, 8 from its right edge. The right padding of 40 keeps the
 * typed text from running under it.
 */
const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center' },
  input: {
    ...textStyles.field,
    borderColor: Colors.gray_300,
    borderRadius: 10,
    borderWidth: 1,
    height: 48,
    paddingLeft: 12,
    paddingRight: 40,
  },
  clear: { position: 'absolute', right: 8 },
});
